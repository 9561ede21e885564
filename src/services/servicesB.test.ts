/** @jest-environment ./src/testing/networkEnvironment.ts */

import { FIRST_PAGE, testSandboxCalls } from '#/testing/sandboxCalls';
import { AUTHENTICATOR_CODE, CODE } from '../../sandbox/people';
import { accountOf, balanceOf, type State } from '../../sandbox/state';
import { BotChapar } from './bot/botChapar';
import type { ChaparResult } from './chapar/types';
import { CodePushChapar } from './codePush/codePushChapar';
import { DepositChapar } from './deposit/depositChapar';
import { IsolatedMarginChapar } from './isolatedMargin/isolatedMarginChapar';
import { KYCChapar } from './kyc/kycChapar';
import { NotificationsChapar } from './notifications/notificationsChapar';
import { PortfolioChapar } from './portfolio/portfolioChapar';
import { TransactionChapar } from './transaction/transactionChapar';
import { UserChapar } from './user/userChapar';
import { AddressTypeEnum } from './withdraw/types';
import { WithdrawChapar } from './withdraw/withdrawChapar';

const RIAL = 2;
const TETHER = 9;
/**
 * Pairs and currencies are numbered separately: 2 is the rial as a currency, but bitcoin against
 * the rial as a pair.
 */
const BITCOIN_RIAL = 2;
const TETHER_RIAL = 11;
/** Tether on Tron. */
const NETWORK = { id: 903, typeId: 3 };
/**
 * The query expected of paged calls that are given no limit of their own.
 */
const PAGE = `offset=${FIRST_PAGE.offset}&limit=${FIRST_PAGE.limit}`;

/** What earlier answers have said and later calls need. */
const known: Record<string, number> = {};
/**
 * A text, so it has no place in `known`. It is set when the martingale bot starts, and the entries
 * after that build their paths from it.
 */
let slug = '';
/**
 * Assigned by the callback at the end of a table. It is undefined while the tables are being
 * built, so it is read inside functions that run later.
 */
let exchange: State;

/**
 * Lets an entry note part of an answer without changing what it gives back: the whole result is
 * returned, so it can still be compared. An answer without data skips `read` and leaves the noted
 * values as they were.
 */
const keep = async <T>(answer: Promise<ChaparResult<T>>, read: (data: T) => void) => {
  const result = await answer;
  // Compared with undefined, so that data such as 0, null or an empty text still reaches `read`.
  if (result.data !== undefined) read(result.data);
  return result;
};

/**
 * Reads the balance from the sandbox's own state and not through a service, which makes it an
 * independent check of what a call has moved. An unknown key throws at once, because a wrong name
 * would otherwise show up as a confusing error further on.
 */
const available = (key: string, currencyId: number): number => {
  const person = exchange.people.find((one) => one.key === key);
  if (!person) throw new Error(`Nobody is called ${key}`);
  return balanceOf(accountOf(exchange, person), currencyId).available.toNumber();
};

/**
 * The image is held in the address itself as a data URI, so the uploads need no file on disk. The
 * video entry reuses it with another type.
 */
const picture = { name: 'me.png', type: 'image/png', uri: 'data:image/png;base64,AAAA' };

// One new person goes through the whole identification, so the order matters: personal data,
// document, selfie and video, and then the same again as a foreign national. The status entries in
// between check what the steps before them have changed.
describe('identity', () => {
  testSandboxCalls('new', {
    getKYCLevel: {
      // Index 1 holds the level with id 2: the ids count from 1, the list from 0.
      call: () => KYCChapar.getKYCLevel(),
      sends: 'GET KYC_URL kyc/kyc_status/access',
      returns: { levels: { length: 3, 1: { id: 2, accesses: { rialDeposit: true } } } },
    },
    getUserActions: {
      call: () => KYCChapar.getUserActions(),
      sends: 'GET KYC_URL club/check_user_actions',
      returns: { hasFirstDeposit: false, hasFirstTrade: false },
    },
    getForeignerIdTypes: {
      call: () => KYCChapar.getForeignerIdTypes(),
      sends: 'GET KYC_URL kyc/foreigner/identity_type',
      returns: { 0: { title: expect.any(String), sampleImage: expect.stringContaining('http') } },
    },
    getUserIdTypes: {
      // The id 1 found here is the `idType` that `sendUserId` sends later.
      call: () => KYCChapar.getUserIdTypes(),
      sends: 'GET KYC_URL kyc/identity_type',
      returns: { 0: { id: 1 } },
    },
    setPersonalInfo: {
      // The name has spaces around it and the national code is in Persian digits, as people may
      // type them. `getPersonalInfo` must then show the name trimmed and the code in Latin digits.
      call: () =>
        KYCChapar.setPersonalInfo({
          name: ' نیما نو ',
          nationalCode: '۰۰۱۲۳۴۵۶۷۱',
          birthDate: new Date('1996-09-05T00:00:00Z'),
        }),
      sends: 'POST KYC_URL kyc/personal_info',
      isForm: true,
    },
    getPersonalInfo: {
      // The birthday comes back in the Persian calendar: 5 September 1996 is 1375/06/15.
      call: () => KYCChapar.getPersonalInfo(),
      sends: 'GET KYC_URL kyc/personal_info',
      returns: {
        user: { name: 'نیما نو', nationalCode: '0012345671', birthday: '1375/06/15' },
      },
    },
    sendUserId: {
      call: () => KYCChapar.sendUserId({ idType: 1, idImage: picture, oldNationalCard: true }),
      sends: 'POST KYC_URL kyc/upgrade_gold_level',
      isForm: true,
    },
    'getKYCStatus after the base level': {
      // The document has been sent, but neither selfie nor video, so nothing is pending yet.
      call: () => KYCChapar.getKYCStatus(),
      sends: 'GET KYC_URL kyc/kyc_status',
      returns: { kyc: { statusId: 2, verifyIdentityImage: true, pending: false } },
    },
    sendUserSelfie: {
      call: () => KYCChapar.sendUserSelfie({ image: picture }),
      sends: 'POST KYC_URL kyc/user_selfie',
      isForm: true,
    },
    sendUserVideo: {
      call: () => KYCChapar.sendUserVideo({ video: { ...picture, type: 'video/mp4' } }),
      sends: 'POST KYC_URL kyc/upload_video',
      isForm: true,
    },
    'getKYCStatus under review': {
      // With selfie and video both sent the request is pending, while `statusId` stays at 2 until
      // it has been decided.
      call: () => KYCChapar.getKYCStatus(),
      sends: 'GET KYC_URL kyc/kyc_status',
      returns: { kyc: { statusId: 2, videoUploaded: true, pending: true } },
    },
    getKYCVideoResult: {
      // Asked while the request is still pending, hence a result of 0 without a reason.
      call: () => KYCChapar.getKYCVideoResult(),
      sends: 'GET KYC_URL kyc/kyc_result',
      returns: { result: { result: 0, reason: null } },
    },
    'setPersonalInfo of a foreign national': {
      // A foreign national sends the document together with the name, in one form, and gives
      // neither national code nor birth date.
      call: () =>
        KYCChapar.setPersonalInfo({ name: 'Ada', isForeigner: true, idType: 11, idImage: picture }),
      sends: 'POST KYC_URL kyc/personal_info',
      isForm: true,
    },
    sendForeignerSelfie: {
      call: () => KYCChapar.sendForeignerSelfie({ selfieImage: picture }),
      sends: 'POST KYC_URL kyc/foreigner/selfie',
      isForm: true,
    },
    'getKYCStatus of a foreign national': {
      // The selfie that was just sent must show under its own field for foreign nationals, and the
      // request is pending again.
      call: () => KYCChapar.getKYCStatus(),
      sends: 'GET KYC_URL kyc/kyc_status',
      returns: { kyc: { isForeigner: true, foreignerSelfieImage: true, pending: true } },
    },
  });
});

