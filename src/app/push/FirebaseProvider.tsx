import { useEffect } from 'react';
import { useSetFirebaseToken } from '#/data/person/pushToken';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { type PushMessage, push } from '#/platform/push';
import { AppSelectors } from '#/state/app';
import { useAppSelector } from '#/state/hooks';
import { AppUtils } from '#/utils/appUtils';
import type { ToastVariant } from '#/utils/toastHost';
import { createDoor } from '../navigation/openApp';
import { FirebaseFunctions } from './firebaseFunctions';

type Register = ReturnType<typeof useSetFirebaseToken>['mutateAsync'];

const setUpPush = async (isLoggedIn: boolean, register: Register): Promise<void> => {
  if (!isLoggedIn) return FirebaseFunctions.deleteFirebaseToken();
  if (!(await FirebaseFunctions.requestUserPermission())) return;
  FirebaseFunctions.createDefaultNotificationChannel().catch(() => undefined);
  const token = await FirebaseFunctions.getFirebaseToken();
  if (token) await register({ token });
};

/**
 * Makes each set-up wait for the last one: deleting the token after a sign-out must not delete the
 * token of the next user.
 */
let lastSetUp: Promise<void> = Promise.resolve();

/**
 * Registers the device for the user's push messages, and shows those that arrive in the foreground.
 */
export const FirebaseProvider = () => {
  const isLoggedIn = useIsLoggedIn();
  const isStarting = useAppSelector(AppSelectors.coreLoadingSelectors);
  const { mutateAsync: register } = useSetFirebaseToken();

  useEffect(() => {
    if (isStarting) return;
    // After a failure, the next start or sign-in tries again.
    lastSetUp = lastSetUp.then(() => setUpPush(isLoggedIn, register)).catch(() => undefined);
  }, [isLoggedIn, isStarting, register]);

  useEffect(() => {
    const door = createDoor();
    const show = ({ data }: PushMessage) => {
      // Checked again, because the user may have signed out on the lock screen in the meantime.
      if (!FirebaseFunctions.validateNotification(data)) return;
      AppUtils.showSnackbar({
        message: data?.title,
        description: data?.body,
        variant: (data?.variant as ToastVariant | undefined) ?? 'info',
        isUnprompted: true,
      });
    };
    const stops = [
      door.watch(),
      push.onMessage((message) => {
        // A message for another user must not replace one that is waiting.
        if (FirebaseFunctions.validateNotification(message.data)) door.enter(() => show(message));
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, []);
  return null;
};
