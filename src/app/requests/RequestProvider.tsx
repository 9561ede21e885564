import { useEffect } from 'react';
import { NetworkLogger, NetworkLogStorage } from '#/data/app/networkLog';
import { isSessionChanging } from '#/data/person/session/sessionChange';
import { useUserLoad } from '#/data/person/session/useUserLoad';
import { afterInteractions } from '#/platform/scheduler';
import { chapar, setAuthToken } from '#/services/chapar/chapar';
import type { ChaparResponse } from '#/services/chapar/types';

/**
 * Written when there is time: a long log must not hold up the answer that it tells of. What somebody
 * has asked who has left meanwhile is not written into the next one's log.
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

/** What the app does on the side with the answers of the exchange. */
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
      onResponseRejected: (response) => log({ ...response, data: response.data ?? {} }),
    });
  }, [endSession]);
  return null;
};
