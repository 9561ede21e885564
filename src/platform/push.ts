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
  /**
   * Must be called first. Only browsers need the URL; phones get messages from their system's push
   * service.
   */
  connect(streamUrl: string): void;
  getToken(): Promise<string | null>;
  deleteToken(): Promise<void>;
  /** Subscribes to messages that arrive while the app is in the foreground. */
  onMessage(callback: (message: PushMessage) => void): () => void;
  /**
   * Sets the handler of messages that arrive in the background. Returns false if the device doesn't
   * pass them to the script.
   */
  setBackgroundHandler(callback: (message: PushMessage) => Promise<void> | void): boolean;
  requestPermission(): Promise<boolean>;
  createChannel(channel: PushChannel): Promise<void>;
  display(notification: PushNotification): Promise<void>;
  /** Sets the handler of presses on notifications. */
  setBackgroundEventHandler(callback: (event: { type: 'press' }) => Promise<void> | void): void;
};

const IMPORTANCE = {
  default: Notifications.AndroidImportance.DEFAULT,
  high: Notifications.AndroidImportance.HIGH,
};

/** In the foreground the app shows messages as snackbars instead of system notifications. */
Notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: false,
    shouldShowList: false,
    shouldPlaySound: false,
    shouldSetBadge: false,
  }),
});

/**
 * The data of a push message; undefined for local notifications. On iOS `content.data` is null if
 * the message's `body` is text, but `payload` is complete.
 */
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

  /** Background messages are shown by the system on iOS, and by `modules/host` on Android. */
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
