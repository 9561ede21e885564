import { focusManager, onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { isSessionChanging } from '#/data/person/session/sessionChange';
import { loadUserData } from '#/data/person/session/userData';
import { getState } from '#/state/access';
import { useCoreLoad } from './loaders';

/**
 * Repeats the requests of the start when the connection is back, because they may have failed. In
 * the background this waits until the user returns: the connection may come and go many times.
 */
export const useReconnect = (): void => {
  const { setup: loadCore } = useCoreLoad();
  useEffect(() => {
    let isPostponed = false;
    const load = () => {
      isPostponed = !focusManager.isFocused();
      if (isPostponed) return;
      loadCore();
      if (getState().User.userToken && !isSessionChanging()) void loadUserData();
    };
    const stopListening = onlineManager.subscribe((isOnline) => {
      if (isOnline) load();
    });
    const stopWatching = focusManager.subscribe(() => {
      if (isPostponed) load();
    });
    return () => {
      stopListening();
      stopWatching();
    };
  }, [loadCore]);
};
