import { onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { isInFront } from '#/platform/inFront';
import { onNetworkChange } from '#/platform/network';
import { AppUtils } from '#/utils/appUtils';

/**
 * In milliseconds. A shorter loss shows no message, for example when a phone changes from Wi-Fi to
 * mobile data.
 */
const SHORTEST_LOSS = 1_000;

const showLoss = () => {
  if (!isInFront()) return;
  AppUtils.showSnackbar({
    messageKey: 'netInfo.noConnection',
    variant: 'warning',
    isUnprompted: true,
    isOutdated: () => onlineManager.isOnline(),
  });
};

/**
 * Shows a message when the connection is lost. When it is back, React Query refetches all active
 * queries.
 */
export const NetInfoProvider = () => {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    // Not in `onNetworkChange`: NetInfo repeats its former state when the connection is back, and
    // browsers report a loss to React Query first.
    const stopWatching = onlineManager.subscribe((isOnline) => {
      clearTimeout(timer);
      // Phones lose the connection while they sleep: that is no news for a user who comes back.
      // Checking this only in the timer is not enough, because Android delays timers until then.
      if (!isOnline && isInFront()) timer = setTimeout(showLoss, SHORTEST_LOSS);
    });
    const stopListening = onNetworkChange(({ isConnected, isInternetReachable }) =>
      onlineManager.setOnline(isConnected && isInternetReachable !== false),
    );
    return () => {
      clearTimeout(timer);
      stopWatching();
      stopListening();
    };
  }, []);
  return null;
};
