import { useCallback, useMemo, useState, useSyncExternalStore } from 'react';
import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { SearchingFunctions } from '#/models/currencyLookup';
import { MMKVStorage, recentMMKVStorage } from '#/state/storages';
import { Logger } from '#/utils/logger';
import { useLatest } from '../ui/timing';

const readers = new Set<() => void>();

const subscribe = (reader: () => void) => {
  readers.add(reader);
  return () => {
    readers.delete(reader);
  };
};

/**
 * Saves a record and notifies its readers. These records are dispensable, so a full or broken
 * storage must not stop the caller.
 */
const store = (fileName: string, save: () => void) => {
  try {
    save();
  } catch (error) {
    Logger.log({ fileName, type: 'LOG', log: error });
    return;
  }
  for (const reader of [...readers]) reader();
};

const parseRecord = <T>(text: string | null): T | null => {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
};

/** One JSON record of the key-value store; a change re-renders all components that use it. */
export const useLocalStorage = <T>(key: string, initial: T) => {
  const text = useSyncExternalStore(subscribe, () => MMKVStorage.getString(key));
  const stored = useMemo(() => parseRecord<T>(text), [text]);
  const latestInitial = useLatest(initial);

  const setValue = useCallback(
    (next: T | ((current: T) => T)) =>
      store('useLocalStorage', () => {
        const current = () => parseRecord<T>(MMKVStorage.getString(key)) ?? latestInitial.current;
        const value = typeof next === 'function' ? (next as (from: T) => T)(current()) : next;
        MMKVStorage.setString(key, JSON.stringify(value));
      }),
    [key, latestInitial],
  );
  return [stored ?? initial, setValue] as const;
};

const RECENT_LIMIT = 3;

const parseIds = (key: string, text: string | undefined): number[] => {
  try {
    const ids: unknown = JSON.parse(text ?? '[]');
    if (Array.isArray(ids)) return ids;
    throw new Error('The stored text is no list');
  } catch (error) {
    Logger.log({
      fileName: 'useRecent',
      description: `Error For Storage key: ${key}`,
      log: error,
    });
    return [];
  }
};

const readIds = (key: string) => parseIds(key, recentMMKVStorage.getString(key));

const writeIds = (key: string, ids: number[]) =>
  store('useRecent', () => recentMMKVStorage.set(key, JSON.stringify(ids)));

const recentActions = (key: string) => ({
  addRecent: (id: number) => {
    const ids = readIds(key);
    if (!ids.includes(id)) writeIds(key, [id, ...ids.slice(0, RECENT_LIMIT - 1)]);
  },
  clearRecent: () => writeIds(key, []),
});

/** The last ids that were added under `key`, newest first. */
export const useRecent = (key: string) => {
  const text = useSyncExternalStore(subscribe, () => recentMMKVStorage.getString(key));
  const recentList = useMemo(() => parseIds(key, text), [key, text]);
  const actions = useMemo(() => recentActions(key), [key]);
  return { ...actions, recentList };
};

/** Reads the list once, on mount: rows must not move while the user taps one. */
const useRecentAtOpening = <Item>(key: string, find: (id: number) => Item | null) => {
  const [ids] = useState(() => readIds(key));
  const actions = useMemo(() => recentActions(key), [key]);
  /** Ids that are missing in the dictionary are left out. */
  const readRecent = (): Item[] => ids.flatMap((id) => find(id) ?? []);
  return { actions, readRecent };
};

export const useRecentSearch = () => {
  const { actions, readRecent } = useRecentAtOpening(
    LOCAL_STORAGE_KEYS.RECENT_SEARCH,
    SearchingFunctions.findPairById,
  );
  return { ...actions, readRecentSearchPair: readRecent };
};

export const useRecentMarkets = () => {
  const { actions, readRecent } = useRecentAtOpening(
    LOCAL_STORAGE_KEYS.RECENT_MARKETS,
    SearchingFunctions.findPairById,
  );
  return { ...actions, readRecentMarkets: readRecent };
};

export type RecentCurrenciesKind = 'default' | 'search' | 'deposit' | 'withdraw';

export const useRecentCurrencies = (kind: RecentCurrenciesKind = 'default') => {
  const { actions, readRecent } = useRecentAtOpening(
    LOCAL_STORAGE_KEYS.RECENT_CURRENCIES(kind),
    SearchingFunctions.findNullableCurrencyById,
  );
  return { ...actions, readRecentCurrencies: readRecent };
};

type StatementVersion = number | string;

const NO_STATEMENTS: Record<number, StatementVersion> = {};

/** For each market, the version of its risk statement that the user has accepted. */
export const usePairStatement = () => {
  const [data, setData] = useLocalStorage(LOCAL_STORAGE_KEYS.PAIR_STATEMENT, NO_STATEMENTS);
  return {
    data,
    readOne: (pairId: number): StatementVersion | undefined => data[pairId],
    writeOne: (pairId: number, value: StatementVersion) =>
      setData((current) => ({ ...current, [pairId]: value })),
    clear: () => setData(NO_STATEMENTS),
  };
};

const UNSEEN_NOTES = {
  portfolio: false,
  'terms-changes': false,
  'market-order': false,
  'browser-update': false,
  'card-deposit': false,
  'account-deposit': false,
  'bridge-deposit': false,
};

export type NoteType = keyof typeof UNSEEN_NOTES;

/** Whether a note that is shown only once has been seen on this device. */
export const useCheckNote = ({ type }: { type: NoteType }) => {
  const [notes, setNotes] = useLocalStorage(LOCAL_STORAGE_KEYS.CHECKED_NOTES, UNSEEN_NOTES);
  return {
    isSeen: Boolean(notes[type]),
    onCheckNote: () => setNotes((current) => ({ ...current, [type]: true })),
  };
};
