/** @jest-environment ./src/testing/exchangeEnvironment.ts */

import { act } from 'react';
import { navigationRef } from '#/data/ui/navigationRef';
import { chapar } from '#/services/chapar/chapar';
import { FundChapar } from '#/services/fund/fundChapar';
import type { PaymentId } from '#/services/user/cards';
import { UserChapar } from '#/services/user/userChapar';
import { WithdrawChapar } from '#/services/withdraw/withdrawChapar';
import { queryClient } from '#/state/queryClient';
import { findControl } from '#/testing/findControl';
import {
  disturb,
  eventually,
  exchange,
  fieldValue,
  openScreens,
  personOf,
  press,
  quiet,
  type Step,
  see,
  signInAs,
  take,
  type,
} from '#/testing/openScreens';
import { AddressKind, bookOf } from '../../sandbox/addresses';
import { type Card, cardsOf } from '../../sandbox/cards';
import { RIPPLE, TETHER } from '../../sandbox/coins';
import { AUTHENTICATOR_CODE, CODE } from '../../sandbox/people';
import { domainState } from '../../sandbox/state';
import { AddressManagementScreen } from './AddressManagement/AddressManagementScreen';
import { CreateAddressScreen } from './CreateAddress/CreateAddressScreen';
import { DepositStack } from './Deposit/DepositStack';
import { HomeReferralsView } from './Home/HomeReferralsView';
import { TransactionsMarginScreen } from './TransactionsMargin/TransactionsMarginScreen';
import { TransactionsSpotScreen } from './TransactionsSpot/TransactionsSpotScreen';
import { WalletSpotIdScreen } from './Wallet/SpotId/WalletSpotIdScreen';
import { WithdrawStack } from './Withdraw/WithdrawStack';

jest.mock('#/utils/secondTap', () => require('#/testing/stillButtons'));

/**
 * The fallback matters where the result becomes a pattern: new RegExp(undefined) matches any text,
 * so a missing card would select an arbitrary control.
 */
const endOf = (card?: Card) => card?.cardNumber.slice(-4) ?? 'no card';
/**
 * A control without the attribute counts as enabled, but a missing control makes findControl
 * throw, so a wrong name can't pass as either state.
 */
const isDisabled = (name: string | RegExp) =>
  findControl(name).getAttribute('aria-disabled') === 'true';
/**
 * Stands for destinations that a test only has to reach. Its text is what the tests wait for after
 * leaving the page.
 */
const Other = () => 'Another page';
const PAGES = { DEPOSIT: DepositStack, WITHDRAW: WithdrawStack };
/**
 * Has to equal an address in the sandbox's address book, because tests pick it from the list of
 * saved addresses.
 */
const ETHEREUM = '0x52908400098527886E0F7030069857D2E4169EE7';
const TRON = 'TQn9Y2khEsLJW1ChVWFMSMeRDow5KcbLSE';

/**
 * Requests 20 tethers without entering codes, so the withdrawal stays in the waiting state and can
 * still be cancelled.
 */
const withdrawTethers = () =>
  FundChapar.requestWithdraw({ address: TRON, amount: 20, currencyId: TETHER, networkId: 903 });

// The test DOM can't play media. Callers still need a promise from play, as in a browser.
beforeAll(() => {
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
});
// Several tests change sandbox records directly, such as the kind of an address, so each test has
// to start from a new state.
beforeEach(() => exchange.reset());

test('a withdrawal keeps no address of another network and offers none', async () => {
  const person = personOf('authenticator');
  const favorites = bookOf(exchange.state, person).addresses;
  // Changes the sandbox's own records, and does so before the sign-in, so that the app loads them
  // as favorites.
  for (const address of favorites) address.kind = AddressKind.FAVORITE;
  await signInAs('authenticator');
  // Creates the earlier withdrawal that the address field can suggest. Its address belongs to a
  // different network than the one selected later.
  await withdrawTethers();
  const tab = 'CRYPTO_WITHDRAW';
  await openScreens(
    { WITHDRAW: WithdrawStack, CREATE_ADDRESS: Other },
    { screen: tab, tab, currencyId: TETHER },
  );
  // The focused field lists the addresses of earlier withdrawals.
  const field = findControl('Destination Address');
  await act(async () => field.focus());
  await press(favorites[0]?.title ?? '');
  // The saved address has selected its network.
  await press('Select Network, TRC20');
  // The address that was filled in belongs to TRC20, so changing the network has to empty the
  // field. Keeping it could send coins to an address of the wrong network.
  await press('ERC20');
  await eventually(() => expect(fieldValue('Destination Address')).toBe(''));
  // Focus has to be lost and gained again for the suggestions to open anew, now for ERC20. Waiting
  // for quiet comes before the check, since an absent list proves nothing while it may still be
  // loading.
  field.blur();
  await act(async () => field.focus());
  await quiet();
  expect(document.querySelector('[role=option]')).toBeNull();

  await press('Select Address');
  // Seeing the matching address first shows that the list has loaded; only then does the absence
  // of the other address mean that it was filtered out.
  await see(ETHEREUM);
  expect(document.body.textContent).not.toContain(TRON);
  await press(new RegExp(ETHEREUM));
  await eventually(() => expect(fieldValue('Destination Address')).toBe(ETHEREUM));

  // The form is kept while the user adds an address.
  await type('Withdraw Amount', '30');
  await take(['Select Address', 'Add Address', /Favorite Address/]);
  await see('Another page');
  // The form was covered, not replaced, so the amount typed before is still there after going
  // back.
  await act(async () => navigationRef.goBack());
  await quiet();
  expect(fieldValue('Withdraw Amount')).toBe('30');
});

