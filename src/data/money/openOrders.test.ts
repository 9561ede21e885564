import { act, useState } from 'react';
import { AccountType } from '#/constants/enums';
import { OPEN_ORDERS_QUERY_KEY } from '#/constants/keys';
import { TwoFaStatus } from '#/models/twoFaStatus';
import type { ChaparResult, PagedList } from '#/services/chapar/types';
import type { OrderFilter, OrderRecord } from '#/services/user/types';
import { UserChapar } from '#/services/user/userChapar';
import { QueryFunctions } from '#/state/queryClient';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { renderHook } from '#/testing/renderHook';
import { useTradeOpenOrders } from './openOrders';

const mockIsFocused = jest.fn(() => true);

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsFocused(),
}));

const orderOf = (pairId: number) => ({ id: pairId, pairId }) as OrderRecord;

test('the list follows the market it is narrowed to, whichever answer comes last', async () => {
  store.dispatch(UserSlice.setUserToken({ token: 'token', refreshToken: '' }));
  store.dispatch(UserSlice.setTwoFaStatus(new TwoFaStatus({}).getInterface()));
  const asked: (number[] | undefined)[] = [];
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

  await hook.run(() => QueryFunctions.fetchQuery([OPEN_ORDERS_QUERY_KEY, 'MAIN']));
  expect(asked).toEqual([undefined, [1], [2], [3], [3]]);

  // The market changes while the page is not focused, and the list becomes stale meanwhile.
  const now = Date.now();
  mockIsFocused.mockReturnValue(false);
  await hook.draw();
  jest.spyOn(Date, 'now').mockImplementation(() => now + 70_000);
  await hook.run(() => narrowTo(4));
  expect(asked).toHaveLength(5);
  mockIsFocused.mockReturnValue(true);
  await hook.draw();
  expect(asked.slice(5)).toEqual([[4]]);
  await hook.unmount();
});

test('after a failed refetch an empty list counts as unknown until a response arrives', async () => {
  store.dispatch(UserSlice.setUserToken({ token: 'token', refreshToken: '' }));
  const empty: ChaparResult<PagedList<OrderRecord>> = {
    success: true,
    data: { dataList: [], pagination: { count: 0 } },
  };
  let respond = () => {};
  jest
    .spyOn(UserChapar, 'getOrders')
    .mockResolvedValueOnce(empty)
    .mockResolvedValueOnce({ success: false })
    .mockReturnValueOnce(new Promise((resolve) => (respond = () => resolve(empty))));
  const hook = renderHook(() =>
    useTradeOpenOrders({ accountType: AccountType.CROSS_MARGIN, pairId: 1, hideOthers: false }),
  );
  await hook.draw();
  expect(hook.current()).toMatchObject({ isKnown: true, isLoading: false, isError: false });
  await hook.run(() => hook.current().refetch());
  expect(hook.current()).toMatchObject({ isKnown: false, isLoading: false, isError: true });
  await act(async () => {
    void hook.current().refetch();
    await new Promise((resolve) => setTimeout(resolve, 20));
  });
  expect(hook.current()).toMatchObject({ isKnown: false, isLoading: true, isError: false });
  await hook.run(respond);
  expect(hook.current()).toMatchObject({ isKnown: true, isLoading: false, isError: false });
  await hook.unmount();
});
