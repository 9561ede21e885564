import { REDUCERS_NAMES } from '#/constants/keys';
import { restartApp } from '#/platform/appControl';
import { Logger } from '#/utils/logger';
import { PrefsSlice } from './prefs';
import type { RootState } from './rootReducer';
import { persistedMMKVStorage } from './storages';

const STORAGE_KEY = 'storage';
/** The market dictionary is long: a new preference must not write it out with the rest. */
const DICTIONARY_KEY = 'dictionary';
/**
 * The market dictionary changes every few seconds, and writing it takes long enough to be felt under
 * a finger. Losing the last prices costs nothing; what a first start has fetched is soon written.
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
    // Without its stored copy the app starts like a new install.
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

/** Addresses that money has gone to lay there in a former version; what is not known here would stay for ever. */
const forgetAddresses = () => {
  const stored = readStored(STORAGE_KEY);
  const { Account } = stored;
  if (!isRecord(Account) || !('unfinishedWithdraws' in Account)) return;
  const { unfinishedWithdraws: _, ...kept } = Account;
  write(STORAGE_KEY, JSON.stringify({ ...stored, Account: kept }));
};

/** Who is signed in on this device; a tab that has not heard of a change yet may hold somebody else. */
const storedUser = (): string | null => {
  const { Prefs } = readStored(STORAGE_KEY);
  return isRecord(Prefs) && 'currentUser' in Prefs ? (Prefs.currentUser as string | null) : null;
};

let knownUser = storedUser();
let isOver = false;

/**
 * Starts this tab anew when somebody has signed in, out or over in another one. True from then on: until
 * the new start comes, this run is still the last person's, and must keep nothing more of them.
 */
export const restartIfUserChanged = (): boolean => {
  if (!isOver && storedUser() !== knownUser) {
    isOver = true;
    restartApp();
  }
  return isOver;
};

/** Each stored field replaces the initial one whole; a field that is new since then starts afresh. */
export const restoreState = (initial: RootState): RootState => {
  forgetAddresses();
  const stored = { ...readStored(STORAGE_KEY), ...readStored(DICTIONARY_KEY) };
  const restored = PERSISTED_SLICES.map((name) => {
    const slice = stored[name];
    return [name, isRecord(slice) ? { ...initial[name], ...slice } : initial[name]];
  });
  return { ...initial, ...Object.fromEntries(restored) };
};

// State is never changed in place, so the text of a map or list holds as long as the object does:
// a new price does not write out a thousand pairs and currencies again.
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
 * Several tabs of a browser keep one copy, and each knows only its own changes: a tab that wrote all
 * that it remembers would undo those of the others, and so take a lock off or sign somebody out.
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

/** Writes the persisted slices as they change: preferences at once, market data now and then. */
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

  // Of the other tabs' changes this can't wait for the next start: a pin would be set over theirs.
  persistedMMKVStorage.onForeignChange(STORAGE_KEY, () => {
    if (restartIfUserChanged()) return;
    const { Prefs } = readStored(STORAGE_KEY);
    const isPinSet = isRecord(Prefs) && 'pinCode' in Prefs && Prefs.pinCode === true;
    if (isPinSet !== store.getState().Prefs.pinCode) store.dispatch(PrefsSlice.togglePinCode());
  });

  /** `flush` writes at once what still waits to be written. */
  return {
    flush: () => {
      writePromptly();
      writeDictionary();
    },
  };
};
