import { MMKVStorage } from './storages';

/** By it the pages of the web app know who is signed in. */
export const TOKEN_COOKIE = 'token';

/** A phone's web views keep that cookie in a store of their own, past the app's end. Nobody is named here. */
const KEY = 'WEB_SESSION_OWNER';
const HERE = 'here';
const LEFT = 'left';

export const WebSession = {
  begin: () => MMKVStorage.setString(KEY, HERE),

  /** The person leaves; the cookie is still to be taken away. */
  leave: () => {
    if (MMKVStorage.contains(KEY)) MMKVStorage.setString(KEY, LEFT);
  },
  isLeft: () => MMKVStorage.getString(KEY) === LEFT,
  forget: () => MMKVStorage.remove(KEY),
};
