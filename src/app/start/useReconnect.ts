import { onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { isSessionChanging } from '#/data/person/session/sessionChange';
import { loadUserData } from '#/data/person/session/userData';
import { getState } from '#/state/access';
import { useCoreLoad } from './loaders';

/** Repeats the requests of the start when the connection is back, because they may have failed. */
export const useReconnect = (): void => {
  const { setup: loadCore } = useCoreLoad();
  useEffect(
    () =>
      onlineManager.subscribe((isOnline) => {
        if (!isOnline) return;
        loadCore();
        if (getState().User.userToken && !isSessionChanging()) void loadUserData();
      }),
    [loadCore],
  );
};
