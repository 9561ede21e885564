import { REDUCERS_NAMES } from '#/constants/keys';
import { restartApp } from '#/platform/appControl';
import { Logger } from '#/utils/logger';
import { PrefsSlice } from './prefs';
import type { RootState } from './rootReducer';
import { persistedMMKVStorage } from './storages';

const STORAGE_KEY = 'storage';
/** A key of its own: a changed preference must not write the large market dictionary as well. */
const DICTIONARY_KEY = 'dictionary';
/**
 * Milliseconds between a change of the market dictionary and its writing. The dictionary changes
 * every few seconds, and each write delays touches noticeably. The first write comes sooner: a new
 * install has nothing stored yet.
 */
const FIRST_DICTIONARY_DELAY = 5000;
const DICTIONARY_DELAY = 30_000;

const { PREFS_REDUCER_NAME, DICTIONARY_REDUCER_NAME, ACCOUNT_REDUCER_NAME, CACHE_REDUCER_NAME } =
  REDUCERS_NAMES;

const PROMPT_SLICES = [PREFS_REDUCER_NAME, ACCOUNT_REDUCER_NAME, CACHE_REDUCER_NAME] as const;
const PERSISTED_SLICES = [...PROMPT_SLICES, DICTIONARY_REDUCER_NAME] as const;

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const readStored = (key: string): Partial<Record<string, unknown>> => {
  try {
    const stored = JSON.parse(persistedMMKVStorage.getString(key) || '{}');
    return isRecord(stored) ? stored : {};
  } catch {
    // An unreadable copy is ignored: the app starts like a new install.
    return {};
  }
};

const write = (key: string, text: string) => {
  try {
    persistedMMKVStorage.set(key, text);
  } catch (error) {
    Logger.log({ fileName: 'persistence', description: 'write', log: error });
  }
};

/**
 * Deletes the withdrawal addresses that an earlier version stored. Other writes would keep them,
 * like any stored field that this version doesn't know.
 */
const forgetAddresses = () => {
  const stored = readStored(STORAGE_KEY);
  const { Account } = stored;
  if (!isRecord(Account) || !('unfinishedWithdraws' in Account)) return;
  const { unfinishedWithdraws: _, ...kept } = Account;
  write(STORAGE_KEY, JSON.stringify({ ...stored, Account: kept }));
};

/** The stored name of the current user, which another browser tab may have changed meanwhile. */
const storedUser = (): string | null => {
  const { Prefs } = readStored(STORAGE_KEY);
  return isRecord(Prefs) && 'currentUser' in Prefs ? (Prefs.currentUser as string | null) : null;
};

let knownUser = storedUser();
let isOver = false;

/**
 * Restarts this tab if another one has signed in, signed out or changed account. Returns true from
 * then on: until the restart, nothing more of the former user may be stored.
 */
export const restartIfUserChanged = (): boolean => {
  if (!isOver && storedUser() !== knownUser) {
    isOver = true;
    restartApp();
  }
  return isOver;
};

/**
 * Restores each stored field as a whole, without merging it into the initial value. Fields that are
 * not stored keep their initial value.
 */
export const restoreState = (initial: RootState): RootState => {
  forgetAddresses();
  const stored = { ...readStored(STORAGE_KEY), ...readStored(DICTIONARY_KEY) };
  const restored = PERSISTED_SLICES.map((name) => {
    const slice = stored[name];
    return [name, isRecord(slice) ? { ...initial[name], ...slice } : initial[name]];
  });
  return { ...initial, ...Object.fromEntries(restored) };
};

// State is immutable, so the JSON text of each object is cached: a new price doesn't serialise a
// thousand pairs and currencies again.
const texts = new WeakMap<object, string>();
const textOf = (value: unknown): string => {
  if (typeof value !== 'object' || value === null) return JSON.stringify(value);
  const known = texts.get(value);
  if (known !== undefined) return known;
  const text = JSON.stringify(value);
  texts.set(value, text);
  return text;
};

const recordText = (fields: [string, unknown][], write: (value: unknown) => string): string =>
  `{${fields
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${JSON.stringify(name)}:${write(value)}`)
    .join(',')}}`;

interface PersistedStore {
  getState: () => RootState;
  subscribe: (listener: () => void) => () => void;
  dispatch: (action: { type: string }) => unknown;
}

/**
 * Browser tabs share one stored copy, so each tab writes only the fields that it has changed.
 * Writing its whole state would undo other tabs' changes, such as a new pin or a sign-in.
 */
const withOwnChanges = <Slice extends object>(
  now: Slice,
  before: Slice,
  stored: unknown,
): Slice => {
  const changes = Object.entries(now).filter(
    ([name, value]) => value !== before[name as keyof Slice],
  );
  return { ...now, ...(isRecord(stored) && stored), ...Object.fromEntries(changes) };
};

/** Writes the persisted slices when they change, the market dictionary with a delay. */
export const startPersisting = (store: PersistedStore) => {
  let written = store.getState();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let delay = FIRST_DICTIONARY_DELAY;

  const writePromptly = () => {
    const state = store.getState();
    if (PROMPT_SLICES.every((name) => state[name] === written[name])) return;
    if (restartIfUserChanged()) return;
    const stored = readStored(STORAGE_KEY);
    const slices = PROMPT_SLICES.map((name) => [
      name,
      withOwnChanges(state[name], written[name], stored[name]),
    ]);
    written = { ...state, Dictionary: written.Dictionary };
    write(STORAGE_KEY, JSON.stringify(Object.fromEntries(slices)));
    knownUser = storedUser();
  };
  const writeDictionary = () => {
    clearTimeout(timer);
    timer = undefined;
    delay = DICTIONARY_DELAY;
    const { Dictionary } = store.getState();
    if (Dictionary === written.Dictionary) return;
    written = { ...written, Dictionary };
    write(
      DICTIONARY_KEY,
      recordText([[DICTIONARY_REDUCER_NAME, Dictionary]], (slice) =>
        recordText(Object.entries(slice as object), textOf),
      ),
    );
  };

  store.subscribe(() => {
    writePromptly();
    if (store.getState().Dictionary !== written.Dictionary) {
      timer ??= setTimeout(writeDictionary, delay);
    }
  });

  // Other tabs' preferences are only read at the next start, except for the pin switch: otherwise
  // this tab would offer to set a new pin over the stored one.
  persistedMMKVStorage.onForeignChange(STORAGE_KEY, () => {
    if (restartIfUserChanged()) return;
    const { Prefs } = readStored(STORAGE_KEY);
    const isPinSet = isRecord(Prefs) && 'pinCode' in Prefs && Prefs.pinCode === true;
    if (isPinSet !== store.getState().Prefs.pinCode) store.dispatch(PrefsSlice.togglePinCode());
  });

  /** `flush` writes all pending changes at once. */
  return {
    flush: () => {
      writePromptly();
      writeDictionary();
    },
  };
};
