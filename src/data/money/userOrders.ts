import { useEffect, useMemo, useRef } from 'react';
import { useAppSelector } from '#/state/hooks';
import { useWebsocketSubscription } from '../markets/realtime/useWebsocketSubscription';
import { useUserSId } from '../person/kyc';
import { useLatest } from '../ui/timing';

/** In milliseconds: the minimum time between two refreshes. */
const REFRESH_EVERY = 1_000;
/** In milliseconds: how long a refresh waits for the one before. */
const PATIENCE = 15_000;

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

interface SocketOrdersOptions {
  pause?: boolean;
}

/** The user's own channel. Its messages only say that some of the user's orders have changed. */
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

/**
 * Calls `refresh` at once, or when the refresh before has ended; calls in between are merged. If
 * each refresh replaced the one before, no response would ever be used on a slow connection while
 * the orders change all the time.
 */
const useRefreshInTurn = (refresh: () => Promise<unknown>) => {
  const latest = useLatest(refresh);
  const turns = useMemo(() => {
    let isRunning = false;
    let isWanted = false;
    const run = async () => {
      isWanted = true;
      if (isRunning) return;
      isRunning = true;
      while (isWanted) {
        isWanted = false;
        const refreshed = Promise.allSettled([latest.current(), pause(REFRESH_EVERY)]);
        await Promise.race([refreshed, pause(PATIENCE)]);
      }
      isRunning = false;
    };
    const cancel = () => {
      isWanted = false;
    };
    return { run, cancel };
  }, [latest]);
  useEffect(() => turns.cancel, [turns]);
  return turns.run;
};

/**
 * Runs `refresh` when the user's orders have changed, and after a reconnect, since messages may
 * have been missed.
 */
export const useOrdersRefresh = (
  refresh: () => Promise<unknown>,
  options?: SocketOrdersOptions,
): void => {
  const { data, status } = useSocketOrders(options);
  const refreshSoon = useRefreshInTurn(refresh);

  useEffect(() => {
    if (data !== undefined) void refreshSoon();
  }, [data, refreshSoon]);

  const wasConnected = useRef(false);
  useEffect(() => {
    if (!status.connected) return;
    if (wasConnected.current) void refreshSoon();
    wasConnected.current = true;
  }, [status.connected, refreshSoon]);
};