describe('cards, deposits and withdrawals', () => {
  // Has the leading T and the 34 characters of a Tron address, in line with the network used
  // below.
  const address = 'TSandboxSandboxSandboxSandboxSandb';
  testSandboxCalls(
    'cards',
    {
      getCreditCards: {
        call: () =>
          keep(UserChapar.getCreditCards(), ({ creditCards: [first, , last] }) => {
            // The middle card is skipped. The first one is active and serves for payments; the
            // last has status 0, pending, and is the one that can be deleted next.
            Object.assign(known, { cardId: first.cardId, pendingCardId: last.cardId });
          }),
        sends: 'GET API_MAIN_API_URL_V1 users/me/bank_account_information',
        returns: { creditCards: [{ statusId: 1 }, { statusId: 1 }, { statusId: 0 }] },
      },
      deletePendingCreditCard: {
        call: () => UserChapar.deletePendingCreditCard({ id: known.pendingCardId }),
        sends: 'POST MAIN_API_URL users/me/profile/bank_cards/delete_pending_bank_card',
        // `known` holds the id as a number, but the request must carry it as a text. The body is a
        // function because the id is not known while the table is being built.
        body: () => ({ id: String(known.pendingCardId) }),
      },
      createGatewayDepositPayment: {
        call: () =>
          UserChapar.createGatewayDepositPayment({ amount: 1_000_000, cardId: known.cardId }),
        // The amount and the card travel in the query although this is a POST. `client=native_app`
        // is added by the service; the caller does not give it.
        sends: () =>
          `POST MAIN_API_URL users/me/create_rial_paymentV2?amount=1000000&card_id=${known.cardId}&client=native_app`,
        returns: { paymentLink: expect.stringContaining('http') },
      },
      'createRialPayment without a card': {
        // Without a card the other payment path is used, and `card_id` is absent from the query.
        call: () => UserChapar.createRialPayment({ amount: 1_000_000 }),
        sends: 'POST MAIN_API_URL users/me/create_rial_payment?amount=1000000&client=native_app',
        returns: { url: expect.stringContaining('http') },
      },
      toggleCreditCardStatus: {
        // Switches off the first card, which is why it is missing from the list that
        // `getCreditCards` gives after the changes. It has to come after the payment made with
        // that card.
        call: () => UserChapar.toggleCreditCardStatus({ id: known.cardId }),
        sends: 'POST MAIN_API_URL users/me/profile/bank_cards/toggle_show_status',
        body: () => ({ id: String(known.cardId) }),
      },
      getCreditCardInfo: {
        call: () => UserChapar.getCreditCardInfo({ cardNumber: '5022291234567897' }),
        sends: 'POST MAIN_API_URL users/me/get_card_data',
        body: { card_number: '5022291234567897' },
        returns: { creditCard: { bankName: 'پاسارگاد', name: 'حسین نوری' } },
      },
      addCreditCard: {
        // A card that is added has to be reviewed first, so the list shows it with status 0.
        call: () => UserChapar.addCreditCard({ cardNumber: '5022291234567897' }),
        sends: 'POST MAIN_API_URL users/me/add_bank_card',
        body: { card_number: '5022291234567897' },
        returns: { message: { en: expect.stringContaining('review') } },
      },
      'getCreditCards after the changes': {
        // Of the three cards at the start one was deleted and one switched off, and one was added:
        // 3 - 1 - 1 + 1 = 2. The new card comes last.
        call: () => UserChapar.getCreditCards(),
        sends: 'GET API_MAIN_API_URL_V1 users/me/bank_account_information',
        returns: {
          creditCards: [{ statusId: 1 }, { cardNumber: '5022291234567897', statusId: 0 }],
        },
      },
      'getDepositCards by account': {
        // The word "account" selects the a2a path, and "card" in the next entry the c2c path.
        call: () => DepositChapar.getDepositCards('account'),
        sends: 'GET MAIN_API_URL deposit/a2a/show_card',
        returns: { accountNumber: expect.any(String), statusId: 1 },
      },
      'getDepositCards by card': {
        call: () => DepositChapar.getDepositCards('card'),
        sends: 'GET MAIN_API_URL deposit/c2c/show_card',
      },
      createPaymentId: {
        // These fields keep their camel case names on the way to the server, unlike `card_number`
        // above. The short values make a swapped field easy to notice.
        call: () =>
          UserChapar.createPaymentId({
            userFullName: 'a',
            userMobile: 'b',
            userCardNumber: 'c',
            userIban: 'd',
          }),
        sends: 'POST MAIN_API_URL payment_id/create_payment_id',
        body: { userFullName: 'a', userMobile: 'b', userCardNumber: 'c', userIban: 'd' },
      },
      getPaymentListId: {
        // The second row is the payment id created just before, recognised by its card "c"; it
        // still waits for verification.
        call: () => UserChapar.getPaymentListId(),
        sends: 'GET MAIN_API_URL payment_id/payment_ids_list',
        returns: {
          paymentList: [
            { payId: expect.any(String), registryStatus: 'VERIFIED' },
            { userCard: 'c', registryStatus: 'WAITING_FOR_VERIFICATION' },
          ],
        },
      },

      'getNetworks that take withdrawals': {
        // `isWithdraw` selects `withdraw=1`. Without it, as in the next entry, the service asks
        // for `deposit=1`.
        call: () => TransactionChapar.getNetworks({ isWithdraw: true, currencyId: TETHER }),
        sends: `GET API_MAIN_API_URL_V1 networks?withdraw=1&currency_id=${TETHER}`,
        returns: { networks: [{ networkId: NETWORK.id, typeId: NETWORK.typeId }, {}, {}] },
      },
      'getNetworks of every currency': {
        // Currency 0 means no particular currency, so `currency_id` must be absent and not sent as
        // 0.
        call: () => TransactionChapar.getNetworks({ unique: true, currencyId: 0 }),
        sends: 'GET API_MAIN_API_URL_V1 networks?deposit=1&unique=true',
      },
      getNetworkTips: {
        call: () => TransactionChapar.getNetworkTips({ networkId: NETWORK.id, currencyId: TETHER }),
        sends: `GET PUBLIC_API_URL tips?network_id=${NETWORK.id}&currency_id=${TETHER}&type_id=2`,
        token: 'none',
        returns: { tips: [{ description: { en: expect.any(String), fa: expect.any(String) } }] },
      },
      'getUserNetworkAddress before there is one': {
        // Having no address yet is a normal answer with `address` undefined, not an error. The
        // same request is repeated once an address exists.
        call: () => UserChapar.getUserNetworkAddress({ networkId: NETWORK.id }),
        sends: 'POST MAIN_API_URL users/me/addresses',
        body: { networks: [NETWORK.id] },
        returns: { userNetworkAddress: { address: undefined } },
      },
      createUserNetworkAddress: {
        call: () =>
          UserChapar.createUserNetworkAddress({ currencyId: TETHER, networkId: NETWORK.id }),
        sends: 'POST MAIN_API_URL users/me/create_address',
        body: { currency_id: TETHER, network_id: NETWORK.id },
      },
      getUserNetworkAddress: {
        // The address created in the entry before must now be found. Its exact text is up to the
        // sandbox, so just the leading T of a Tron address is checked.
        call: () => UserChapar.getUserNetworkAddress({ networkId: NETWORK.id }),
        sends: 'POST MAIN_API_URL users/me/addresses',
        body: { networks: [NETWORK.id] },
        returns: { userNetworkAddress: { address: expect.stringMatching(/^T/), hasTag: false } },
      },

      'createAddress that needs codes': {
        // The answer asks for codes, so the address is not confirmed until `verifyAddress` has
        // run. Its id is noted here for that call, for the withdrawal and for the history.
        call: () =>
          keep(
            WithdrawChapar.createAddress({
              address,
              networkTypeId: NETWORK.typeId,
              tag: '',
              title: 'mine',
              type: AddressTypeEnum.WHITELIST,
            }),
            ({ whiteAddressId }) => {
              known.addressId = whiteAddressId;
            },
          ),
        sends: 'POST MAIN_API_URL users/withdraws/addresses/white',
        body: { address, network_type_id: NETWORK.typeId, tag: '', title: 'mine', type: 0 },
        returns: { smsVerification: true, verificationStatus: { remained: 120 } },
      },
      resendAddressVerificationCode: {
        call: () => WithdrawChapar.resendAddressVerificationCode({ addressId: known.addressId }),
        sends: 'POST MAIN_API_URL users/withdraws/addresses/white/resend_sms',
        body: () => ({ address_id: known.addressId }),
        // A function, like the body, since the expected id comes from an earlier answer.
        returns: () => ({ whiteAddressId: known.addressId }),
      },
      verifyAddress: {
        // The codes are texts in the sandbox, while the service takes numbers. `addressId` is
        // renamed for the request, but `gaCode` keeps its name.
        call: () =>
          WithdrawChapar.verifyAddress({
            addressId: known.addressId,
            gaCode: Number(AUTHENTICATOR_CODE),
            code: Number(CODE),
          }),
        sends: 'POST MAIN_API_URL users/withdraws/addresses/white/verify',
        body: () => ({ address_id: known.addressId, gaCode: 222222, code: 111111 }),
      },
      'getAddressList of whitelist addresses': {
        // The filter is the text "0", the same type that `createAddress` sent as a number. The
        // address was saved for a network without a currency, hence the null.
        call: () => WithdrawChapar.getAddressList({ type: '0' }),
        sends: 'GET MAIN_API_URL users/withdraws/addresses/white?type=0',
        returns: [{ address, currencyId: null, networkName: 'TRC20' }, {}],
      },
      toggleWhitelistActivation: {
        // The switch is not complete with this request: the server first asks for a code, which
        // the next entry supplies.
        call: () => WithdrawChapar.toggleWhitelistActivation(),
        sends: 'PUT MAIN_API_URL users/withdraws/addresses/white',
        returns: { smsVerification: true },
      },
      'verifyAddress for the whitelist mode': {
        // `toggle` tells the server that the code is for the whitelist mode and not for an
        // address, so no address id is sent.
        call: () => WithdrawChapar.verifyAddress({ code: Number(CODE), toggle: true }),
        sends: 'POST MAIN_API_URL users/withdraws/addresses/white/verify',
        body: { code: 111111, toggle: true },
      },
      getWhitelistStatus: {
        // Active after the confirmed switch; this entry has to follow both of them.
        call: () => WithdrawChapar.getWhitelistStatus(),
        sends: 'GET MAIN_API_URL users/withdraws/addresses/white/user_state',
        returns: { whitelistActivationState: 'active' },
      },
      requestWhitelistWithdraw: {
        call: () => {
          // The balance is noted before the request, so that the history entry can compare it with
          // what is left.
          known.tethers = available('cards', TETHER);
          return WithdrawChapar.requestWhitelistWithdraw({
            addressId: known.addressId,
            currencyId: TETHER,
            amount: 25.5,
          });
        },
        sends: 'POST MAIN_API_URL users/withdraws/addresses/white/withdraw',
        // The amount stays a number here, while the internal transfer further down sends a text.
        body: () => ({ address_id: known.addressId, currency_id: TETHER, amount: 25.5 }),
        returns: { withdrawId: expect.any(Number), smsVerification: false },
      },
      getAddressHistory: {
        call: () => WithdrawChapar.getAddressHistory({ networkTypeId: 3, currencyId: TETHER }),
        sends:
          'GET MAIN_API_URL users/withdraws/addresses/white/history?network_type_id=3&currency_id=9',
        returns: () => {
          // The withdrawal must have taken 25.5 tethers from the balance. The comparison is
          // approximate because the subtraction may leave a rounding error.
          expect(available('cards', TETHER)).toBeCloseTo(known.tethers - 25.5);
          return [{ address, id: known.addressId }];
        },
      },
      'getAddressList of all': {
        // Without a type the query is left out and both kinds of address come back.
        call: () =>
          keep(WithdrawChapar.getAddressList(), (list) => {
            // The favourite address comes from the sandbox's own data, as the one created above is
            // a whitelist address. The fallback 0 satisfies the number type when there is none.
            known.favoriteId = list.find(({ type }) => type === AddressTypeEnum.FAVORITE)?.id ?? 0;
          }),
        sends: 'GET MAIN_API_URL users/withdraws/addresses/white',
      },
      convertAddress: {
        // Turns the favourite into a whitelist address, which needs a code sent by phone; the next
        // entry confirms it.
        call: () => WithdrawChapar.convertAddress({ addressId: known.favoriteId }),
        sends: () =>
          `POST MAIN_API_URL users/withdraws/addresses/white/${known.favoriteId}/convert`,
        returns: { phoneNumber: '09120000007', remained: 120 },
      },
      verifyConvertAddress: {
        call: () =>
          WithdrawChapar.verifyConvertAddress({ addressId: known.favoriteId, code: Number(CODE) }),
        sends: 'POST MAIN_API_URL users/withdraws/addresses/white/favorite/verify',
        // The confirmation has a fixed path and carries the id in its body, whereas the conversion
        // had the id in its path.
        body: () => ({ address_id: known.favoriteId, code: 111111 }),
      },
      deleteAddress: {
        // The id goes both into the path and into the body. This entry comes after the conversion
        // because it removes the address that the two entries before work with.
        call: () => WithdrawChapar.deleteAddress({ addressId: known.favoriteId }),
        sends: () => `DELETE MAIN_API_URL users/withdraws/addresses/white/${known.favoriteId}`,
        body: () => ({ address_id: known.favoriteId }),
      },
      getWithdrawalLimit: {
        // The used amount is still 0 after the withdrawal of 25.5 tethers above.
        call: () => WithdrawChapar.getWithdrawalLimit(),
        sends: 'GET MAIN_API_URL users/me/funds/withdraws/limit',
        returns: { maxLimit: 1_000_000_000, used: 0 },
      },
      setFirstCryptoWithdraw: {
        call: () => WithdrawChapar.setFirstCryptoWithdraw(),
        sends: 'POST MAIN_API_URL cool_down_first_withdraw',
      },
      getMinimumIntervalAmount: {
        call: () => WithdrawChapar.getMinimumIntervalAmount({ currencyId: TETHER }),
        sends: 'GET MAIN_API_URL users/me/funds/transfers/currency/9/minimum',
        returns: { amount: 1 },
      },
      requestInternalWithdraw: {
        // `infoType` becomes the name of the field that holds `info`: "email" gives `email` in the
        // body. The currency is part of the path and is not repeated there.
        call: () =>
          WithdrawChapar.requestInternalWithdraw({
            currencyId: TETHER,
            amount: '10',
            infoType: 'email',
            info: 'verified@sandbox.test',
          }),
        sends: 'POST MAIN_API_URL users/me/funds/transfers/currency/9',
        body: { amount: '10', email: 'verified@sandbox.test' },
        returns: {
          smsVerification: true,
          verificationStatus: { phone: '09120000007', otp: { expireTime: 120 } },
        },
      },
    },
    ({ state }) => {
      exchange = state;
    },
  );
});