test('nothing can be withdrawn on a suspended network, also if a saved address selects it', async () => {
  // The address is saved for one coin, and the form shows another one of the same network.
  const { addresses } = bookOf(exchange.state, personOf('authenticator'));
  // Ties every saved address to another coin than the tether of the form, before the app loads the
  // address book.
  for (const saved of addresses) saved.currencyId = 36;
  await signInAs('authenticator');
  const tab = 'CRYPTO_WITHDRAW';
  await openScreens({ WITHDRAW: WithdrawStack }, { screen: tab, tab, currencyId: TETHER });
  await take([/^Select Network/, 'ERC20', 'Select Address', new RegExp(ETHEREUM)]);
  // The name of the control contains the selected network. Waiting for it makes sure that the
  // choice has taken effect before the button is examined.
  await eventually(() => findControl('Select Network, ERC20'));
  expect(isDisabled('Request Withdrawal')).toBe(true);
});

test('a saved address has the memo of its own network, and never part of one', async () => {
  await signInAs('authenticator');
  const create = jest.spyOn(WithdrawChapar, 'createAddress');
  await openScreens({ CREATE_ADDRESS: CreateAddressScreen, ADDRESS_MANAGEMENT: Other });
  await type('Title', 'Mine');
  await press(/^Select Network/);
  await press('Ripple');
  await type(/^Memo/, '20417');
  // A memo that is too long is refused as a whole. If the field cut it to a permitted length, it
  // would hold a row of ones and no longer 20417, and coins could go to a wrong memo.
  await type(/^Memo/, '1'.repeat(30));
  expect(fieldValue(/^Memo/)).toBe('20417');
  await press(/^Select Network/);
  await press('TON');
  // Spaces and the line break, as they may come with pasted text, are removed also inside the
  // address: the saved value is UQabc.
  await type('Address', ' UQ abc\n');
  // Ties the address to one coin and brings up the choice of it. That list must offer coins of the
  // chosen network, so Toncoin appears and Bitcoin doesn't.
  await press(/only used for this cryptocurrency/);
  await press('Select Cryptocurrency');
  await see('Toncoin');
  expect(document.body.textContent).not.toContain('Bitcoin');
  await press(/Toncoin/);
  await press('Submit');
  await see('Another page');
  const saved = { title: 'Mine', address: 'UQabc', networkTypeId: 8, tag: '', currencyId: 14 };
  // Comparing the full list of calls also shows that the address was submitted once. The memo
  // typed for Ripple must not be sent along with the TON address.
  expect(create.mock.calls).toEqual([[{ ...saved, type: AddressKind.FAVORITE }]]);
});

/**
 * Both second factors of the user "authenticator". The labels are patterns, because they contain
 * more text than the part that identifies the field.
 */
const enterCodes: Step[] = [
  [/^Enter the 6-digit code/, CODE],
  [/Google/, AUTHENTICATOR_CODE],
  'Confirm',
];

