import { useEffect } from 'react';
import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { persistedMMKVStorage } from '#/state/storages';
import { createUnfinishedRecords } from '#/state/unfinishedRecords';
import { refetchMoney } from '../requests/invalidate';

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

const records = createUnfinishedRecords<UnfinishedWithdraw>(KEY);

export const endUnfinished = records.end;

export const findUnfinished = (what: string) =>
  records.readAll().filter((one) => one.what === what);

/**
 * Saves the record under a new `id`. The history page ends only the ids that it was opened with, so
 * a page opened earlier, perhaps in another tab, can't end this record: its list may be too old.
 */
export const keepUnfinished = (last: Omit<UnfinishedWithdraw, 'id'> & { id?: number }) => {
  const one = { ...last, id: Math.random() };
  endUnfinished(({ id }) => id === last.id, one);
  return one;
};

/** Refetches the balances when another browser tab has sent or cancelled a withdrawal. */
export const useRefetchAfterForeignWithdraw = () =>
  useEffect(() => persistedMMKVStorage.onForeignChange(KEY, () => void refetchMoney()), []);
