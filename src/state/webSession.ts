import { useEffect, useState, useSyncExternalStore } from 'react';
import { MMKVStorage } from './storages';

/** By it the pages of the web app know who is signed in. */
export const TOKEN_COOKIE = 'token';

/** A phone's web views keep that cookie in a store of their own, past the app's end. Nobody is named here. */
const KEY = 'WEB_SESSION_OWNER';
const HERE = 'here';
const LEFT = 'left';

const watchers = new Set<() => void>();
const watch = (watcher: () => void) => {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
};
const tell = () => {
  for (const watcher of [...watchers]) watcher();
};

export const WebSession = {
  begin: () => {
    MMKVStorage.setString(KEY, HERE);
    tell();
  },

  /** The person leaves; the cookie is still to be taken away. */
  leave: () => {
    if (MMKVStorage.contains(KEY)) MMKVStorage.setString(KEY, LEFT);
    tell();
  },
  isLeft: () => MMKVStorage.getString(KEY) === LEFT,
  /** That cookie is gone; another one may be the next person's by now. */
  forget: () => {
    if (WebSession.isLeft()) MMKVStorage.remove(KEY);
    tell();
  },
};

export const useIsWebSessionLeft = (): boolean => useSyncExternalStore(watch, WebSession.isLeft);

/** In milliseconds. Then pages open all the same: it may never be known that the cookie is gone. */
const PATIENCE = 10_000;

/** Whether pages may open: as long as the last person's cookie is there, they take everybody for them. */
export const useIsWebSessionFree = (): boolean => {
  const isLeft = useIsWebSessionLeft();
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    if (!isLeft) return;
    const timer = setTimeout(() => setHasWaited(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [isLeft]);
  return !isLeft || hasWaited;
};