test('coins go to the address and memo that were entered, and both are saved afterwards', async () => {
  const person = personOf('authenticator');
  await signInAs('authenticator');
  const send = jest.spyOn(FundChapar, 'requestWithdraw');
  const tab = 'CRYPTO_WITHDRAW';
  await openScreens(
    { WITHDRAW: WithdrawStack, TRANSACTIONS_SPOT: TransactionsSpotScreen },
    { screen: tab, tab, currencyId: RIPPLE },
  );
  await press(/^Select Network/);
  await press('Ripple');
  const address = 'rEb8TK3gBgk5auZkwc6sHnwrGVJH8DuaLh';
  await type('Destination Address', address);
  await type(/^Memo/, '3071');
  await type('Withdraw Amount', '30');
  await take(['Request Withdrawal', 'Confirm & Withdraw', ...enterCodes]);
  // The offer appears because this address isn't in the address book yet. The test of a recognised
  // address covers the other case, where the history gets no parameters for it.
  await press('Yes, Save address');
  await type('Address Title', 'Friend');
  await press('Save');
  await see(/Friend.*saved/);
  const coins = { currencyId: RIPPLE, networkId: 506, amount: 30 };
  expect(send.mock.calls).toEqual([[{ ...coins, address, tag: '3071' }]]);
  // The new entry is first in the book. It has no currencyId because it was saved from a
  // withdrawal, where the user didn't limit it to one coin.
  expect(bookOf(exchange.state, person).addresses[0]).toMatchObject({
    title: 'Friend',
    address,
    tag: '3071',
    typeId: 6,
    currencyId: null,
  });
});

test('a saved address is recognised when the address book loads after it was typed', async () => {
  const saved = bookOf(exchange.state, personOf('authenticator')).addresses.at(-1);
  await signInAs('authenticator');
  const send = jest.spyOn(WithdrawChapar, 'requestWhitelistWithdraw');
  // Keeps the address book from loading, for as many attempts as the app makes, so that the
  // address is typed while the app can't know it.
  disturb('refuse', 'addresses/white', { method: 'GET', times: Number.POSITIVE_INFINITY });
  const tab = 'CRYPTO_WITHDRAW';
  await openScreens(
    { WITHDRAW: WithdrawStack, TRANSACTIONS_SPOT: TransactionsSpotScreen },
    { screen: tab, tab, currencyId: RIPPLE },
  );
  await take([/^Select Network/, 'Ripple', ['Destination Address', saved?.address ?? '']]);
  // Removes the disturbance that was added last, which is the refusal above. Another disturbance
  // added in between would be removed in its place.
  exchange.interference.disturbances.pop();
  await act(() => queryClient.refetchQueries());
  // The memo was not typed. That it appears shows that the app has matched the typed address with
  // the saved one.
  await eventually(() => expect(fieldValue(/^Memo/)).toBe(saved?.tag));
  await type('Withdraw Amount', '30');
  await take(['Request Withdrawal', 'Confirm & Withdraw', ...enterCodes]);
  await see('In progress');
  // With more parameters, the history would offer to save the address.
  const params = { tab: 'withdraw', currencyVariant: 'cryptocurrency' };
  expect(navigationRef.getCurrentRoute()?.params).toEqual(params);
  // A recognised address is sent by its id through the whitelist request, without the address or
  // memo themselves.
  expect(send.mock.calls).toEqual([[{ addressId: saved?.id, currencyId: RIPPLE, amount: 30 }]]);
});

test('safe addresses are switched off', async () => {
  const book = bookOf(exchange.state, personOf('authenticator'));
  // The switch is about safe addresses, so the book gets both the kind and the setting before the
  // app reads them.
  for (const address of book.addresses) address.kind = AddressKind.WHITELIST;
  book.isWhitelistOn = true;
  await signInAs('authenticator');
  await openScreens({ ADDRESS_MANAGEMENT: AddressManagementScreen }, { tab: 'whitelist' });
  const expectSwitch = (state: string) =>
    eventually(() =>
      expect(document.querySelector('[role=switch]')?.getAttribute('aria-checked')).toBe(state),
    );
  // Waits for the loaded state first. Otherwise a switch that is off merely because nothing has
  // loaded could satisfy the next check.
  await expectSwitch('true');
  await press('Whitelist');
  await expectSwitch('false');
  // Reads the sandbox's record, so a switch that changed only on the screen would fail here.
  expect(book.isWhitelistOn).toBe(false);
});

