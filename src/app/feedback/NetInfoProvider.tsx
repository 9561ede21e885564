import { onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { isInFront } from '#/platform/inFront';
import { onNetworkChange } from '#/platform/network';
import { AppUtils } from '#/utils/appUtils';

/**
 * Shows a message when the connection is lost. When it is back, React Query refetches all active
 * queries.
 */
export const NetInfoProvider = () => {
  useEffect(
    () =>
      onNetworkChange(({ isConnected, isInternetReachable }) => {
        const isOnline = isConnected && isInternetReachable !== false;
        onlineManager.setOnline(isOnline);
        // Phones lose the connection while they sleep: that is no news for a user who comes back.
        if (!isOnline && isInFront()) {
          AppUtils.showSnackbar({
            messageKey: 'netInfo.noConnection',
            variant: 'warning',
            isUnprompted: true,
          });
        }
      }),
    [],
  );
  return null;
};
