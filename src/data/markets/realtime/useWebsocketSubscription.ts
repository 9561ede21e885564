import type { SubscriptionOptions as ChannelOptions } from 'centrifuge';
import equal from 'fast-deep-equal';
import { startTransition, useCallback, useEffect, useRef, useState } from 'react';
import { WEBSOCKET_URL } from '#/constants/env';
import { useAppSelector } from '#/state/hooks';
import { UserSelectors } from '#/state/user';
import { type Throttled, throttle } from '#/utils/throttle';
import { useLatest } from '../../ui/timing';
import { connectionTo } from './connection';
import { useWebsocket } from './useWebsocket';

interface SubscriptionOptions<Shown> {
  channel: string;
  disabled?: boolean;
  /** Stops the updates, but keeps the last data. */
  pause?: boolean;
  /** For private channels: sends the session token. */
  setToken?: boolean;
  /** For channels that only send signals: doesn't request the latest publication on subscribing. */
  disableInitialData?: boolean;
  disableDisconnect?: boolean;
  /** Selects what the component displays of a publication: only a change of that re-renders it. */
  select?: (payload: unknown) => Shown;
  /**
   * In milliseconds: the minimum time between two updates. The last publication is always shown.
   */
  atMostEvery?: number;
}

interface Received<Shown> {
  channel: string;
  data: Shown | undefined;
  /** When `data` was received, in milliseconds; 0 before the first publication. */
  receivedAt: number;
  /** No publication has arrived since the channel was opened or the connection was lost. */
  loading: boolean;
}

/** Requests the channel's latest publication on subscribing, and later ones as differences. */
const WITH_LATEST: Partial<ChannelOptions> = { since: { offset: 0, epoch: '' }, delta: 'fossil' };

const waitAgain = <Shown>(received: Received<Shown>): Received<Shown> =>
  received.loading ? received : { ...received, loading: true };

/**
 * The latest publication of a channel. All components that use the channel share one subscription.
 */
export const useWebsocketSubscription = <Shown = unknown>({
  channel,
  disabled = false,
  pause = false,
  setToken = false,
  disableInitialData = false,
  disableDisconnect = false,
  select,
  atMostEvery,
}: SubscriptionOptions<Shown>) => {
  const { status } = useWebsocket({ disabled, disableDisconnect });
  const token = useAppSelector((state) =>
    setToken ? UserSelectors.userTokenSelector(state)?.token : undefined,
  );
  const nothing: Received<Shown> = { channel, data: undefined, receivedAt: 0, loading: true };
  const [received, setReceived] = useState(nothing);
  const latestSelect = useLatest(select);

  const held = useRef<Throttled<[unknown]>>(undefined);
  /** Also drops a delayed publication: shown now, it would make a lost connection look live. */
  const fallSilent = useCallback(() => {
    held.current?.cancel();
    setReceived(waitAgain);
  }, []);

  useEffect(() => {
    if (disabled || pause || !channel) return;

    const take = (payload: unknown) => {
      const selectShown = latestSelect.current;
      const data = selectShown ? selectShown(payload) : (payload as Shown);
      // A low priority, so that touches and key presses don't wait for market data.
      startTransition(() =>
        setReceived((last) => {
          const isSame = last.channel === channel && selectShown && equal(last.data, data);
          if (isSame && !last.loading) return last;
          const shown = isSame ? last.data : data;
          return { channel, data: shown, receivedAt: Date.now(), loading: false };
        }),
      );
    };

    held.current = atMostEvery ? throttle(take, atMostEvery) : undefined;
    const leave = connectionTo(WEBSOCKET_URL).read(
      channel,
      { ...(!disableInitialData && WITH_LATEST), ...(token && { token }) },
      { onPublication: held.current ?? take, onEnd: fallSilent },
    );
    return () => {
      leave();
      fallSilent();
    };
  }, [channel, disabled, pause, token, disableInitialData, latestSelect, atMostEvery, fallSilent]);

  useEffect(() => {
    if (status.disconnected) fallSilent();
  }, [status.disconnected, fallSilent]);

  const isCurrent = received.channel === channel && !disabled;
  const { data, receivedAt, loading } = isCurrent ? received : nothing;
  return { data, receivedAt, loading, status };
};
