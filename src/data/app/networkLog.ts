import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { restartIfUserChanged } from '#/state/persistence';
import { AbstractKeyValueStorage, MMKVStorage } from '#/state/storages';
import { maskQueries, maskSecrets } from '#/utils/maskSecrets';

export interface NetworkLogEntry {
  method: string;
  url: string;
  /** Absent when no reply came. */
  status?: number;
  requestBody?: unknown;
  responseBody?: unknown;
}

export interface StoredLogEntry extends NetworkLogEntry {
  /** When it was written, in milliseconds. */
  timestamp: number;
}

const LIFETIME = 3_600_000;
/** In characters. Browsers share a small store out among all that the app keeps. */
const LONGEST_LOG = 500_000;

/** The newest entries that fit; the last one stays whatever its length. */
const fitting = (entries: StoredLogEntry[]): StoredLogEntry[] => {
  let room = LONGEST_LOG;
  const first = entries.findLastIndex((entry) => {
    room -= JSON.stringify(entry).length;
    return room < 0;
  });
  return entries.slice(Math.min(first + 1, entries.length - 1));
};

/** Calls come in flocks, above all when the app starts: they are masked and stored together. */
const WRITE_DELAY = 2000;

const masked = (entry: StoredLogEntry): StoredLogEntry => ({
  ...entry,
  url: maskQueries(entry.url),
  requestBody: maskSecrets(entry.requestBody),
  responseBody: maskSecrets(entry.responseBody),
});

/** The last hour of calls, oldest first. */
class NetworkLogRecord extends AbstractKeyValueStorage<NetworkLogEntry[]> {
  protected storageName = LOCAL_STORAGE_KEYS.NETWORK_LOGS;
  private waiting: StoredLogEntry[] = [];
  private timer?: ReturnType<typeof setTimeout>;

  write(entries: NetworkLogEntry[]) {
    const timestamp = Date.now();
    this.waiting.push(...entries.map((entry) => ({ ...entry, timestamp })));
    this.timer ??= setTimeout(() => this.store(), WRITE_DELAY);
  }

  private store() {
    if (restartIfUserChanged()) return;
    const added = this.waiting.map(masked);
    this.forgetWaiting();
    const young = this.stored().filter((entry) => Date.now() - entry.timestamp <= LIFETIME);
    MMKVStorage.setItem(this.storageName, fitting([...young, ...added]));
  }

  private forgetWaiting() {
    clearTimeout(this.timer);
    this.timer = undefined;
    this.waiting = [];
  }

  private stored(): StoredLogEntry[] {
    return MMKVStorage.getItem<StoredLogEntry[]>(this.storageName) ?? [];
  }

  /** For the start of the app: who has not called for an hour leaves no log. */
  dropOld() {
    if (this.stored().length > 0) this.store();
  }

  read(): StoredLogEntry[] {
    if (this.waiting.length > 0) this.store();
    return this.stored();
  }

  delete() {
    this.forgetWaiting();
    MMKVStorage.setItem(this.storageName, []);
  }
}

export const NetworkLogStorage = new NetworkLogRecord();

/** Market data, dictionaries and pages, which would drown the rest. */
const IGNORED = [
  '/publicapi',
  'pairs',
  'currencies',
  'posts',
  'country',
  'app-banners',
  'allowed_transfer_ids',
  'content',
];

export const NetworkLogger = {
  shouldIgnoreLog: (url: string): boolean => IGNORED.some((part) => url.includes(part)),

  saveNetworkLog(entry: NetworkLogEntry) {
    if (!NetworkLogger.shouldIgnoreLog(entry.url)) NetworkLogStorage.write([entry]);
  },
};
