/*
 * Runs the market data hooks against the real store while the server calls are mocked. The first
 * test follows a failed load through its retry in real time and checks what the store holds at
 * both attempts. The second puts the clock under fake timers, counts requests per time window, and
 * uses `focusManager` to move the app to the background and back.
 */
import { focusManager } from '@tanstack/react-query';
import { act } from 'react';
import { CoreChapar } from '#/services/core/coreChapar';
import { MarginChapar } from '#/services/margin/marginChapar';
import { AccountSlice } from '#/state/account';
import { DictionarySlice } from '#/state/dictionary';
import { store } from '#/state/store';
import { renderHook } from '#/testing/renderHook';
import { useCurrenciesJob, useLastTradesJob, useMarginListsJob, usePairsJob } from './marketJobs';

test('what margin allows stays as it was last known, and is asked for until it comes', async () => {
  store.dispatch(DictionarySlice.setAllowedTradingPairs([11]));
  // The margin query is disabled while the account id is null, so without this no request would be
  // made.
  store.dispatch(AccountSlice.setMarginAccountId(4));
  const known = () => store.getState().Dictionary.allowedTradingPairs;
  const seenAtCalls: number[][] = [];
  jest.spyOn(MarginChapar, 'getAllowedTransferIds').mockResolvedValue({
    success: true,
    data: { allowedTransferIds: [9] },
  });
  // Records the stored list at the moment of the call, so the second entry shows that the failed
  // first answer did not clear [11].
  jest.spyOn(MarginChapar, 'getAllowedTradingPairs').mockImplementation(async () => {
    seenAtCalls.push(known());
    return seenAtCalls.length === 1
      ? { success: false }
      : { success: true, data: { allowedTradingPairs: [11, 12] } };
  });

  // The first retry waits 5000 * 2 ** 0 = 5000 ms on the real clock, hence the longer limit of 20
  // seconds for this test.
  const job = renderHook(useMarginListsJob);
  // Resolves after the retry, some seconds later.
  await job.draw();
  expect(seenAtCalls).toEqual([[11], [11]]);
  expect(known()).toEqual([11, 12]);
  await job.unmount();
}, 20_000);

test('the prices are refreshed each minute or more often, and when the app is opened again', async () => {
  jest.useFakeTimers();
  const data = { pairsFinancial: {}, lastTrades: {}, currencies: {}, pairs: {} };
  const requests = (['getPairsOHLC', 'getLastTrades', 'getCurrencies', 'getPairs'] as const).map(
    (name) => jest.spyOn(CoreChapar, name).mockResolvedValue({ success: true, data } as never),
  );
  const requestsWithin = async (seconds: number) => {
    // Earlier calls are dropped, so the counts cover this window alone.
    for (const request of requests) request.mockClear();
    await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
    return requests.map(({ mock }) => mock.calls.length);
  };
  const jobs = renderHook(() => [usePairsJob(), useLastTradesJob(), useCurrenciesJob()]);
  // Drawing needs the clock to move, because the hooks hand their work to the next frame.
  await Promise.all([jobs.draw(), jest.advanceTimersByTimeAsync(1000)]);
  expect(await requestsWithin(60)).not.toContain(0);
  focusManager.setFocused(false);
  // Ten minutes in the background make the data stale; the counts of this window are ignored.
  await requestsWithin(600);
  focusManager.setFocused(true);
  expect(await requestsWithin(1)).toEqual([1, 1, 1, 1]);
  await jobs.unmount();
  jest.useRealTimers();
});
