import * as Notifications from 'expo-notifications';
import { AppState, Platform } from 'react-native';
import { host } from './host';

export type PushMessage = { data?: Record<string, string> };

export type PushChannel = {
  id: string;
  name: string;
  description?: string;
  sound?: string;
  importance?: 'default' | 'high';
};

export type PushNotification = {
  title: string;
  body?: string;
  channelId?: string;
  color?: string;
};

export type PushService = {
  /** Comes first. Only browsers need an address: phones are reached by their system's own service. */
  connect(streamUrl: string): void;
  getToken(): Promise<string | null>;
  deleteToken(): Promise<void>;
  /** Messages that arrive while the app is in front. */
  onMessage(callback: (message: PushMessage) => void): () => void;
  /** Messages that arrive otherwise; false where the device cannot hand them to the app. */
  setBackgroundHandler(callback: (message: PushMessage) => Promise<void> | void): boolean;
  requestPermission(): Promise<boolean>;
  createChannel(channel: PushChannel): Promise<void>;
  display(notification: PushNotification): Promise<void>;
  /** Presses on shown notifications. */
  setBackgroundEventHandler(callback: (event: { type: 'press' }) => Promise<void> | void): void;
};

const IMPORTANCE = {
  default: Notifications.AndroidImportance.DEFAULT,
  high: Notifications.AndroidImportance.HIGH,
};

/** In front the app shows messages in its own way. */
Notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: false,
    shouldShowList: false,
    shouldPlaySound: false,
    shouldSetBadge: false,
  }),
});

/** What was sent, if the notification was. On iPhones its content has lost a part of that. */
const pushedData = ({ request: { trigger, content } }: Notifications.Notification) => {
  if (!trigger || !('type' in trigger) || trigger.type !== 'push') return undefined;
  const sent = ('payload' in trigger && trigger.payload) || content.data;
  return sent as PushMessage['data'];
};

export const push: PushService = {
  connect: () => {},

  getToken: async () => (await Notifications.getDevicePushTokenAsync()).data ?? null,

  deleteToken: () => Notifications.unregisterForNotificationsAsync(),

  onMessage: (callback) => {
    const subscription = host
      ? host.addListener('onPushMessage', (data) => callback({ data }))
      : Notifications.addNotificationReceivedListener((notification) => {
          const data = pushedData(notification);
          if (data && AppState.currentState === 'active') callback({ data });
        });
    return () => subscription.remove();
  },

  /** Android's native side shows them itself, and iPhones their system. */
  setBackgroundHandler: () => false,

  requestPermission: async () => (await Notifications.requestPermissionsAsync()).granted,

  createChannel: async ({ id, name, description, sound, importance = 'default' }) => {
    if (Platform.OS !== 'android') return;
    await Notifications.setNotificationChannelAsync(id, {
      name,
      description,
      sound,
      importance: IMPORTANCE[importance],
    });
  },

  display: async ({ title, body, channelId, color }) => {
    await Notifications.scheduleNotificationAsync({
      content: { title, body, color },
      trigger: channelId ? { channelId } : null,
    });
  },

  setBackgroundEventHandler: (callback) => {
    Notifications.addNotificationResponseReceivedListener(() => {
      void callback({ type: 'press' });
    });
  },
};
