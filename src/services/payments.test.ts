/** @jest-environment ./src/testing/networkEnvironment.ts */
import { availableOf, keep, testSandboxCalls } from '#/testing/sandboxCalls';
import { AUTHENTICATOR_CODE, CODE } from '../../sandbox/people';
import type { State } from '../../sandbox/state';
import { DepositChapar } from './deposit/depositChapar';
import { TransactionChapar } from './transaction/transactionChapar';
import { UserChapar } from './user/userChapar';
import { AddressTypeEnum } from './withdraw/types';
import { WithdrawChapar } from './withdraw/withdrawChapar';

/**
 * Some expected paths below spell this id out as 9, so they must change along with it.
 */
const TETHER = 9;
/** Tether on the Tron network. */
const NETWORK = { id: 903, typeId: 3 };

/** Ids and amounts that later calls and checks need. */
const known: Record<string, number> = {};
/**
 * Assigned by the callback at the end of the `testSandboxCalls` call, so it can be read only while
 * the steps run.
 */
let exchange: State;

/**
 * Reads `exchange` at the moment of the call, so two calls around a withdrawal can show different
 * amounts.
 */
const available = (key: string, currencyId: number) => availableOf(exchange, key, currencyId);

/**
 * Registered in one step and expected again in the address list and the history, so the steps must
 * share the same text.
 */
