import { type PushMessage, push } from '#/platform/push';
import { getState } from '#/state/access';
import { UserSIdStorage } from '#/state/userRecords';

const CHANNEL = 'default';
const ACCENT_COLOR = '#fba740';

export const FirebaseFunctions = {
  createDefaultNotificationChannel: () =>
    push.createChannel({
      id: CHANNEL,
      name: 'Default Channel',
      description: 'The default channel for notifications',
      sound: 'default',
      importance: 'high',
    }),
  getFirebaseToken: () => push.getToken(),
  deleteFirebaseToken: () => push.deleteToken(),
  requestUserPermission: () => push.requestPermission(),

  /**
   * Whether to show a push message: it needs a title and the `userId` of the signed-in user. Before
   * the first sign-in, messages without a `userId` are shown.
   */
  validateNotification: (data: PushMessage['data']): boolean => {
    if (!data?.title || (data.userId ?? null) !== UserSIdStorage.read()) return false;
    return !data.userId || Boolean(getState().Prefs.currentUser);
  },
};

/**
 * Shows a message that arrives while the browser's page is hidden. On phones native code does that.
 */
export const showInBackground = async ({ data }: PushMessage): Promise<void> => {
  if (!data?.title || !FirebaseFunctions.validateNotification(data)) return;
  await push.display({
    title: data.title,
    body: data.body,
    channelId: CHANNEL,
    color: ACCENT_COLOR,
  });
};