test('rials come from verified cards, by a payment id that is verified', async () => {
  const person = personOf('cards');
  const [verified, chosen, pending] = cardsOf(exchange.state, person);
  await signInAs('cards');
  await UserChapar.getPaymentListId();
  await UserChapar.createPaymentId({
    userFullName: '',
    userMobile: '',
    userCardNumber: '1',
    userIban: '1',
  });
  const ids = domainState(exchange.state, 'paymentIds', () => new Map<number, PaymentId[]>());
  // The reversal works in place, so the list in the sandbox's map is turned round as well. Its
  // former last entry is taken as the unverified id, and the one before it as the usable one.
  const [unverified, usable] = ids.get(person.id)?.reverse() ?? [];

  const pay = jest.spyOn(UserChapar, 'createGatewayDepositPayment');
  await openScreens({ DEPOSIT: DepositStack });
  await press('Select Card');
  // The verified card has to be visible before the pending one can be declared absent; an unloaded
  // list would contain neither.
  await see(endOf(verified));
  expect(document.body.textContent).not.toContain(endOf(pending));
  await press(new RegExp(endOf(chosen)));
  // The gateway's maximum is accepted. A larger amount leads to the payment id.
  await type('Deposit Amount', '250000000');
  await press('Pay');
  await press('Close');
  expect(pay.mock.calls).toEqual([[{ amount: 250_000_000, cardId: chosen?.id }]]);
  // A second amount after the first payment shows that the message uses the current entry and not
  // the one paid before.
  await type('Deposit Amount', '3000000');
  await press('Pay');
  await see('deposit 3,000,000 Rials');
  await press('Close');
  await type('Deposit Amount', '250000001');
  await press('Pay');
  await press('Deposit ID Section');
  await see(usable?.payId ?? '');
  expect(document.body.textContent).not.toContain(unverified?.payId);
});

test('a transfer of rials goes to a card, or to an account from a card of the same bank', async () => {
  const [ofSameBank, ofOtherBank] = cardsOf(exchange.state, personOf('cards'));
  // Shared by both tabs, since each asks for the consent again before it shows a number.
  const showNumber = ['See', /^I have read/, 'Confirm'];
  await signInAs('cards');
  await openScreens({ DEPOSIT: DepositStack });
  await take(['Card-to-Card', ...showNumber]);
  await see('6219-8610-1234-5673');
  await press('Account-to-Account');
  // The bank of the card, which is still cached.
  expect(document.body.textContent).not.toMatch(/belong to .?سامان/);
  await take(showNumber);
  await see('849-810-2345675-1');
  await press(/^Select Source/);
  // A card of another bank stays in the list but can't be chosen, while the press below has to
  // succeed for the card of the same bank.
  expect(isDisabled(new RegExp(endOf(ofOtherBank)))).toBe(true);
  await press(new RegExp(endOf(ofSameBank)));
});

/** The next step depends on the user's verification level and second factors. */
test.each([
  ['new', 'DEPOSIT', 'RIAL_DEPOSIT', 'Authentication'],
  ['verified', 'DEPOSIT', 'RIAL_DEPOSIT', 'Pay'],
  ['cards', 'DEPOSIT', 'RIAL_DEPOSIT', 'Pay'],
  ['new', 'WITHDRAW', 'RIAL_WITHDRAW', 'Authentication'],
  ['verified', 'WITHDRAW', 'RIAL_WITHDRAW', 'Request Withdrawal'],
  ['verified', 'WITHDRAW', 'CRYPTO_WITHDRAW', 'Authentication'],
  ['cards', 'WITHDRAW', 'CRYPTO_WITHDRAW', 'Enable Google Authenticator'],
  ['verified', 'WITHDRAW', 'INTERNAL_WITHDRAW', 'Authentication'],
  ['cards', 'WITHDRAW', 'INTERNAL_WITHDRAW', 'Enable Google Authenticator'],
] as const)('the user "%s" can press on %s, %s: %s', async (key, page, tab, button) => {
  await signInAs(key);
  // Registers just the tested page and the two places a user may be sent to, so a press that
  // navigates finds its destination.
  const screens = { [page]: PAGES[page], AUTHENTICATION: Other, SECURITY: Other };
  await openScreens(screens, { screen: tab, tab });
  // The press is the check: the row fails if the page has no control with that name. The same user
  // may get different buttons; "verified" can request a withdrawal of rials, but has to
  // authenticate further for coins.
  await press(button);
});

test('the page of a coin leads to its deposits, and shows that withdrawals are cancelled', async () => {
  await signInAs('authenticator');
  await withdrawTethers();
  await withdrawTethers();
  await openScreens({ WALLET_SPOT_ID: WalletSpotIdScreen, DEPOSIT: Other }, { currencyId: TETHER });
  await press('Withdraws');
  // After a lost response, the app refetches the whole page, so this case can't be the last one.
  for (const lostResponses of [1, 0]) {
    // On the first pass the exchange cancels the withdrawal but its answer is lost; on the second,
    // no answer is lost. Both have to end with the button gone.
    disturb('lose', 'cancel', { times: lostResponses });
    await take([/^Withdraw.*20.*Waiting/, 'Cancel Withdraw']);
    await eventually(() => expect(document.body.textContent).not.toContain('Cancel Withdraw'));
  }
  // With both withdrawals of 20 cancelled, nothing is left in transaction, and the list shows the
  // two as canceled.
  await see(/In Transaction0\.00.*Canceled.*Canceled/);
  await press('Deposit');
  await see('Another page');
  const tab = 'CRYPTO_DEPOSIT';
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ screen: tab, tab, currencyId: TETHER });
});

