import { useEffect, useRef } from 'react';
import { useAppSelector } from '#/state/hooks';
import { useWebsocketSubscription } from '../markets/realtime/useWebsocketSubscription';
import { useUserSId } from '../person/kyc';
import { useRefreshInTurn } from '../requests/useRefreshInTurn';

interface SocketOrdersOptions {
  pause?: boolean;
}

/** The user's own channel. Its messages only say that some of the user's orders have changed. */
export const useSocketOrders = ({ pause }: SocketOrdersOptions = {}) => {
  const sId = useUserSId();
  const isOpenToUser = useAppSelector(({ Account }) =>
    Boolean(Account.betaService?.ordersWebsocket),
  );
  const { data, receivedAt, loading, status } = useWebsocketSubscription({
    channel: `user:${sId}`,
    setToken: true,
    disableInitialData: true,
    disableDisconnect: true,
    disabled: !isOpenToUser || !sId,
    pause,
  });
  return { data, receivedAt, loading, status };
};

/**
 * Runs `refresh` when the user's orders have changed, and after a reconnect, since messages may
 * have been missed.
 */
export const useOrdersRefresh = (
  refresh: () => Promise<unknown>,
  options?: SocketOrdersOptions,
): void => {
  const { receivedAt, status } = useSocketOrders(options);
  const refreshSoon = useRefreshInTurn(refresh);

  useEffect(() => {
    if (receivedAt) void refreshSoon();
  }, [receivedAt, refreshSoon]);

  const wasConnected = useRef(false);
  useEffect(() => {
    if (!status.connected) return;
    if (wasConnected.current) void refreshSoon();
    wasConnected.current = true;
  }, [status.connected, refreshSoon]);
};
