/*
 * Mounts the deposit and the withdrawal query for the same currency side by side, and lets one
 * succeed and the other fail. With a shared cache entry, both would show the same result.
 */
import { TransactionChapar } from '#/services/transaction/transactionChapar';
import { renderHook } from '#/testing/renderHook';
import { useNetworksService } from './networks';

test('networks for deposits never stand in for those for withdrawals', async () => {
  const getNetworks = jest.spyOn(TransactionChapar, 'getNetworks');
  // The responses are handed out in call order, so the empty list goes to the deposit hook, which
  // is called first.
  getNetworks.mockResolvedValueOnce({ success: true, data: { networks: [] } });
  getNetworks.mockResolvedValueOnce({ success: false });
  const owner = renderHook(() => ({
    deposit: useNetworksService({ currencyId: 1, isWithdraw: false, isEnabled: true }),
    withdraw: useNetworksService({ currencyId: 1, isEnabled: true }),
  }));
  await owner.draw();
  expect(owner.current().deposit.networksData).toEqual([]);
  expect(owner.current().withdraw).toMatchObject({
    networksData: undefined,
    networksIsError: true,
  });
  await owner.unmount();
});