test('home shares the default invitation', async () => {
  const person = personOf('authenticator');
  await signInAs('authenticator');
  await UserChapar.createInviteLink({ description: '', isDefault: true, myBonusAmount: '10' });
  await openScreens({ MAIN_TAB: HomeReferralsView });
  await see(/ref-code=R/);
  // The link has to carry the code of the default invitation and must not reveal the person's sId.
  expect(document.body.textContent).not.toContain(person.sId);
});

test('a transfer in doubt is sent again only after a look at the history', async () => {
  await signInAs('authenticator');
  const tab = 'INTERNAL_WITHDRAW';
  await openScreens(
    { WITHDRAW: WithdrawStack, TRANSACTIONS_SPOT: TransactionsSpotScreen },
    { screen: tab, tab },
  );
  await press(/^Select Crypto/);
  // The list states what the spot wallet holds.
  await press(/USDT.*2,4\d\d/);
  await press('Email');
  await type(/mail/, personOf('verified').email);
  await type('Withdraw Amount', '3');
  await press('Request Withdrawal');
  // Set immediately before the confirmation, so that no earlier request uses it up. The transfer
  // reaches the exchange, as the history shows below, but the app can't tell and offers the
  // history instead of a retry.
  disturb('lose', 'funds/transfers');
  await press('Confirm & Withdraw');
  await press('See my withdrawals');
  await see('Waiting for your confirmation');
  await act(async () => navigationRef.goBack());
  // The entries are still in the form, so the user can send the transfer again now that the
  // history has been seen.
  await press('Request Withdrawal');
  await press('Confirm & Withdraw');
  // A lost answer to a cancellation is just as uncertain as one to a transfer, and leads to the
  // history in the same way.
  disturb('lose', 'cancel');
  await press('Cancel Withdraw');
  await press('See my withdrawals');
  await see('Canceled');
  await act(async () => navigationRef.goBack());
  await press('Request Withdrawal');
  await press('Confirm & Withdraw');
  await take(enterCodes);
  await see('In progress');
  await act(async () => navigationRef.goBack());
  // After a confirmed transfer the form is emptied, unlike after the two that were in doubt. Going
  // back can't repeat it by a single press.
  await eventually(() => expect(fieldValue('Withdraw Amount')).toBe(''));
});

test.each([
  ['DEPOSIT', 'CRYPTO_DEPOSIT', '0.43 XRP'],
  ['WITHDRAW', 'CRYPTO_WITHDRAW', '0.65 XRP'],
] as const)('%s, %s: the minimum is %s', async (page, tab, minimum) => {
  await signInAs('authenticator');
  await openScreens({ [page]: PAGES[page] }, { screen: tab, tab, currencyId: RIPPLE });
  await quiet();
  // Both coins have one network.
  await take([/^Select Crypto/, /^Bitcoin/, quiet, /^Select Crypto/, /^Ripple/, quiet]);
  await press(/^Select Network/);
  await press('Ripple');
  await see(`is ${minimum}`);
});

/** Each tab has a distinctive part of its request. */
test('each tab of the margin history loads its own records', async () => {
  await signInAs('margin');
  const load = jest.spyOn(chapar, 'sendChapar');
  await openScreens({ TRANSACTIONS_MARGIN: TransactionsMarginScreen });
  for (const [tab, request] of [
    ['Trade History', '"states":[4,3],"market_type":"cross_margin"}'],
    ['Credit', '"debt":"true"'],
    ['Repayment', '"debt_repay":"true"'],
    ['Transfers', '"tx_type":"TRANSFER"'],
    ['Interest', '"tx_type":"INTEREST_ADD"'],
    ['Liquidation Orders', '"submitter_types":["liquid"]'],
    ['Liquidation History', 'liquidation/summaries'],
  ] as const) {
    // Forgets the requests of the previous tab, which could otherwise satisfy the expectation for
    // this one.
    load.mockClear();
    await press(tab);
    // Looks for a piece of JSON text, so it depends on the order of the keys and not just on their
    // values. For the trade history, market_type has to be the last key of its object.
    await eventually(() => expect(JSON.stringify(load.mock.calls)).toContain(request));
  }
});

test('the margin history of a user without a margin account is empty', async () => {
  await signInAs('verified');
  await openScreens({ TRANSACTIONS_MARGIN: TransactionsMarginScreen });
  await press('Transfers');
  // With no margin account there is no id to load records for, and the page still has to end with
  // the empty list.
  await see('No Items Found');
});
