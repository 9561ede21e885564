import { useEffect } from 'react';
import { NetworkLogger, NetworkLogStorage } from '#/data/app/networkLog';
import { isSessionChanging } from '#/data/person/session/sessionChange';
import { useUserLoad } from '#/data/person/session/useUserLoad';
import { afterInteractions } from '#/platform/scheduler';
import { chapar, setAuthToken } from '#/services/chapar/chapar';
import type { ChaparResponse } from '#/services/chapar/types';

/**
 * Logs a response once the app is idle, so that the caller doesn't have to wait. Responses to a
 * former user are not added to the log of the next one.
 */
const log = ({ config, session, status, data }: ChaparResponse) =>
  void afterInteractions(() => {
    if (session && session !== setAuthToken()) return;
    NetworkLogger.saveNetworkLog({
      method: config.method || 'GET',
      url: config.url || '',
      status,
      requestBody: config.data,
      responseBody: data,
    });
  });

/** Logs the requests of `chapar`, and ends the session when the server rejects its token. */
export const RequestProvider = () => {
  const { endSession } = useUserLoad();

  useEffect(() => {
    void afterInteractions(() => NetworkLogStorage.dropOld());
    chapar.setupInterceptors({
      on401Callback: () => {
        if (!isSessionChanging()) void endSession();
      },
      on403Callback: () => {},
      on400Callback: () => {},
      onResponseFulfilled: log,
      onResponseRejected: (response) => log({ ...response, data: response.data || {} }),
    });
  }, [endSession]);
  return null;
};