// The groups follow one another without sharing data, but inside a group the order counts: a
// message is read before it is marked, and a token or link is created before it is deleted.
describe('messages, invitations, updates and portfolio', () => {
  testSandboxCalls('verified', {
    'getNotifications that are unread': {
      call: () =>
        keep(UserChapar.getNotifications({ unread: true }), ({ dataList: [first] }) => {
          // The id of an unread message, needed by the entry that marks it as seen.
          known.messageId = first.id;
        }),
      sends: 'GET MAIN_API_URL user/message?is_seen=0&offset=0',
      returns: { dataList: { length: 4 }, pagination: { count: 4 } },
    },
    seenNotification: {
      call: () => UserChapar.seenNotification({ id: known.messageId }),
      sends: 'POST MAIN_API_URL user/message/seen',
      body: () => ({ is_seen: true, message_id: known.messageId }),
    },
    getNotificationsCategories: {
      call: () => NotificationsChapar.getNotificationsCategories(),
      sends: 'GET MAIN_API_URL user/message/category/unread',
      returns: [{ count: 3 }],
    },
    readAllNotification: {
      call: () => UserChapar.readAllNotification(),
      sends: 'GET MAIN_API_URL user/message/read/all',
    },
    'getNotifications, second page': {
      // Page 1 of the service is row 30 of the server. Of 36 messages 6 are left for it, and they
      // are seen since the entry before marked the messages as read.
      call: () => UserChapar.getNotifications({ offset: 1 }),
      sends: 'GET MAIN_API_URL user/message?offset=30',
      returns: { dataList: { length: 6, 0: { isSeen: true } }, pagination: { count: 36 } },
    },
    setUserFirebaseToken: {
      // The caller gives just the token; the service adds the platform to the body.
      call: () =>
        keep(NotificationsChapar.setUserFirebaseToken({ token: 'device' }), ({ id }) => {
          known.deviceId = id;
        }),
      sends: 'POST API_MAIN_API_URL_V1 user/message/settings/push-tokens/',
      body: { token: 'device', platform: 'native_app' },
    },
    deleteUserFirebaseToken: {
      call: () => NotificationsChapar.deleteUserFirebaseToken({ id: known.deviceId }),
      // The path ends with the id from the registration, so it can be built only after that answer
      // has come.
      sends: () =>
        `DELETE API_MAIN_API_URL_V1 user/message/settings/push-tokens/${known.deviceId}/`,
    },

    createInviteLink: {
      // A bonus of 15 for the owner leaves 15 for the guest; in the list both are numbers,
      // although the request carried a text.
      call: () =>
        UserChapar.createInviteLink({ description: 'n', isDefault: false, myBonusAmount: '15' }),
      sends: 'POST MAIN_API_URL users/me/make_invite_link',
      body: { description: 'n', is_default: 0, my_bonus_amount: '15' },
    },
    getReferralLinks: {
      call: () =>
        keep(UserChapar.getReferralLinks(), ({ links }) => {
          // Index 1 is the new link, as the default one stands first.
          known.linkId = links[1].id;
        }),
      sends: 'GET MAIN_API_URL users/me/invite_links',
      returns: { links: [{ isDefault: true }, { isDefault: false, myBonus: 15, guestBonus: 15 }] },
    },
    makeInviteLinkDefault: {
      call: () => UserChapar.makeInviteLinkDefault({ id: known.linkId }),
      sends: 'POST MAIN_API_URL users/me/set_default_invite_link',
      body: () => ({ id: known.linkId }),
    },
    deleteInviteLink: {
      // Comes last of the entries that use `linkId`, because the link does not exist afterwards.
      call: () => UserChapar.deleteInviteLink({ id: known.linkId }),
      sends: 'POST MAIN_API_URL users/me/delete_invite_link',
      body: () => ({ id: known.linkId }),
    },
    sendInviteSMS: {
      call: () => UserChapar.sendInviteSMS({ phone: '09120000000' }),
      sends: 'POST MAIN_API_URL users/me/send_invite_sms',
      body: { number: '09120000000' },
    },
    getUserReferralInfo: {
      call: () => UserChapar.getUserReferralInfo(),
      sends: 'GET MAIN_API_URL users/me/referral_info',
      returns: {
        userReferralInfo: { referralInfo: { refCount: 0, referrals: [{ currencyId: RIAL }, {}] } },
      },
    },

    'getLatestVersion for a guest': {
      // A guest has no token, so the request must go out without one. An empty type with no change
      // log is the answer when there is nothing to install.
      call: () =>
        CodePushChapar.getLatestVersion({ platform: 'web', jsVersion: 1, nativeVersion: '3.4.0' }),
      sends: 'GET CODE_PUSH check-update?platform=web&js_version=1&native_version=3.4.0',
      token: 'none',
      returns: { type: '', openInAppUpdate: false, changelogs: [], meta: { version_code: 1 } },
    },
    getVersion: {
      call: () => CodePushChapar.getVersion(),
      sends: 'GET CODE_PUSH version',
      token: 'none',
      returns: { version: 1 },
    },

    'getPortfolio of the last day': {
      call: () => PortfolioChapar.getPortfolio({}),
      sends: 'GET MAIN_API_URL portfolio/user/equivalent/me/last_day',
      returns: { profits: [{ rialEquivalent: expect.any(Number) }] },
    },
    'getChartsGeneral of everything': {
      // The charts begin yesterday and have no end, which gives two points in each series:
      // yesterday and today. For the assets the ratio is the constant 0 of the transformer.
      call: () => {
        const from = new Date(Date.now() - 86_400_000).toISOString().slice(0, 10);
        return PortfolioChapar.getChartsGeneral({ type: 'overview', duration: { from } });
      },
      sends: () => {
        // Repeats the calculation of the call, since the date changes from day to day and cannot
        // be written down.
        const from = new Date(Date.now() - 86_400_000).toISOString().slice(0, 10);
        return `GET API_URL_V2 portfolio/v1/user/pnl/?from=${from}`;
      },
      returns: {
        data: {
          assets: [{ ratio: 0 }, {}],
          dailyPnl: [{ rialRatio: expect.any(Number) }, {}],
          cumulativePnl: { length: 2 },
        },
      },
    },
    'getChartsGeneral of one account': {
      // With a type other than "overview" the account id selects the path. The empty duration must
      // add no query.
      call: () => {
        const person = exchange.people[1];
        known.accountId = accountOf(exchange, person).id;
        return PortfolioChapar.getChartsGeneral({
          type: 'main',
          accountId: known.accountId,
          duration: {},
        });
      },
      sends: () => `GET API_URL_V2 portfolio/v1/accounts/${known.accountId}/pnl/`,
    },
  });
});