const address = 'TSandboxSandboxSandboxSandboxSandb';
// The steps build on one another through `known` and the sandbox's state, so their order matters.
// An expectation is a plain value when it is fixed in advance, and a function when it needs an id
// that an earlier step stores.
testSandboxCalls(
  'cards',
  {
    getCreditCards: {
      // Keeps the first card for the payment and toggle steps, and the last, whose `statusId` is
      // 0, for the deletion. The middle card is skipped.
      call: () =>
        keep(UserChapar.getCreditCards(), ({ creditCards: [first, , last] }) => {
          Object.assign(known, { cardId: first.cardId, pendingCardId: last.cardId });
        }),
      sends: 'GET API_MAIN_API_URL_V1 users/me/bank_account_information',
      returns: { creditCards: [{ statusId: 1 }, { statusId: 1 }, { statusId: 0 }] },
    },
    deletePendingCreditCard: {
      call: () => UserChapar.deletePendingCreditCard({ id: known.pendingCardId }),
      sends: 'POST MAIN_API_URL users/me/profile/bank_cards/delete_pending_bank_card',
      // Must be a function: `known` is still empty when this table is built, and the id would be
      // fixed as 'undefined'. The service sends the id as text.
      body: () => ({ id: String(known.pendingCardId) }),
    },
    createGatewayDepositPayment: {
      // Needs the card id from `getCreditCards`. The call does not pass `client=native_app`; the
      // service adds it.
      call: () =>
        UserChapar.createGatewayDepositPayment({ amount: 1_000_000, cardId: known.cardId }),
      sends: () =>
        `POST MAIN_API_URL users/me/create_rial_paymentV2?amount=1000000&card_id=${known.cardId}&client=native_app`,
      returns: { paymentLink: expect.stringContaining('http') },
    },
    'createRialPayment without a card': {
      // With no card given, the query has no `card_id` at all.
      call: () => UserChapar.createRialPayment({ amount: 1_000_000 }),
      sends: 'POST MAIN_API_URL users/me/create_rial_payment?amount=1000000&client=native_app',
      returns: { url: expect.stringContaining('http') },
    },
    toggleCreditCardStatus: {
      // Changes whether the first card is shown, which the later 'getCreditCards after the
      // changes' step relies on.
      call: () => UserChapar.toggleCreditCardStatus({ id: known.cardId }),
      sends: 'POST MAIN_API_URL users/me/profile/bank_cards/toggle_show_status',
      body: () => ({ id: String(known.cardId) }),
    },
    getCreditCardInfo: {
      // Only looks up the bank and the holder's name; the card is added in the next step.
      call: () => UserChapar.getCreditCardInfo({ cardNumber: '5022291234567897' }),
      sends: 'POST MAIN_API_URL users/me/get_card_data',
      body: { card_number: '5022291234567897' },
      returns: { creditCard: { bankName: 'پاسارگاد', name: 'حسین نوری' } },
    },
    addCreditCard: {
      call: () => UserChapar.addCreditCard({ cardNumber: '5022291234567897' }),
      sends: 'POST MAIN_API_URL users/me/add_bank_card',
      body: { card_number: '5022291234567897' },
      returns: { message: { en: expect.stringContaining('review') } },
    },
    'getCreditCards after the changes': {
      // Two cards are expected: of the first three, the pending one was deleted and the toggled
      // one is no longer listed, and the new card has joined with `statusId` 0.
      call: () => UserChapar.getCreditCards(),
      sends: 'GET API_MAIN_API_URL_V1 users/me/bank_account_information',
      returns: {
        creditCards: [{ statusId: 1 }, { cardNumber: '5022291234567897', statusId: 0 }],
      },
    },
    'getDepositCards by account': {
      // The argument selects the path: 'account' goes to `a2a`, and 'card' in the next step goes
      // to `c2c`.
      call: () => DepositChapar.getDepositCards('account'),
      sends: 'GET MAIN_API_URL deposit/a2a/show_card',
      returns: {
        accountNumber: '849-810-2345675-1',
        sheba: expect.stringMatching(/^0620603/),
        statusId: 1,
      },
    },
    'getDepositCards by card': {
      call: () => DepositChapar.getDepositCards('card'),
      sends: 'GET MAIN_API_URL deposit/c2c/show_card',
    },
    createPaymentId: {
      // The short texts show that the fields are passed on unchanged; 'c' reappears as `userCard`
      // in the next step.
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
      // Expects an already verified entry first, then the one just created, still waiting for
      // verification.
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
      // `isWithdraw` becomes `withdraw=1`. The empty objects stand for two more networks whose
      // details do not matter here.
      call: () => TransactionChapar.getNetworks({ isWithdraw: true, currencyId: TETHER }),
      sends: `GET API_MAIN_API_URL_V1 networks?withdraw=1&currency_id=${TETHER}`,
      returns: { networks: [{ networkId: NETWORK.id, typeId: NETWORK.typeId }, {}, {}] },
    },
    'getNetworks of every currency': {
      // A `currencyId` of 0 is left out of the query, and without `isWithdraw` the service asks
      // for `deposit=1`.
      call: () => TransactionChapar.getNetworks({ unique: true, currencyId: 0 }),
      sends: 'GET API_MAIN_API_URL_V1 networks?deposit=1&unique=true',
    },
    getNetworkTips: {
      // The tips come from the public API, and the request is expected to carry no token.
      // `type_id` is added by the service.
      call: () => TransactionChapar.getNetworkTips({ networkId: NETWORK.id, currencyId: TETHER }),
      sends: `GET PUBLIC_API_URL tips?network_id=${NETWORK.id}&currency_id=${TETHER}&type_id=2`,
      token: 'none',
      returns: { tips: [{ description: { en: expect.any(String), fa: expect.any(String) } }] },
    },
    'getUserNetworkAddress before there is one': {
      // Has to run before `createUserNetworkAddress`; afterwards the address would no longer be
      // undefined.
      call: () => UserChapar.getUserNetworkAddress({ networkId: NETWORK.id }),
      sends: 'POST MAIN_API_URL users/me/addresses',
      body: { networks: [NETWORK.id] },
      returns: { userNetworkAddress: { address: undefined } },
    },
    createUserNetworkAddress: {
      // Creates the deposit address that the next step reads back with the same request as the
      // step before this one.
      call: () =>
        UserChapar.createUserNetworkAddress({ currencyId: TETHER, networkId: NETWORK.id }),
      sends: 'POST MAIN_API_URL users/me/create_address',
      body: { currency_id: TETHER, network_id: NETWORK.id },
    },
    getUserNetworkAddress: {
      call: () => UserChapar.getUserNetworkAddress({ networkId: NETWORK.id }),
      sends: 'POST MAIN_API_URL users/me/addresses',
      body: { networks: [NETWORK.id] },
      returns: { userNetworkAddress: { address: expect.stringMatching(/^T/), hasTag: false } },
    },

    'createAddress that needs codes': {
      // The new address still has to be verified: the reply announces an SMS code and 120
      // remaining. `WHITELIST` is sent as type 0.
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
            // The resend, verify, withdraw and history steps all use this id.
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
      // The service is expected to return the same address id under the name `whiteAddressId`.
      returns: () => ({ whiteAddressId: known.addressId }),
    },
    verifyAddress: {
      // The codes are converted with `Number` before the call, so the body holds 222222 and 111111
      // as numbers, not text.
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
      // Finds the address added above, listed first and with no currency of its own.
      call: () => WithdrawChapar.getAddressList({ type: '0' }),
      sends: 'GET MAIN_API_URL users/withdraws/addresses/white?type=0',
      returns: [{ address, currencyId: null, networkName: 'TRC20' }, {}],
    },
    toggleWhitelistActivation: {
      // The toggle alone is not the end: the reply asks for an SMS code, which the next step
      // supplies.
      call: () => WithdrawChapar.toggleWhitelistActivation(),
      sends: 'PUT MAIN_API_URL users/withdraws/addresses/white',
      returns: { smsVerification: true },
    },
    'verifyAddress for the whitelist mode': {
      // Uses the same endpoint as verifying an address, but `toggle` takes the place of the
      // address id.
      call: () => WithdrawChapar.verifyAddress({ code: Number(CODE), toggle: true }),
      sends: 'POST MAIN_API_URL users/withdraws/addresses/white/verify',
      body: { code: 111111, toggle: true },
    },
    getWhitelistStatus: {
      // 'active' is expected only after both the toggle and its verification.
      call: () => WithdrawChapar.getWhitelistStatus(),
      sends: 'GET MAIN_API_URL users/withdraws/addresses/white/user_state',
      returns: { whitelistActivationState: 'active' },
    },
    requestWhitelistWithdraw: {
      // The balance is saved before the request goes out, because the history step compares
      // against it. No code is asked for, so the withdrawal needs no verification step.
      call: () => {
        known.tethers = available('cards', TETHER);
        return WithdrawChapar.requestWhitelistWithdraw({
          addressId: known.addressId,
          currencyId: TETHER,
          amount: 25.5,
        });
      },
      sends: 'POST MAIN_API_URL users/withdraws/addresses/white/withdraw',
      body: () => ({ address_id: known.addressId, currency_id: TETHER, amount: 25.5 }),
      returns: { withdrawId: expect.any(Number), smsVerification: false },
    },
    getAddressHistory: {
      call: () => WithdrawChapar.getAddressHistory({ networkTypeId: 3, currencyId: TETHER }),
      sends:
        'GET MAIN_API_URL users/withdraws/addresses/white/history?network_type_id=3&currency_id=9',
      // Also checks the balance, which must have dropped by the amount withdrawn: from 100 it
      // would be 74.5. `toBeCloseTo` allows for rounding in decimal subtraction.
      returns: () => {
        expect(available('cards', TETHER)).toBeCloseTo(known.tethers - 25.5);
        return [{ address, id: known.addressId }];
      },
    },
    'getAddressList of all': {
      // Without a type the query is left off and the list also includes favorites, one of which
      // the next three steps need.
      call: () =>
        keep(WithdrawChapar.getAddressList(), (list) => {
          // The 0 keeps `known` numeric when no favorite is found; the following steps need a real
          // one.
          known.favoriteId = list.find(({ type }) => type === AddressTypeEnum.FAVORITE)?.id ?? 0;
        }),
      sends: 'GET MAIN_API_URL users/withdraws/addresses/white',
    },
    convertAddress: {
      // Starts turning the favorite into a whitelist address; the code it triggers is given in the
      // next step.
      call: () => WithdrawChapar.convertAddress({ addressId: known.favoriteId }),
      sends: () => `POST MAIN_API_URL users/withdraws/addresses/white/${known.favoriteId}/convert`,
      returns: { phoneNumber: '09120000007', remained: 120 },
    },
    verifyConvertAddress: {
      call: () =>
        WithdrawChapar.verifyConvertAddress({ addressId: known.favoriteId, code: Number(CODE) }),
      sends: 'POST MAIN_API_URL users/withdraws/addresses/white/favorite/verify',
      body: () => ({ address_id: known.favoriteId, code: 111111 }),
    },
    deleteAddress: {
      // Removes the address just converted, so it must come after both conversion steps. The id is
      // expected in the path and in the body.
      call: () => WithdrawChapar.deleteAddress({ addressId: known.favoriteId }),
      sends: () => `DELETE MAIN_API_URL users/withdraws/addresses/white/${known.favoriteId}`,
      body: () => ({ address_id: known.favoriteId }),
    },
    getWithdrawalLimit: {
      // `used` is expected to be 0 even though 25.5 of `TETHER` was withdrawn earlier.
      call: () => WithdrawChapar.getWithdrawalLimit(),
      sends: 'GET MAIN_API_URL users/me/funds/withdraws/limit',
      returns: { maxLimit: 1_000_000_000, used: 0 },
    },
    setFirstCryptoWithdraw: {
      call: () => WithdrawChapar.setFirstCryptoWithdraw(),
      sends: 'POST MAIN_API_URL cool_down_first_withdraw',
    },
    getMinimumIntervalAmount: {
      // The minimum of 1 lies below the 10 that the next step transfers.
      call: () => WithdrawChapar.getMinimumIntervalAmount({ currencyId: TETHER }),
      sends: 'GET MAIN_API_URL users/me/funds/transfers/currency/9/minimum',
      returns: { amount: 1 },
    },
    requestInternalWithdraw: {
      // `infoType` becomes the name of the body field, so 'email' sends the recipient as `email`.
      // The amount stays text.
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
    // Gives `available` its data; this must have happened before `requestWhitelistWithdraw`, the
    // first step that reads a balance.
    exchange = state;
  },
);
