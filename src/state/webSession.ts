import { useEffect, useState, useSyncExternalStore } from 'react';
import { MMKVStorage } from './storages';

/** The cookie that signs the user in to the pages of the web app. */
export const TOKEN_COOKIE = 'token';

/**
 * Storage key for the state of this cookie in a phone's web views, which keep it after the app has
 * closed: `HERE`, or `LEFT` once its user has signed out.
 */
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

  /** Called when the user signs out or changes account: the cookie then has to be deleted. */
  leave: () => {
    if (MMKVStorage.contains(KEY)) MMKVStorage.setString(KEY, LEFT);
    tell();
  },
  isLeft: () => MMKVStorage.getString(KEY) === LEFT,
  /** Called after the cookie's deletion; has no effect if the next user's cookie is already set. */
  forget: () => {
    if (WebSession.isLeft()) MMKVStorage.remove(KEY);
    tell();
  },
};

export const useIsWebSessionLeft = (): boolean => useSyncExternalStore(watch, WebSession.isLeft);

/** In milliseconds. If deleting the cookie takes longer, web pages open incognito. */
const TIMEOUT = 3000;

/**
 * `isFree`: web pages may open. `isApart`: they must open incognito, because the former user's
 * cookie still exists and would sign that user in.
 */
export const useWebSession = (): { isFree: boolean; isApart: boolean } => {
  const isLeft = useIsWebSessionLeft();
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    if (!isLeft) return;
    const timer = setTimeout(() => setHasWaited(true), TIMEOUT);
    return () => {
      clearTimeout(timer);
      setHasWaited(false);
    };
  }, [isLeft]);
  return { isFree: !isLeft || hasWaited, isApart: isLeft };
};
