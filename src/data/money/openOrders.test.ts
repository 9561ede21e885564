/*
 * Drives the hooks with delayed or hand-released responses, to check that a list whose query key
 * has no market still ends up with the orders of the chosen one. The mocked focus flag decides
 * when requests may start. The last test covers the balances that are refetched after an order.
 */
import { act, useState } from 'react';
import { AccountType } from '#/constants/enums';
import { OPEN_ORDERS_QUERY_KEY } from '#/constants/keys';
import { TwoFaStatus } from '#/models/twoFaStatus';
import type { ChaparResult, PagedList } from '#/services/chapar/types';
import type { OrderFilter, OrderRecord } from '#/services/user/types';
import { UserChapar } from '#/services/user/userChapar';
import { WalletChapar } from '#/services/wallet/walletChapar';
import { AccountSlice } from '#/state/account';
import { QueryFunctions } from '#/state/queryClient';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { renderHook } from '#/testing/renderHook';
import { refetchMoney } from '../requests/invalidate';
import { useFund } from './funds';
import { useTradeOpenOrders } from './openOrders';

/**
 * Jest moves `jest.mock` above the other statements and lets its factory use outer variables only
 * if their names start with `mock`.
 */
const mockIsFocused = jest.fn(() => true);

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The arrow function delays access to the variable until a render, when it has been initialised.
  useIsFocused: () => mockIsFocused(),
  useFocusEffect: () => {},
}));

/**
 * The order's id and market are the same number, so a listed order tells which request it came
 * from; 0 stands for a request without a market.
 */
const orderOf = (pairId: number) => ({ id: pairId, pairId }) as OrderRecord;

test('the list follows the market it is narrowed to, whichever answer comes last', async () => {
  store.dispatch(UserSlice.setUserToken({ token: 'token', refreshToken: '' }));
  store.dispatch(UserSlice.setTwoFaStatus(new TwoFaStatus({}).getInterface()));
  const asked: (number[] | undefined)[] = [];
  // Only market 2 is slow, at 60 ms; the wait of 80 ms further down outlasts it, so its late
  // response has had its chance to overwrite the list.
  const delays: Record<number, number> = { 2: 60 };
  const getOrders = async ({ pairs }: OrderFilter = {}) => {
    asked.push(pairs);
    const pairId = pairs?.[0] ?? 0;
    await new Promise((resolve) => setTimeout(resolve, delays[pairId] ?? 0));
    const answer: ChaparResult<PagedList<OrderRecord>> = {
      success: true,
      data: { dataList: [orderOf(pairId)], pagination: { count: 1 } },
    };
    return answer;
  };
  jest.spyOn(UserChapar, 'getOrders').mockImplementation(getOrders as typeof UserChapar.getOrders);

  const hook = renderHook(() => {
    const [market, setMarket] = useState({ pairId: 1, hideOthers: false });
    return { ...useTradeOpenOrders({ accountType: AccountType.MAIN, ...market }), setMarket };
  });
  const listed = () => hook.current().orders.map(({ pairId }) => pairId);
  const narrowTo = (pairId: number) => hook.current().setMarket({ pairId, hideOthers: true });
  await hook.draw();
  expect(listed()).toEqual([0]);
  await hook.run(() => narrowTo(1));
  expect(listed()).toEqual([1]);

  // Market 3 is chosen while the slow response for market 2 is still pending.
  await act(async () => narrowTo(2));
  await hook.run(() => narrowTo(3));
  await hook.run(() => new Promise((resolve) => setTimeout(resolve, 80)));
  expect(listed()).toEqual([3]);

  // This goes through the shared key, which names no market; the query function reads the latest
  // filter and therefore asks for market 3 again.
  await hook.run(() => QueryFunctions.fetchQuery([OPEN_ORDERS_QUERY_KEY, 'MAIN']));
  expect(asked).toEqual([undefined, [1], [2], [3], [3]]);

  // The market changes while the page is not focused, and the list becomes stale meanwhile.
  const now = Date.now();
  // The mock's new value takes effect only at the next render, hence the `draw` after it.
  mockIsFocused.mockReturnValue(false);
  await hook.draw();
  // `now` is read beforehand, because the replacement would call itself if it used `Date.now()`.
  jest.spyOn(Date, 'now').mockImplementation(() => now + 70_000);
  await hook.run(() => narrowTo(4));
  expect(asked).toHaveLength(5);
  mockIsFocused.mockReturnValue(true);
  await hook.draw();
  // Two triggers meet here: the query is enabled again with a stale list, and the effect sees a
  // changed view. Together they must send one request, not two.
  expect(asked.slice(5)).toEqual([[4]]);
  await hook.unmount();
});

