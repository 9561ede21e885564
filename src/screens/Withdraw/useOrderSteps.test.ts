/*
 * Checks that confirming an order which may already have been sent does not send it again. Each
 * test prepares the mocked answers or the stored unfinished withdrawals, submits through a
 * rendered hook and looks at the state that is left.
 */
import { Currency, DEFAULT_CURRENCY } from '#/models/currency';
import { FundChapar } from '#/services/fund/fundChapar';
import { AccountSlice } from '#/state/account';
import { PrefsSlice } from '#/state/prefs';
import { store } from '#/state/store';
import { renderHook } from '#/testing/renderHook';
import { useOrderSteps } from './useOrderSteps';

const order = {
  currency: new Currency({ ...DEFAULT_CURRENCY, currencyId: 9, symbol: 'x' }),
  amount: 5,
  address: 'T1',
};
const getWithdraws = jest.spyOn(FundChapar, 'getWithdraws') as jest.SpyInstance;
const request = jest.fn();

/**
 * Submits one after the other. `steps.current()` is called anew in each round, so a second submit
 * uses the functions of the latest render and not those of the first.
 */
const confirmOrder = async (times = 1) => {
  const steps = renderHook(() =>
    useOrderSteps({ order, request, onSent: jest.fn(), onCanceled: jest.fn() }),
  );
  await steps.draw();
  for (let count = 0; count < times; count += 1) await steps.run(() => steps.current().submit());
  await steps.unmount();
  return steps.current();
};

// The store is shared by the tests, so it is set back each time. The user has to be the `username`
// of the stored withdrawals below.
beforeEach(() => {
  jest.resetAllMocks();
  store.dispatch(AccountSlice.setInitial());
  store.dispatch(PrefsSlice.setCurrentUser('me'));
});

test('a lost answer leaves a doubt, whatever another tab has seen in the meantime', async () => {
  // Empties the stored list while the request is running, as another tab could, and then gives an
  // answer that leaves the outcome open.
  request.mockImplementation(async () => {
    store.dispatch(AccountSlice.setUnfinishedWithdraws([]));
    return { success: false, mayBeDone: true };
  });
  // Two confirmations lead to one request: the second finds the doubt left by the first.
  expect((await confirmOrder(2)).isUnanswered).toBe(true);
  expect(request).toHaveBeenCalledTimes(1);
});

test.each([
  ['waits', { success: true, data: { dataList: [{ id: 7, statusId: 1, status: {} }] } }, true],
  ['has ended', { success: true, data: { dataList: [{ id: 7, statusId: 7, status: {} }] } }, false],
  ['is not to be found out about', { success: false }, true],
])('codes are asked for, if the withdrawal %s: %j', async (_, answer, isAsked) => {
  // A stored withdrawal holds the id of the currency, here 9, in place of the object.
  const { currency, ...target } = order;
  store.dispatch(
    AccountSlice.setUnfinishedWithdraws([
      { ...target, username: 'me', currencyId: 9, withdrawId: 7, since: 0 },
    ]),
  );
  getWithdraws.mockResolvedValue(answer);
  const { codes, isUnanswered } = await confirmOrder();
  // Withdrawal 7 with status 1 opens the codes, while status 7 leaves them closed and marks the
  // order as unanswered. A failed lookup is treated like a waiting withdrawal.
  expect(Boolean(codes?.open)).toBe(isAsked);
  expect(isUnanswered).toBe(!isAsked);
  expect(request).not.toHaveBeenCalled();
});
