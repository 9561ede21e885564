/*
 * Checks the two ways in which loads of reference data treat a failure: market data is requested
 * again until it has arrived once, while a margin limit is cleared at once. The service methods
 * are mocked, but the actions and the store are real.
 */
import { CoreChapar } from '#/services/core/coreChapar';
import type { LastTradeRecord } from '#/services/core/types';
import { MarginChapar } from '#/services/margin/marginChapar';
import { DictionarySlice } from './dictionary';
import { DictionaryActions } from './dictionaryActions';
import { store } from './store';

const price: LastTradeRecord = { pairId: 11, price: 980_000, amount: 1, type: 'BUY' };

test('failed requests for the prices are repeated until the first response, later ones are not', async () => {
  jest.useFakeTimers();
  const request = jest.spyOn(CoreChapar, 'getLastTrades').mockResolvedValue({ success: false });
  await store.dispatch(DictionaryActions.getLastTradesAction());
  await jest.advanceTimersByTimeAsync(2_000);
  expect(request).toHaveBeenCalledTimes(2);

  request.mockResolvedValue({ success: true, data: { lastTrades: { 11: price } } });
  // The second failure doubled the pause to 4 seconds, after which the third request succeeds.
  await jest.advanceTimersByTimeAsync(4_000);
  expect(store.getState().Dictionary.lastTrades).toEqual({ 11: price });

  request.mockResolvedValue({ success: false });
  await store.dispatch(DictionaryActions.getLastTradesAction());
  await jest.advanceTimersByTimeAsync(60_000);
  // Three requests up to the first success plus the failed one just sent; a minute later no repeat
  // has followed.
  expect(request).toHaveBeenCalledTimes(4);
  jest.useRealTimers();
});

test('a failed request deletes the leverage limit, which may be outdated', async () => {
  // Null is also the initial value, so without a stored limit the test would prove nothing.
  store.dispatch(DictionarySlice.setMaxLeverage(5));
  jest.spyOn(MarginChapar, 'getMaxLeverage').mockResolvedValue({ success: false });
  await store.dispatch(DictionaryActions.getMaxLeverageAction());
  expect(store.getState().Dictionary.maxLeverage).toBeNull();
});
