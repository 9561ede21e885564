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

/** In milliseconds. On a bad line the cookie stays for long, and pages open apart from it. */
const PATIENCE = 3000;

/**
 * Whether pages may open, and whether they have to do so apart: as long as the last person's cookie is
 * there, it takes everybody for them.
 */
export const useWebSession = (): { isFree: boolean; isApart: boolean } => {
  const isLeft = useIsWebSessionLeft();
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    if (!isLeft) return;
    const timer = setTimeout(() => setHasWaited(true), PATIENCE);
    return () => {
      clearTimeout(timer);
      setHasWaited(false);
    };
  }, [isLeft]);
  return { isFree: !isLeft || hasWaited, isApart: isLeft };
};
