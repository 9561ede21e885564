/*
 * Checks how the position hooks behave when requests fail or positions close. The services are
 * replaced with spies, while the hooks, the store and the query client are the real ones. Each
 * test mounts a hook, draws it, reads its current result and unmounts it, so that polling doesn't
 * run on into the next test. The first test also logs the user in, which the list queries need
 * before they send anything.
 */
import { IsolatedMarginChapar } from '#/services/isolatedMargin/isolatedMarginChapar';
import type { IsolatedMarginPosition } from '#/services/isolatedMargin/types';
import { WalletChapar } from '#/services/wallet/walletChapar';
import { queryClient } from '#/state/queryClient';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { renderHook } from '#/testing/renderHook';
import { useGetPosition, useGetPositions } from './positionsData';

// The list query is enabled only on a focused screen, and a hook rendered alone has no navigator
// to report focus.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

/**
 * The account id matches the account below; the empty balances show whether the wallet's were
 * merged in.
 */
const POSITION = { botId: 1, accountId: 5, balances: [] } as unknown as IsolatedMarginPosition;
const BALANCES = [{ currencyId: 2, total: 7 }] as never;
const ACCOUNT = { id: 5, name: '', accountType: 'ISOLATED_MARGIN', balances: BALANCES } as never;

test('a failed refresh leaves every position where it was', async () => {
  store.dispatch(UserSlice.setUserToken({ token: 'x', refreshToken: '' }));
  store.dispatch(UserSlice.setTwoFaStatus({} as never));
  const page = {
    positions: [POSITION, { ...POSITION, botId: 2, accountId: 6 }],
    count: 2,
    next: null,
  };
  const positions = jest.spyOn(IsolatedMarginChapar, 'getOpenPositions');
  jest
    .spyOn(WalletChapar, 'getUserFundsDetails')
    .mockResolvedValue({ success: true, data: { funds: [ACCOUNT] } });
  const onList = jest.fn();
  const owner = renderHook(() => useGetPositions(true, onList, 11));

  // The first load fails, so there is no earlier list to fall back on.
  positions.mockResolvedValue({ success: false });
  await owner.draw();
  // A failed request doesn't mean that there are no positions.
  expect(owner.current()).toMatchObject({ data: [], isError: true });
  // The callback must not get an empty list that no server has confirmed.
  expect(onList).not.toHaveBeenCalled();

  positions.mockResolvedValue({ success: true, data: page });
  await owner.run(() => owner.current().onRefresh());
  // Account 5 is in the wallet and gets its balances. Account 6 isn't, so the second position
  // keeps its own empty list.
  const balances = owner.current().data.map((position) => position.balances);
  expect(balances).toEqual([BALANCES, []]);

  // This failure comes after a success, so both positions must stay, and the callback must not run
  // a second time.
  positions.mockResolvedValue({ success: false });
  await owner.run(() => owner.current().onRefresh());
  expect(owner.current().data).toHaveLength(2);
  expect(onList).toHaveBeenCalledTimes(1);
  // A refresh asks for page 0 with the same filter.
  expect(positions).toHaveBeenLastCalledWith({ open: true, pairId: 11, page: 0 });
  await owner.unmount();
});

test.each([
  ['open', true],
  ['closed', false],
])('%s positions whose request had no answer are requested again', async (_name, isOpen) => {
  // Only the first answer is a temporary failure; later requests succeed.
  jest
    .spyOn(IsolatedMarginChapar, 'getOpenPositions')
    .mockResolvedValueOnce({ success: false, isTemporary: true })
    .mockResolvedValue({ success: true, data: { positions: [POSITION], count: 1, next: null } });
  const owner = renderHook(() => useGetPositions(isOpen, () => {}));
  await owner.draw();
  expect(owner.current().data).toHaveLength(0);
  // Waits in real time, long enough for the repeated request to go out and be drawn.
  await owner.run(() => new Promise((resolve) => setTimeout(resolve, 2_100)));
  expect(owner.current().data).toHaveLength(1);
  await owner.unmount();
});

test('a position that has closed is not shown as it was when it was looked at last', async () => {
  const ask = jest.spyOn(IsolatedMarginChapar, 'getPosition');
  ask.mockResolvedValue({ success: true, data: POSITION });
  jest.spyOn(WalletChapar, 'getUserAccountFundsDetails').mockResolvedValue({ success: false });
  // Unmounting the test hook clears the query cache, which in the app outlives its screens.
  const clear = jest.spyOn(queryClient, 'clear').mockReturnValue();
  // Mounts the hook as one visit to the screen does, and returns the id of the position it showed.
  const look = async (isOpen: boolean) => {
    const owner = renderHook(() => useGetPosition(1, 5, isOpen));
    await owner.draw();
    const { data } = owner.current();
    await owner.unmount();
    // With a gcTime of 0 the query is dropped by a timer after unmounting, so the timers need a
    // turn before the next visit.
    await new Promise((resolve) => setTimeout(resolve));
    return data?.botId;
  };
  expect(await look(true)).toBe(1);
  // The disabled hook sends no request, so a position here could only have come from the cache.
  expect(await look(false)).toBeUndefined();
  clear.mockRestore();
});
