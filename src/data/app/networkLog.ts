import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { restartIfUserChanged } from '#/state/persistence';
import { AbstractKeyValueStorage, MMKVStorage } from '#/state/storages';
import { maskQueries, maskSecrets } from '#/utils/maskSecrets';

export interface NetworkLogEntry {
  method: string;
  url: string;
  /** Undefined if no response arrived. */
  status?: number;
  requestBody?: unknown;
  responseBody?: unknown;
}

export interface StoredLogEntry extends NetworkLogEntry {
  /** When the entry was logged, in milliseconds. */
  timestamp: number;
}

const LIFETIME = 3_600_000;
/** In characters. A browser's storage is small, and the app keeps other data there too. */
const LONGEST_LOG = 500_000;

/** The newest entries that fit into `LONGEST_LOG`. The last entry is kept even if it is longer. */
const fitting = (entries: StoredLogEntry[]): StoredLogEntry[] => {
  let room = LONGEST_LOG;
  const first = entries.findLastIndex((entry) => {
    room -= JSON.stringify(entry).length;
    return room < 0;
  });
  return entries.slice(Math.min(first + 1, entries.length - 1));
};

/** In milliseconds. Requests come in bursts, so their entries are masked and stored together. */
const WRITE_DELAY = 2000;

const masked = (entry: StoredLogEntry): StoredLogEntry => ({
  ...entry,
  url: maskQueries(entry.url),
  requestBody: maskSecrets(entry.requestBody),
  responseBody: maskSecrets(entry.responseBody),
});

/** The requests of the last hour, oldest first. */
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

  /**
   * Called at start-up: entries older than an hour would otherwise stay until the next request. They
   * are removed by the same write that stores the first requests.
   */
  dropOld() {
    if (MMKVStorage.contains(this.storageName)) this.write([]);
  }

  read(): StoredLogEntry[] {
    if (this.timer !== undefined) this.store();
    return this.stored();
  }

  delete() {
    this.forgetWaiting();
    MMKVStorage.setItem(this.storageName, []);
  }
}

export const NetworkLogStorage = new NetworkLogRecord();

/** Parts of URLs that are not logged: market data and texts would crowd out the other requests. */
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
