import { useEffect, useRef } from 'react';
import { useAppSelector } from '#/state/hooks';
import { useWebsocketSubscription } from '../markets/realtime/useWebsocketSubscription';
import { useUserSId } from '../person/kyc';
import { useThrottle } from '../ui/timing';

/** A refresh takes a moment: more signals within it are answered by one refresh at its end. */
const REFRESH_EVERY = 1000;

interface SocketOrdersOptions {
  pause?: boolean;
}

/** The user's own channel. Each publication only says that something about their orders has changed. */
export const useSocketOrders = ({ pause }: SocketOrdersOptions = {}) => {
  const sId = useUserSId();
  const isOpenToUser = useAppSelector(({ Account }) =>
    Boolean(Account.betaService?.ordersWebsocket),
  );
  const { data, loading, status } = useWebsocketSubscription({
    channel: `user:${sId}`,
    setToken: true,
    disableInitialData: true,
    disableDisconnect: true,
    disabled: !isOpenToUser || !sId,
    pause,
  });
  return { data, loading, status };
};

/** Runs `refresh` when the user's orders have changed, or may have while the line was lost. */
export const useOrdersRefresh = (refresh: () => void, options?: SocketOrdersOptions): void => {
  const { data, status } = useSocketOrders(options);
  const refreshSoon = useThrottle(refresh, REFRESH_EVERY);

  useEffect(() => {
    if (data !== undefined) refreshSoon();
  }, [data, refreshSoon]);

  const wasConnected = useRef(false);
  useEffect(() => {
    if (!status.connected) return;
    if (wasConnected.current) refreshSoon();
    wasConnected.current = true;
  }, [status.connected, refreshSoon]);
};
