import { MarginChapar } from '#/services/margin/marginChapar';
import { AccountSlice } from '#/state/account';
import { DictionarySlice } from '#/state/dictionary';
import { store } from '#/state/store';
import { renderHook } from '#/testing/renderHook';
import { useMarginListsJob } from './marketJobs';

test('what margin allows stays as it was last known, and is asked for until it comes', async () => {
  store.dispatch(DictionarySlice.setAllowedTradingPairs([11]));
  store.dispatch(AccountSlice.setMarginAccountId(4));
  const known = () => store.getState().Dictionary.allowedTradingPairs;
  const seenAtCalls: number[][] = [];
  jest.spyOn(MarginChapar, 'getAllowedTransferIds').mockResolvedValue({
    success: true,
    data: { allowedTransferIds: [9] },
  });
  jest.spyOn(MarginChapar, 'getAllowedTradingPairs').mockImplementation(async () => {
    seenAtCalls.push(known());
    return seenAtCalls.length === 1
      ? { success: false }
      : { success: true, data: { allowedTradingPairs: [11, 12] } };
  });

  const job = renderHook(useMarginListsJob);
  // Resolves after the retry, some seconds later.
  await job.draw();
  expect(seenAtCalls).toEqual([[11], [11]]);
  expect(known()).toEqual([11, 12]);
  await job.unmount();
}, 20_000);
