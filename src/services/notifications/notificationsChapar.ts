/*
 * Reads the notification categories and manages the device's push token, using the user's token
 * for each request. Registration has to come first, since deletion works on the id it returns.
 */
import { chapar } from '#/services/chapar/chapar';
import { DELETE_FIREBASE_EP, FIREBASE_EP, GET_NOTIFICATIONS_CATEGORIES } from './endpoints';
import type { PushTokenRegistration } from './types';

export const NotificationsChapar = {
  // Names no base URL, unlike the push-token calls, so `sendChapar` decides it.
  getNotificationsCategories: () =>
    chapar.sendChapar(GET_NOTIFICATIONS_CATEGORIES, { method: 'get', setToken: true }),

  /** The returned `id` is needed to delete the registration at sign-out. */
  setUserFirebaseToken: ({ token }: { token: string }) =>
    chapar.sendChapar<PushTokenRegistration>(FIREBASE_EP, {
      method: 'post',
      baseUrlType: 'API_MAIN_API_URL_V1',
      setToken: true,
      body: { token, platform: 'native_app' },
    }),

  deleteUserFirebaseToken: ({ id }: { id: number }) =>
    chapar.sendChapar(DELETE_FIREBASE_EP(id), {
      method: 'delete',
      baseUrlType: 'API_MAIN_API_URL_V1',
      setToken: true,
    }),
};
