import { useEffect } from 'react';
import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { persistedMMKVStorage } from '#/state/storages';
import { useInvalidateFund } from '../requests/invalidate';
import { useLatest } from '../ui/timing';

/**
 * Money was asked to leave, and nobody here knows that this has come to its end. It outlives a restart,
 * signing out and a change of account: the money may have gone all the same.
 */
export type UnfinishedWithdraw = {
  /** A random number. */
  id: number;
  /** Whose withdrawal of what it is, as a digest: no address lies on the device. */
  what: string;
  /** The exchange's number of it, once it waits for its codes. */
  withdrawId?: number;
};

const KEY = LOCAL_STORAGE_KEYS.UNFINISHED_WITHDRAWS;

/** What a full store didn't take, by its number; null where one has ended. */
const unwritten = new Map<number, UnfinishedWithdraw | null>();

const readStored = (): UnfinishedWithdraw[] => {
  try {
    return JSON.parse(persistedMMKVStorage.getString(KEY) ?? '[]');
  } catch {
    return [];
  }
};

/** Read anew each time: the tabs of a browser share them. */
const readAll = () => [
  ...readStored().filter(({ id }) => !unwritten.has(id)),
  ...[...unwritten.values()].filter((one) => one !== null),
];

export const findUnfinished = (what: string) => readAll().filter((one) => one.what === what);

export const endUnfinished = (
  isOver: (one: UnfinishedWithdraw) => boolean,
  successor?: UnfinishedWithdraw,
) => {
  for (const one of readAll()) if (isOver(one)) unwritten.set(one.id, null);
  if (successor) unwritten.set(successor.id, successor);
  if (unwritten.size === 0) return;
  try {
    persistedMMKVStorage.set(KEY, JSON.stringify(readAll()));
    unwritten.clear();
  } catch {
    // Known here as long as the page lives.
  }
};

/**
 * Each sending and each answer makes a new one in place of the last: whoever has looked at the history
 * before, perhaps in another tab, has looked too early.
 */
export const keepUnfinished = (last: Omit<UnfinishedWithdraw, 'id'> & { id?: number }) => {
  const one = { ...last, id: Math.random() };
  endUnfinished(({ id }) => id === last.id, one);
  return one;
};

/** What another tab has sent or cancelled changes the balance here too. */
export const useBalanceOfAllTabs = (currencyId: number) => {
  const { invalidateKey } = useInvalidateFund();
  const refresh = useLatest(() => invalidateKey(currencyId));
  useEffect(() => persistedMMKVStorage.onForeignChange(KEY, () => refresh.current()), [refresh]);
};
