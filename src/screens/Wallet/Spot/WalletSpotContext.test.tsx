/*
 * Checks that the worth of a fund follows the last trade price while its balances stay as they
 * are, and that this pauses while the tab isn't focused. Balances go straight into the query cache
 * and prices into the store, both before the first render, so the provider finds them there.
 */
import { act } from 'react';
import { GET_FUNDS_QUERY_KEY } from '#/constants/keys';
import { DictionarySlice } from '#/state/dictionary';
import { queryClient } from '#/state/queryClient';
import { store } from '#/state/store';
import { renderInApp } from '#/testing/renderInApp';
import { useWalletSpotContext, WalletSpotContextProvider } from './WalletSpotContext';

jest.mock('#/jobs/cacheInterval', () => ({
  useFocusCacheInterval: () => ({ service: () => undefined }),
}));
/**
 * Jest lifts `jest.mock` above this line and accepts the outer variable because its name starts
 * with `mock`. The factory calls it inside a function, so it is read at render time, after it has
 * been assigned.
 */
const mockIsFocused = jest.fn(() => true);
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsFocused(),
}));

const BTC = 1;
const RIAL = 2;
const currencies = { [BTC]: { currencyId: BTC, precision: 4 } };
const pairs = {
  1: { pairId: 1, baseCurrency: { currencyId: BTC }, quoteCurrency: { currencyId: RIAL } },
};
const balances = [{ currencyId: BTC, total: 2, debt: 0 }];

const Worth = () => (
  <>
    {useWalletSpotContext()
      .funds.map((fund) => fund.pureAssetRialEq())
      .join()}
  </>
);

const trade = (price: number) =>
  store.dispatch(
    DictionarySlice.setLastTrades({ 1: { pairId: 1, price, amount: 1, type: 'BUY' } }),
  );

test('values follow the market while the balances stay the same, but not in a hidden tab', async () => {
  store.dispatch(DictionarySlice.setCurrencies(currencies as never));
  store.dispatch(DictionarySlice.setPairs(pairs as never));
  trade(1000);
  queryClient.setQueryData([GET_FUNDS_QUERY_KEY, 'MAIN'], {
    success: true,
    data: { funds: [{ accountType: 'MAIN', id: 0, name: '', balances }] },
  });
  const wallet = () => (
    <WalletSpotContextProvider>
      <Worth />
    </WalletSpotContextProvider>
  );
  // Two units without debt are worth 2 × 1000 = 2000 at first, and 2 × 1500 = 3000 after the next
  // trade.
  const { page, show, remove } = await renderInApp(wallet());
  expect(page.textContent).toBe('2000');
  await act(async () => trade(1500));
  expect(page.textContent).toBe('3000');

  // Changing the mock renders nothing by itself, so `show` gets a fresh element each time. The
  // trade at 1700 must leave 3000 in place, and the return of focus gives 2 × 1700 = 3400 without
  // another trade.
  mockIsFocused.mockReturnValue(false);
  await show(wallet());
  await act(async () => trade(1700));
  expect(page.textContent).toBe('3000');
  mockIsFocused.mockReturnValue(true);
  await show(wallet());
  expect(page.textContent).toBe('3400');
  await remove();
});
