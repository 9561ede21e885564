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

/** Taking the device's token back must not hit the one that the next person has just got. */
let lastSetUp: Promise<void> = Promise.resolve();

/** Keeps the device registered for the user's messages and shows those that come meanwhile. */
export const FirebaseProvider = () => {
  const isLoggedIn = useIsLoggedIn();
  const isStarting = useAppSelector(AppSelectors.coreLoadingSelectors);
  const { mutateAsync: register } = useSetFirebaseToken();

  useEffect(() => {
    if (isStarting) return;
    // The next start or sign-in tries again.
    lastSetUp = lastSetUp.then(() => setUpPush(isLoggedIn, register)).catch(() => undefined);
  }, [isLoggedIn, isStarting, register]);

  useEffect(() => {
    const door = createDoor();
    const show = ({ data }: PushMessage) => {
      // Whoever has forgotten the lock's code may have signed out by now.
      if (!FirebaseFunctions.validateNotification(data)) return;
      AppUtils.showSnackbar({
        message: data?.title,
        description: data?.body,
        variant: (data?.variant as ToastVariant | undefined) ?? 'info',
      });
    };
    const stops = [
      door.watch(),
      push.onMessage((message) => {
        // A message for somebody else must not take the place of one that waits.
        if (FirebaseFunctions.validateNotification(message.data)) door.enter(() => show(message));
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, []);
  return null;
};
