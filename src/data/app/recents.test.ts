/*
 * Exercises the hooks for device records through rendered components and real storages, which are
 * emptied before each test. Values are changed inside `run` and read again through `current`, so a
 * test passes only if the change has also reached the readers.
 */
import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { DictionarySlice } from '#/state/dictionary';
import { MMKVStorage, recentMMKVStorage } from '#/state/storages';
import { store } from '#/state/store';
import { currencyRecord } from '#/testing/dictionary';
import { renderHook } from '#/testing/renderHook';
import {
  useCheckNote,
  useLocalStorage,
  usePairStatement,
  useRecent,
  useRecentCurrencies,
} from './recents';

beforeEach(() => {
  recentMMKVStorage.clearAll();
  MMKVStorage.clearAll();
  jest.spyOn(console, 'log').mockImplementation(() => {});
});

test('recent ids: newest first, three at most, a known one stays in its place', async () => {
  // Two hooks share one key: ids are added through the first and read through the second, which
  // shows that readers are notified.
  const owner = renderHook(() => [useRecent('a'), useRecent('a')] as const);
  await owner.draw();
  const listAfter = async (id: number) => {
    await owner.run(() => owner.current()[0].addRecent(id));
    return owner.current()[1].recentList;
  };

  await listAfter(11);
  await listAfter(5);
  expect(await listAfter(7)).toEqual([7, 5, 11]);
  // The new id goes in front of the first two of [7, 5, 11], so 11 drops out.
  expect(await listAfter(3)).toEqual([3, 7, 5]);
  expect(await listAfter(5)).toEqual([3, 7, 5]);

  // This bypasses the hook. The next addition finds unreadable text, takes it as an empty list and
  // overwrites it.
  recentMMKVStorage.set('a', '{"broken"');
  expect(await listAfter(9)).toEqual([9]);
  await owner.unmount();
});

test('recent currencies are of one picker, and those the exchange has dropped are left out', async () => {
  store.dispatch(DictionarySlice.setCurrencies({ 9: currencyRecord({ currencyId: 9 }) }));
  // Stored before the first draw, because the list is read only once, on mount.
  recentMMKVStorage.set(LOCAL_STORAGE_KEYS.RECENT_CURRENCIES('deposit'), '[404,9]');

  const owner = renderHook(() => ({
    deposit: useRecentCurrencies('deposit').readRecentCurrencies(),
    withdraw: useRecentCurrencies('withdraw').readRecentCurrencies(),
  }));
  await owner.draw();
  expect(owner.current().deposit.map(({ currencyId }) => currencyId)).toEqual([9]);
  expect(owner.current().withdraw).toEqual([]);
  await owner.unmount();
});

test('a record on the device is changed entry by entry, for all who show it', async () => {
  const owner = renderHook(() => ({
    card: useCheckNote({ type: 'card-deposit' }),
    account: useCheckNote({ type: 'account-deposit' }),
    statements: usePairStatement(),
    count: useLocalStorage('count', 1),
  }));
  await owner.draw();
  await owner.run(() => {
    const { card, statements, count } = owner.current();
    card.onCheckNote();
    statements.writeOne(11, 2);
    statements.writeOne(5, '3');
    // Each updater reads the storage and not the rendered value, so two calls in one go lead from
    // 1 over 2 to 3.
    count[1]((current) => current + 1);
    count[1]((current) => current + 1);
  });

  const { card, account, statements, count } = owner.current();
  expect([card.isSeen, account.isSeen]).toEqual([true, false]);
  expect([statements.readOne(11), statements.readOne(5), statements.readOne(7)]).toEqual([
    2,
    '3',
    undefined,
  ]);
  expect(count[0]).toBe(3);

  await owner.run(() =>
    count[1](() => {
      // The error arises while the value is computed, before anything is saved. It is caught and
      // logged, so the caller goes on and the count stays 3.
      throw new Error('No');
    }),
  );
  expect(owner.current().count[0]).toBe(3);
  await owner.unmount();
});