// Follows one position from its opening to its closing. The entries share its id, and the balance
// noted at the start is checked once the guarantee has been added.
describe('isolated margin', () => {
  // Receives the data of the opened position and notes its id for the paths that follow.
  const idOf = ({ id }: { id: number }) => {
    known.botId = id;
  };
  testSandboxCalls(
    'margin',
    {
      getIsolateMarginConfig: {
        call: () => IsolatedMarginChapar.getIsolateMarginConfig(),
        sends: 'GET API_URL_V2 bot/v2/margins/config',
        returns: {
          leveragePairs: { [BITCOIN_RIAL]: { maxLeverage: 10, minInvest: expect.any(Number) } },
        },
      },
      openPosition: {
        // The balance is noted before the position takes its funds. The side is sent in lower case
        // but comes back in upper case, and no take-profit price is sent because none was given.
        call: () => {
          known.rials = available('margin', RIAL);
          return keep(
            IsolatedMarginChapar.openPosition({
              funds: { [RIAL]: '10000000' },
              leverage: 4,
              side: 'SELL',
              pairId: BITCOIN_RIAL,
              stopLoss: 1e12,
            }),
            idOf,
          );
        },
        sends: 'POST API_URL_V2 bot/v2/bots',
        body: {
          initial_funds: { [RIAL]: '10000000' },
          strat_config: {
            leverage: 4,
            order_side: 'sell',
            pair_id: BITCOIN_RIAL,
            stoploss_price: 1e12,
          },
          strat_type: 'ISOLATED_MARGIN',
        },
        returns: { orderSide: 'SELL', status: 'ACTIVE', createdAt: expect.any(Date) },
        rejects: true,
      },
      addGuarantee: {
        // Adds 2,000,000 to the 10,000,000 paid at the opening. The service makes up the
        // transfer's suffix from digits that differ between runs, so the body is matched by a
        // pattern.
        call: () =>
          IsolatedMarginChapar.addGuarantee({
            id: known.botId,
            amount: 2_000_000,
            currencyId: RIAL,
          }),
        sends: () => `POST API_URL_V2 bot/v2/bots/${known.botId}/transferences`,
        body: {
          amount: 2_000_000,
          currency_id: RIAL,
          txid_postfix: expect.stringMatching(/^Transfer_\d+$/),
        },
        rejects: true,
      },
      setPositionOptionalParameters: {
        // A null stop loss has to reach the server as null: it removes the price set at the
        // opening, whereas a field left out would say nothing about it.
        call: () =>
          IsolatedMarginChapar.setPositionOptionalParameters({
            id: known.botId,
            stopLoss: null,
            takeProfit: 1000,
          }),
        sends: () => `PATCH API_URL_V2 bot/v2/margins/${known.botId}`,
        body: { stoploss_price: null, takeprofit_price: 1000 },
        rejects: true,
      },
      getPosition: {
        call: () => IsolatedMarginChapar.getPosition({ botId: known.botId }),
        sends: () => `GET API_URL_V2 bot/v2/margins/${known.botId}`,
        returns: () => {
          // Both payments have left the account: 10,000,000 + 2,000,000 = 12,000,000. The position
          // shows the same sum as its guarantee, while `initialFund` stays at the first amount.
          expect(available('margin', RIAL)).toBeCloseTo(known.rials - 12_000_000);
          return {
            botId: known.botId,
            initialFund: 10_000_000,
            guarantee: 12_000_000,
            stopLossPrice: null,
            takeProfitPrice: 1000,
            balances: [],
          };
        },
      },
      'getOpenPositions of one pair': {
        // Without a page the service asks for page 1. The second row is a position that the
        // sandbox already had.
        call: () => IsolatedMarginChapar.getOpenPositions({ open: true, pairId: BITCOIN_RIAL }),
        sends: 'GET API_URL_V2 bot/v2/margins/paginated?is_active=true&pair_id=2&page=1',
        returns: () => ({ positions: [{ botId: known.botId }, {}], count: 2, next: null }),
      },
      closePosition: {
        call: () => IsolatedMarginChapar.closePosition({ id: known.botId }),
        sends: () => `DELETE API_URL_V2 bot/v2/bots/${known.botId}`,
        rejects: true,
      },
      'getOpenPositions that are closed': {
        // Pages count from 0 in the app and from 1 on the server, so page 0 is sent as 1.
        call: () => IsolatedMarginChapar.getOpenPositions({ open: false, page: 0 }),
        sends: 'GET API_URL_V2 bot/v2/margins/paginated?is_active=false&page=1',
        // The position closed in the entry before must come first, with the user named as the one
        // who closed it. The amounts depend on the sandbox's prices, so just their type is
        // checked.
        returns: () => ({
          positions: [
            {
              botId: known.botId,
              botStatus: 'DELETED',
              closedBy: 'USER_REQUEST',
              closeBalances: { 1: { currencyId: 1, debt: expect.any(Number) } },
              transferredBackBalances: { [RIAL]: expect.any(Number) },
            },
            {},
          ],
        }),
      },
    },
    ({ state }) => {
      exchange = state;
    },
  );
});