test('a market that is chosen during the first request gets its own', async () => {
  store.dispatch(UserSlice.setUserToken({ token: 'token', refreshToken: '' }));
  store.dispatch(UserSlice.setTwoFaStatus(new TwoFaStatus({}).getInterface()));
  // Keeps the resolver of each request by market, so that the test decides when and in which order
  // the responses arrive.
  const respond: Record<number, () => void> = {};
  jest.spyOn(UserChapar, 'getOrders').mockImplementation(
    ({ pairs: [pairId = 0] = [] } = {}) =>
      new Promise((resolve) => {
        const data = { dataList: [orderOf(pairId)], pagination: { count: 1 } };
        respond[pairId] = () => resolve({ success: true, data });
      }),
  );
  // The first render sends no request, since the query is disabled without focus; market 1 is
  // therefore the first to be asked for.
  mockIsFocused.mockReturnValue(false);
  const hook = renderHook(() => {
    const [pairId, setPairId] = useState(0);
    const accountType = AccountType.CROSS_MARGIN;
    return { ...useTradeOpenOrders({ accountType, pairId, hideOthers: true }), setPairId };
  });
  const choose = (pairId: number) => act(async () => hook.current().setPairId(pairId));
  const answer = (pairId: number) =>
    act(async () => {
      respond[pairId]?.();
      // Gives React Query and any follow-up request time to settle before `act` ends.
      await new Promise((resolve) => setTimeout(resolve, 20));
    });
  await hook.draw();
  mockIsFocused.mockReturnValue(true);
  await choose(1);
  await choose(2);
  await answer(1);
  // The response for market 1 arrives after market 2 was chosen, so its order must not be listed,
  // and the hook must not report an empty list as final.
  expect(hook.current()).toMatchObject({ orders: [], isLoading: true });
  await answer(2);
  expect(hook.current()).toMatchObject({ orders: [{ pairId: 2 }], isOutdated: false });

  // The list stays until the response for the next market arrives, but counts as outdated.
  await choose(3);
  // The loaded page carries the market it was requested for, 2, which differs from the chosen 3.
  expect(hook.current()).toMatchObject({ orders: [{ pairId: 2 }], isOutdated: true });
  await answer(3);
  expect(hook.current()).toMatchObject({ orders: [{ pairId: 3 }], isOutdated: false });
  await hook.unmount();
});

test("after an order, the balances in use are refetched in the order's account", async () => {
  store.dispatch(AccountSlice.setMarginAccountId(5));
  const getBalance = jest.spyOn(WalletChapar, 'getSingleUserFundsDetails');
  // The very first request fails and the later ones succeed, so one of the two balances starts out
  // with an error.
  getBalance.mockResolvedValue({ success: true }).mockResolvedValueOnce({ success: false });
  const hook = renderHook(() => [useFund(2, 'CROSS_MARGIN'), useFund(9, 'CROSS_MARGIN')]);
  await hook.draw();
  await hook.run(() => Promise.all(hook.current().map(({ refetch }) => refetch())));
  // Forgets the calls so far but keeps the mocked response, so that only the requests of
  // `refetchMoney` are counted.
  getBalance.mockClear();
  await hook.run(refetchMoney);
  // The order of the two requests does not matter.
  const expected = [9, 2].map((currencyId) => [{ currencyId, accountId: 5 }]);
  // Each call is a separate array, so the set doesn't merge equal calls: a repeated request would
  // make it larger than expected and fail the test.
  expect(new Set<unknown>(getBalance.mock.calls)).toEqual(new Set(expected));
  await hook.unmount();
});
