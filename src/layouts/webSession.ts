import { getState } from '#/state/access';
import { MMKVStorage } from '#/state/storages';

export const TOKEN_COOKIE = 'token';

/** Whose sign-in cookie the web view's own store holds; it outlives the screens and the app's run. */
const OWNER_KEY = 'WEB_SESSION_OWNER';

export const markWebSession = () =>
  MMKVStorage.setString(OWNER_KEY, getState().Prefs.currentUser ?? '');

export const webSessionOwner = () => MMKVStorage.getString(OWNER_KEY);

export const forgetWebSession = () => MMKVStorage.remove(OWNER_KEY);
