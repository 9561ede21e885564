import { useEffect } from 'react';
import { NetworkLogger, NetworkLogStorage } from '#/data/app/networkLog';
import { isSessionChanging } from '#/data/person/session/sessionChange';
import { useUserLoad } from '#/data/person/session/useUserLoad';
import { afterInteractions } from '#/platform/scheduler';
import { chapar } from '#/services/chapar/chapar';
import type { ChaparResponse } from '#/services/chapar/types';
import { DeviceFunction } from '#/utils/deviceFunction';

/** Written when there is time: a long log must not hold up the answer that it tells of. */
const log = ({ config, status, data }: ChaparResponse) =>
  void afterInteractions(() =>
    NetworkLogger.saveNetworkLog({
      method: config.method || 'GET',
      url: config.url || '',
      status,
      requestBody: config.data,
      responseBody: data,
    }),
  );

/** What the app does on the side with the answers of the exchange. */
export const RequestProvider = () => {
  const { removeUser } = useUserLoad();

  useEffect(() => {
    void afterInteractions(() => NetworkLogStorage.dropOld());
    chapar.setupInterceptors({
      on401Callback: () => {
        if (!isSessionChanging()) void removeUser(false, DeviceFunction.restart);
      },
      on403Callback: () => {},
      on400Callback: () => {},
      onResponseFulfilled: log,
      onResponseRejected: (response) => log({ ...response, data: response.data ?? {} }),
    });
  }, [removeUser]);
  return null;
};
