import { useEffect } from 'react';
import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { persistedMMKVStorage } from '#/state/storages';
import { useInvalidateFund } from '../requests/invalidate';
import { useLatest } from '../ui/timing';

/**
 * A requested withdrawal whose outcome is unknown: the same one is not sent again until this record
 * ends. It is kept after a restart, a sign-out or a change of account, because the money may have
 * left all the same.
 */
export type UnfinishedWithdraw = {
  /** A random number, new each time `keepUnfinished` saves the record. */
  id: number;
  /**
   * A digest of the user and the withdrawal's details, so that no address is stored on the device.
   */
  what: string;
  /** The server's id of the withdrawal, set while it waits for its verification codes. */
  withdrawId?: number;
};

const KEY = LOCAL_STORAGE_KEYS.UNFINISHED_WITHDRAWS;

/** Changes that a full storage has refused, by `id`; null marks a record that has ended. */
const unwritten = new Map<number, UnfinishedWithdraw | null>();

const readStored = (): UnfinishedWithdraw[] => {
  try {
    return JSON.parse(persistedMMKVStorage.getString(KEY) ?? '[]');
  } catch {
    return [];
  }
};

/** Reads the storage each time, because browser tabs share it. */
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
    // `unwritten` keeps the changes as long as the page lives.
  }
};

/**
 * Saves the record under a new `id`. The history page ends only the ids that it was opened with, so
 * a page opened earlier, perhaps in another tab, can't end this record: its list may be too old.
 */
export const keepUnfinished = (last: Omit<UnfinishedWithdraw, 'id'> & { id?: number }) => {
  const one = { ...last, id: Math.random() };
  endUnfinished(({ id }) => id === last.id, one);
  return one;
};

/** Refetches the balance when another browser tab has sent or cancelled a withdrawal. */
export const useRefetchAfterForeignWithdraw = (currencyId: number) => {
  const { invalidateKey } = useInvalidateFund();
  const refresh = useLatest(() => invalidateKey(currencyId));
  useEffect(() => persistedMMKVStorage.onForeignChange(KEY, () => refresh.current()), [refresh]);
};
