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
   * Messages are for the person whose data was last loaded on this device, and for nobody else: not
   * for whoever holds it after they have signed out.
   */
  validateNotification: (data: PushMessage['data']): boolean => {
    if (!data?.title || (data.userId ?? null) !== UserSIdStorage.read()) return false;
    return !data.userId || Boolean(getState().Prefs.currentUser);
  },
};

/** May run without any screen, in a start of the script made only for it. */
export const showInBackground = async ({ data }: PushMessage): Promise<void> => {
  if (!data?.title || !FirebaseFunctions.validateNotification(data)) return;
  await push.display({
    title: data.title,
    body: data.body,
    channelId: CHANNEL,
    color: ACCENT_COLOR,
  });
};
