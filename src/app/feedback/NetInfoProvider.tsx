import { onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { onNetworkChange } from '#/platform/network';
import { AppUtils } from '#/utils/appUtils';

/** Tells of a lost line; when it is back, everything on the screen is asked for again. */
export const NetInfoProvider = () => {
  useEffect(
    () =>
      onNetworkChange(({ isConnected, isInternetReachable }) => {
        const isOnline = isConnected && isInternetReachable !== false;
        onlineManager.setOnline(isOnline);
        if (!isOnline) {
          AppUtils.showSnackbar({ messageKey: 'netInfo.noConnection', variant: 'warning' });
        }
      }),
    [],
  );
  return null;
};
