import { focusManager, onlineManager } from '@tanstack/react-query';
import { Centrifuge, type Subscription, type SubscriptionOptions } from 'centrifuge';

export interface ConnectionStatus {
  connecting: boolean;
  connected: boolean;
  /** The connection is down, so the data of its channels may be out of date. */
  disconnected: boolean;
  error: boolean;
}

export interface ChannelReader {
  onPublication: (payload: unknown) => void;
  /** Earlier data may be out of date: the channel has closed, or missed publications are lost. */
  onEnd: () => void;
}

type Watcher = (status: ConnectionStatus) => void;

interface Channel {
  readers: Set<ChannelReader>;
  subscription: Subscription;
}

const COMMAND_TIMEOUT = 15_000;
/** In milliseconds: the longest wait between two attempts of the client to reconnect. */
const LONGEST_CLIENT_PAUSE = 5_000;
const LONGEST_PAUSE = 30_000;

export const IDLE: ConnectionStatus = {
  connecting: false,
  connected: false,
  disconnected: false,
  error: false,
};

type LineEvent = 'online' | 'offline';

/**
 * Replaces the browser's `online` and `offline` events, which phones lack: without them a
 * connection that breaks silently would look like a quiet market.
 */
const makeLineEvents = () => {
  const stops = new Map<() => void, () => void>();
  return {
    addEventListener(event: LineEvent, listener: () => void) {
      const stop = onlineManager.subscribe((isOnline) => {
        if (isOnline === (event === 'online')) listener();
      });
      stops.set(listener, stop);
    },
    removeEventListener(_event: LineEvent, listener: () => void) {
      stops.get(listener)?.();
      stops.delete(listener);
    },
  };
};

const endAll = (readers: Set<ChannelReader>) => {
  for (const reader of readers) reader.onEnd();
};

const pauseAfter = (failures: number) => Math.min(LONGEST_PAUSE, 1000 * 2 ** Math.min(failures, 5));

/**
 * One websocket to the server, shared by the whole app. It is open while it has watchers and the app
 * is in the foreground. Each channel stays subscribed while it has readers.
 */
const makeConnection = (url: string) => {
  const client = new Centrifuge(url, {
    timeout: COMMAND_TIMEOUT,
    maxReconnectDelay: LONGEST_CLIENT_PAUSE,
    networkEventTarget: makeLineEvents() as unknown as EventTarget,
  });
  const watchers = new Set<Watcher>();
  const channels = new Map<string, Channel>();
  let status = IDLE;
  let failures = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let isResting = false;

  const change = (changes: Partial<ConnectionStatus>) => {
    status = { ...status, ...changes };
    for (const watcher of watchers) watcher(status);
  };

  client.on('connecting', () => change({ connecting: true, connected: false, error: false }));
  client.on('connected', () => {
    failures = 0;
    change({ ...IDLE, connected: true });
  });
  client.on('error', () => change({ connected: false, disconnected: true, error: true }));
  // The client reconnects by itself after a network failure. This event means that the server has
  // refused the client, or that the app has disconnected it.
  client.on('disconnected', () => {
    clearTimeout(retry);
    if (!watchers.size || isResting) {
      status = IDLE;
      return;
    }
    failures += 1;
    retry = setTimeout(() => client.connect(), pauseAfter(failures));
    change({ ...IDLE, disconnected: true, error: true });
  });

  // The app needs no market data in the background; missed publications are recovered on return.
  focusManager.subscribe((isFocused) => {
    const wasResting = isResting;
    isResting = !isFocused;
    if (isResting) client.disconnect();
    if (!wasResting || isResting) return;
    // The data on the screen is from before the break, and the new connection may take long.
    for (const { readers } of channels.values()) endAll(readers);
    if (watchers.size) client.connect();
  });

  const openChannel = (name: string, options: Partial<SubscriptionOptions>): Channel => {
    const readers = new Set<ChannelReader>();
    const subscription = client.newSubscription(name, options);
    const channel = { readers, subscription };
    channels.set(name, channel);
    subscription.on('publication', ({ data }) => {
      for (const reader of readers) reader.onPublication(data);
    });
    // After a long break or a restart, the server can't recover missed publications.
    subscription.on('subscribed', ({ recovered }) => {
      if (!recovered) endAll(readers);
    });
    // Emitted when the last reader has left, and when the server has ended the subscription.
    subscription.on('unsubscribed', () => {
      if (channels.get(name) === channel) channels.delete(name);
      client.removeSubscription(subscription);
      endAll(readers);
    });
    subscription.subscribe();
    return channel;
  };

  return {
    client,
    getStatus: () => status,

    /**
     * Opens the connection for one more watcher and returns the function that removes the watcher.
     */
    use(watcher: Watcher) {
      watchers.add(watcher);
      if (!isResting) client.connect();
      return ({ keepOpen = false } = {}) => {
        watchers.delete(watcher);
        if (watchers.size) return;
        clearTimeout(retry);
        if (!keepOpen) client.disconnect();
      };
    },

    /** The first reader's options, such as the token, apply until the last reader has left. */
    read(name: string, options: Partial<SubscriptionOptions>, reader: ChannelReader) {
      const { readers, subscription } = channels.get(name) ?? openChannel(name, options);
      readers.add(reader);
      return () => {
        readers.delete(reader);
        if (!readers.size) subscription.unsubscribe();
      };
    },
  };
};

const connections = new Map<string, ReturnType<typeof makeConnection>>();

export const connectionTo = (url: string) => {
  const connection = connections.get(url) ?? makeConnection(url);
  connections.set(url, connection);
  return connection;
};
