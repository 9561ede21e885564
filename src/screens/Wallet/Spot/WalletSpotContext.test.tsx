import { act } from 'react';
import { GET_FUNDS_QUERY_KEY } from '#/constants/keys';
import { DictionarySlice } from '#/state/dictionary';
import { queryClient } from '#/state/queryClient';
import { store } from '#/state/store';
import { draw } from '#/testing/draw';
import { useWalletSpotContext, WalletSpotContextProvider } from './WalletSpotContext';

jest.mock('#/jobs/cacheInterval', () => ({
  useFocusCacheInterval: () => ({ service: () => undefined }),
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

test('what is held follows the market while the balances stay as they are', async () => {
  store.dispatch(DictionarySlice.setCurrencies(currencies as never));
  store.dispatch(DictionarySlice.setPairs(pairs as never));
  trade(1000);
  queryClient.setQueryData([GET_FUNDS_QUERY_KEY, 'MAIN'], {
    success: true,
    data: { funds: [{ accountType: 'MAIN', id: 0, name: '', balances }] },
  });
  const { page, remove } = await draw(
    <WalletSpotContextProvider>
      <Worth />
    </WalletSpotContextProvider>,
  );
  expect(page.textContent).toBe('2000');
  await act(async () => trade(1500));
  expect(page.textContent).toBe('3000');
  await remove();
});
