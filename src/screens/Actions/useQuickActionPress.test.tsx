/*
 * Checks where the wallet and trade tiles lead, using the real store and action list with mocked
 * navigation. A small component hands the hook's press function to the tests. Navigation targets
 * and snackbar keys are recorded in one mock, so a single list shows what each press did and in
 * which order.
 */
import { ALL_QUICK_ACTION_ITEMS, type QuickActionItem } from '#/constants/quickActions';
import { AccountSlice } from '#/state/account';
import { store } from '#/state/store';
import { renderInApp } from '#/testing/renderInApp';
import { AppUtils } from '#/utils/appUtils';
import { useQuickActionPress } from './useQuickActionPress';

/**
 * Jest moves `jest.mock` calls to the top of the file and lets their factories refer to outer
 * variables only if the name starts with `mock`.
 */
const mockOpened = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // Any route but ACTIONS will do: on that one the hook would call `goBack`, which the navigation
  // mock doesn't have.
  useRoute: () => ({ name: 'HOME' }),
}));
jest.mock('#/data/person/useIsLoggedIn', () => ({ useIsLoggedIn: () => true }));
jest.mock('#/data/ui/navigation', () => ({
  useAppNavigation: () => ({
    // For a tab the hook passes `{ screen: 'WALLET', params: { screen: … } }`, so this records the
    // inner screen.
    navigate: (_: string, { params }: { params: { screen: string } }) => mockOpened(params.screen),
    navigateWalletScreen: () => mockOpened('WALLET_SPOT'),
    navigateTradeScreen: (_: object, account: string) => mockOpened(account),
  }),
}));

let press: (item: QuickActionItem) => void;
const Tile = () => {
  press = useQuickActionPress();
  return null;
};

const { setBetaService, setMainAccountId, setIsMarginUser } = AccountSlice;
const MISSING = 'messages.noSuchWallet';

// What the tiles of the overview, the margin wallet and the bot wallet open or say.
test.each([
  ['unknown services', [], 'WALLET_SPOT', 'WALLET_SPOT', 'WALLET_SPOT'],
  ['one account', [setBetaService({})], 'WALLET_SPOT', MISSING, MISSING],
  [
    'unknown sub-accounts',
    [setBetaService({ subAccount: true })],
    'WALLET_OVERVIEW',
    'WALLET_SPOT',
    'WALLET_BOT',
  ],
  [
    'sub-accounts without margin',
    [setBetaService({ subAccount: true }), setMainAccountId(1)],
    'WALLET_OVERVIEW',
    MISSING,
    'WALLET_BOT',
  ],
  [
    'sub-accounts with margin',
    [setBetaService({ subAccount: true }), setMainAccountId(1), setIsMarginUser(true)],
    'WALLET_OVERVIEW',
    'WALLET_MARGIN',
    'WALLET_BOT',
  ],
])('the wallet tiles of a user with %s', async (_name, actions, ...results) => {
  jest
    .spyOn(AppUtils, 'showSnackbar')
    .mockImplementation(({ messageKey }) => mockOpened(messageKey));
  // The store is shared by all cases; without the reset, the accounts of one case would carry over
  // to the next.
  store.dispatch(AccountSlice.setInitial());
  for (const action of actions) store.dispatch(action);
  const { remove } = await renderInApp(<Tile />);
  mockOpened.mockReset();
  // The order of these names must match the last three columns of the table.
  for (const name of ['walletOverview', 'walletMargin', 'walletBot']) {
    for (const item of ALL_QUICK_ACTION_ITEMS) if (item.name === name) press(item);
  }
  expect(mockOpened.mock.calls.flat()).toEqual(results);
  await remove();
});

// The store needs no reset here, because the accounts only affect items whose route is WALLET.
test('the trade tiles open the form of their own account', async () => {
  const { remove } = await renderInApp(<Tile />);
  mockOpened.mockReset();
  for (const item of ALL_QUICK_ACTION_ITEMS)
    if ('route' in item && item.route === 'TRADE') press(item);
  expect(mockOpened.mock.calls.flat()).toEqual(['SPOT', 'ISOLATED_MARGIN', 'MARGIN']);
  await remove();
});
