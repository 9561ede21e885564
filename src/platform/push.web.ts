/*
 * Turns server-sent events into push messages, through module-level state that the methods share.
 * `connect` only stores the address; the stream opens with the first `onMessage` or
 * `setBackgroundHandler` call that finds one, so `connect` has to come before them. Each event
 * then goes either to the listeners or to the background handler, depending on whether the page is
 * hidden.
 */
import { createKeyValueStore } from './keyValueStore';
import type { PushMessage, PushService } from './push';

export type { PushChannel, PushMessage, PushNotification, PushService } from './push';

const TOKEN_KEY = 'PUSH_TOKEN';
const storage = createKeyValueStore();

const listeners = new Set<(message: PushMessage) => void>();
let backgroundHandler: ((message: PushMessage) => Promise<void> | void) | undefined;
let pressHandler: ((event: { type: 'press' }) => Promise<void> | void) | undefined;
let address = '';
let stream: EventSource | undefined;

const receive = ({ data }: MessageEvent<string>): void => {
  const message: PushMessage = JSON.parse(data);
  // A hidden page passes the message to the background handler alone; without one, the message is
  // dropped.
  if (document.hidden) void backgroundHandler?.(message);
  else for (const listener of listeners) listener(message);
};

const listen = (): void => {
  // One stream serves all subscribers. Once it exists, a new address from `connect` no longer
  // changes it.
  if (stream || !address || typeof EventSource === 'undefined') return;
  stream = new EventSource(address);
  stream.onmessage = receive;
};

const canNotify = (): boolean =>
  typeof Notification !== 'undefined' && Notification.permission === 'granted';

/**
 * Browsers get no messages from the push service of a real exchange. The sandbox sends its messages
 * as a stream of server-sent events.
 */
export const push: PushService = {
  connect: (streamUrl) => {
    address = streamUrl;
  },

  getToken: async () => {
    if (!address) return null;
    // The stored token is reused across page loads, until `deleteToken` removes it and the next
    // call makes another.
    const token = storage.getString(TOKEN_KEY) ?? `browser-${Math.random().toString(36).slice(2)}`;
    storage.set(TOKEN_KEY, token);
    return token;
  },

  deleteToken: async () => storage.remove(TOKEN_KEY),

  onMessage: (callback) => {
    listeners.add(callback);
    listen();
    return () => {
      // The stream stays open even when the last listener has left: the background handler uses it
      // too.
      listeners.delete(callback);
    };
  },

  setBackgroundHandler: (callback) => {
    backgroundHandler = callback;
    listen();
    return Boolean(address);
  },

  requestPermission: async () =>
    typeof Notification !== 'undefined' && (await Notification.requestPermission()) === 'granted',

  /** Browsers have no notification channels. */
  createChannel: async () => undefined,

  display: async ({ title, body }) => {
    if (!canNotify()) throw new Error('The browser may not show notifications for this page');
    const notification = new Notification(title, { body });
    notification.onclick = () => {
      window.focus();
      void pressHandler?.({ type: 'press' });
    };
  },

  setBackgroundEventHandler: (callback) => {
    pressHandler = callback;
  },
};