describe('bots', () => {
  // The same range twice: this one as the services take it, the next as the requests must carry
  // it. The two have to be changed together.
  const range = { pairId: TETHER_RIAL, lowerPrice: 900_000, upperPrice: 1_250_000 };
  const grid = { pair_id: TETHER_RIAL, lower_price: 900_000, upper_price: 1_250_000 };
  testSandboxCalls(
    'bots',
    {
      checkBotIsAllowed: {
        // The slash in the id must be encoded as %2F, or it would split the path into one more
        // segment.
        call: () => BotChapar.checkBotIsAllowed({ sId: 'a/b' }),
        sends: 'GET API_URL_V2 bot/authentication/users/a%2Fb/',
      },
      spotGridMarketActivationStatus: {
        call: () => BotChapar.spotGridMarketActivationStatus({ pairId: TETHER_RIAL }),
        sends: 'POST API_URL_V2 bot/spotgrid-bots/pair_is_active/',
        body: { pair_id: TETHER_RIAL },
        returns: { isActive: true },
      },
      spotGridGetAutoParameters: {
        // The service gives undefined instead of an answer when there is no pair, so the entry
        // needs a fallback to be a result in either case. With a real pair the fallback is not
        // used.
        call: async () =>
          (await BotChapar.spotGridGetAutoParameters({ pairId: TETHER_RIAL })) ?? {
            success: false,
          },
        sends: 'POST API_URL_V2 bot/spotgrid-bots/auto_parameters/',
        body: { pair_id: TETHER_RIAL },
        returns: { parameters: { gridNumber: 12, lowerPrice: expect.any(Number) } },
      },
      spotGridGetGridNumberRange: {
        call: () => BotChapar.spotGridGetGridNumberRange(range),
        sends: 'POST API_URL_V2 bot/spotgrid-bots/max_grid_number/',
        body: grid,
        returns: { gridNumberRange: { min: 2, max: expect.any(Number) } },
      },
      spotGridGetGridInfo: {
        // The interval is the range divided by the number of grids: (1,250,000 - 900,000) / 10 =
        // 35,000.
        call: () => BotChapar.spotGridGetGridInfo({ ...range, gridNumber: 10 }),
        sends: 'POST API_URL_V2 bot/spotgrid-bots/grid_info/',
        body: { ...grid, grid_number: 10 },
        returns: { gridInfo: { gridInterval: 35_000 } },
      },
      spotGridGetStartParameters: {
        // The investment in the base currency was not given and must be sent as 0. The start
        // request below has no such field.
        call: () =>
          BotChapar.spotGridGetStartParameters({
            ...range,
            gridNumber: 10,
            quoteInvestment: 20_000_000,
          }),
        sends: 'POST API_URL_V2 bot/spotgrid-bots/start_parameters/',
        body: { ...grid, grid_number: 10, quote_investment: 20_000_000, base_investment: 0 },
        returns: { parameters: { marketOrderSide: 'BUY' } },
        rejects: true,
      },
      spotGridStart: {
        call: () => {
          // Noted before the start, so that the list of running bots can be checked against the
          // 20,000,000 invested.
          known.rials = available('bots', RIAL);
          return keep(
            BotChapar.spotGridStart({ ...range, gridNumber: 10, quoteInvestment: 20_000_000 }),
            ({ id = 0 }) => {
              // The id is optional in the answer; the default keeps `known` a record of numbers.
              known.gridId = id;
            },
          );
        },
        sends: 'POST API_URL_V2 bot/spotgrid-bots/start/',
        body: { ...grid, grid_number: 10, quote_investment: 20_000_000 },
        returns: { id: expect.any(Number), status: true },
      },
      'getSpotGridBots that run': {
        call: () => BotChapar.getSpotGridBots({ status: 'active', offset: 0 }),
        sends: `GET API_URL_V2 bot/spotgrid-bots/alive/?${PAGE}`,
        // The investment must have left the account. Whole rials are exact, so `toBe` suffices
        // here where the tether amount needed an approximate match. The new bot comes before the
        // one the sandbox already had.
        returns: () => {
          expect(available('bots', RIAL)).toBe(known.rials - 20_000_000);
          return { dataList: [{ id: known.gridId, endedAt: null }, {}], pagination: { count: 2 } };
        },
      },
      getSpotGridSingleBot: {
        // The status is 4 while the bot runs; the history entry expects 6 after the stop.
        call: () => BotChapar.getSpotGridSingleBot({ botId: known.gridId }),
        sends: () => `GET API_URL_V2 bot/spotgrid-bots/${known.gridId}/detail_info/`,
        returns: { gridNumber: 10, status: 4, startDate: expect.any(Date) },
      },
      getUserBot: {
        call: () => BotChapar.getUserBot({ id: known.gridId }),
        sends: () => `GET API_URL_V2 bot/user-bots/bots/${known.gridId}`,
        returns: () => ({ bot: { id: known.gridId } }),
      },
      getBotOpenOrders: {
        // The orders may come in any sequence, and there may be more of them; a buy and a sell
        // order must be among them.
        call: () => BotChapar.getBotOpenOrders({ id: known.gridId }),
        sends: () => `GET API_URL_V2 bot/orders/${known.gridId}/open/`,
        returns: {
          orders: expect.arrayContaining([
            expect.objectContaining({ orderSide: 'BUY', orderType: 'LIMIT' }),
            expect.objectContaining({ orderSide: 'SELL', status: 'NOT_EXECUTED' }),
          ]),
        },
      },
      getBotExecutedOrders: {
        // A market order has no price of its own, so `submitPrice` is null and not 0.
        call: () => BotChapar.getBotExecutedOrders({ id: known.gridId }),
        sends: () => `GET API_URL_V2 bot/executions/${known.gridId}/all/?${PAGE}`,
        returns: { dataList: [{ orderType: 'MARKET', status: 'EXECUTED', submitPrice: null }] },
      },
      spotGridStop: {
        // The type is given in lower case, but the server expects it capitalised. From here on the
        // bot belongs to the history, so the entries on its open orders have to come earlier.
        call: () => BotChapar.spotGridStop({ id: known.gridId, type: 'both' }),
        sends: () => `POST API_URL_V2 bot/spotgrid-bots/${known.gridId}/manual_stop/`,
        body: { withdraw_method: 'Both' },
      },
      'getSpotGridBots that have ended': {
        // The status "history" selects the path `not_alive`, and a limit given by the caller
        // replaces the usual one.
        call: () => BotChapar.getSpotGridBots({ status: 'history', offset: 0, limit: 5 }),
        sends: 'GET API_URL_V2 bot/spotgrid-bots/not_alive/?offset=0&limit=5',
        returns: () => ({ dataList: [{ id: known.gridId, status: 6 }, {}] }),
      },
      getBotLeaderboard: {
        // The ids are the row numbers, counted from 0. Expecting an object with the keys 0 and 1
        // checks these rows and leaves the length open.
        call: () => BotChapar.getBotLeaderboard(),
        sends: 'GET API_URL_V2 bot/spotgrid-bots/leader_board/',
        returns: { 0: { id: 0 }, 1: { id: 1, copyAttributes: { gridNumber: 12 } } },
      },

      getMarketActivationStatus: {
        // The martingale calls go to another base address than the grid calls, and their paths are
        // written with hyphens.
        call: () => BotChapar.getMarketActivationStatus({ pairId: TETHER_RIAL }),
        sends: 'POST BOT_API_URL v1/martingale/pair-is-active/',
        body: { pair_id: TETHER_RIAL },
        returns: { isActive: true },
      },
      startMartingaleBot: {
        call: () =>
          keep(
            BotChapar.startMartingaleBot({
              pairId: TETHER_RIAL,
              quoteInvestment: '30000000',
              targetProfit: 50,
              maxLosses: 3,
              decreasePriceStep: 30,
              investMultiplier: 2,
              maxRound: 5,
              coolDownSeconds: 0,
            }),
            ({ bot }) => {
              // Both are kept, because the bot's details are asked for by id, but its rounds, its
              // stop loss and its stop by slug.
              known.martingaleId = bot.id;
              slug = bot.slug;
            },
          ),
        sends: 'POST BOT_API_URL v1/martingale/start/',
        body: {
          pair_id: TETHER_RIAL,
          quote_investment: '30000000',
          target_profit: 50,
          max_losses: 3,
          decrease_price_step: 30,
          invest_multiplier: 2,
          max_round: 5,
          cool_down_seconds: 0,
        },
        returns: { bot: { currentRound: 1, balances: { 0: { type: 'AGGREGATED_ENTRY' } } } },
      },
      'getMartingaleBots that run': {
        // The status "active" becomes the path `alive`. Without an offset or a limit the first
        // page of the usual size is asked for.
        call: () => BotChapar.getMartingaleBots({ status: 'active' }),
        sends: `GET BOT_API_URL v1/martingale/alive/?${PAGE}`,
        returns: () => ({ dataList: [{ id: known.martingaleId }, {}] }),
      },
      getUserBotOverview: {
        call: () => BotChapar.getUserBotOverview(),
        sends: 'GET API_URL_V2 bot/user-bots/overview/',
        returns: { overview: { activeBotCount: 3 } },
      },
      getSingleMartingaleBot: {
        call: () => BotChapar.getSingleMartingaleBot({ botId: known.martingaleId }),
        sends: () => `GET BOT_API_URL v1/martingale/${known.martingaleId}/`,
        // A function, since `slug` is still empty while the table is being built.
        returns: () => ({ slug, stopLoss: null, endedAt: null }),
      },
      getMartingaleBotRounds: {
        // The bot has just started, so there is a single round, still running and without an end.
        call: () => BotChapar.getMartingaleBotRounds({ slug }),
        sends: () => `GET BOT_API_URL v1/martingale/${slug}/rounds/?${PAGE}`,
        returns: {
          dataList: [{ isOperating: true, endedAt: null, orders: [{ orderSide: 'BUY' }] }],
        },
      },
      getMartingaleBotStopLoss: {
        // A bot without a stop loss still answers with a record, which has the pair and an empty
        // list of orders.
        call: () => BotChapar.getMartingaleBotStopLoss({ slug }),
        sends: () => `GET BOT_API_URL v1/martingale/${slug}/stop-loss/`,
        returns: { stopLoss: { pairId: TETHER_RIAL, orders: [] } },
      },
      stopMartingaleBot: {
        // The caller gives no method of withdrawal; the service itself sends "Both". The entries
        // that expect a running bot have to come before this one.
        call: () => BotChapar.stopMartingaleBot({ slug }),
        sends: () => `PUT BOT_API_URL v1/martingale/${slug}/stop/`,
        body: { withdraw_method: 'Both' },
        rejects: true,
      },
      'getMartingaleBots that have ended': {
        // The bot stopped in the entry before must now appear in the history.
        call: () => BotChapar.getMartingaleBots({ status: 'history' }),
        sends: `GET BOT_API_URL v1/martingale/not-alive/?${PAGE}`,
        returns: () => ({ dataList: [{ id: known.martingaleId, status: 6 }] }),
      },
      getMartingaleBotLeaderboard: {
        // These ids are texts with a prefix before the row number, unlike the plain numbers of the
        // grid leaderboard.
        call: () => BotChapar.getMartingaleBotLeaderboard(),
        sends: 'GET BOT_API_URL v1/martingale/leaderboard/',
        returns: { 0: { id: 'martingale-0', entryPrice: expect.any(Number), targetProfit: 1.5 } },
      },
      getRebalanceBotLeaderboard: {
        call: () => BotChapar.getRebalanceBotLeaderboard(),
        sends: 'GET API_URL_V2 bot/v2/rebalances/leaderboard',
        returns: { 0: { rebalancePeriod: 12, rebalanceThreshold: null } },
      },
    },
    ({ state }) => {
      exchange = state;
    },
  );

  test('no grid parameters are asked for while no pair is chosen', async () => {
    // Pair 0 means that none is chosen yet. The service must then give undefined, the case for
    // which the table's entry has its fallback.
    expect(await BotChapar.spotGridGetAutoParameters({ pairId: 0 })).toBeUndefined();
  });
});
