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
  /** Stops the publications, but keeps the last one. */
  pause?: boolean;
  /** For a private channel: the session token goes along. */
  setToken?: boolean;
  /** For a channel of mere signals, of which the latest says nothing. */
  disableInitialData?: boolean;
  disableDisconnect?: boolean;
  /** What the owner shows of a publication; it is redrawn only when that has changed. */
  select?: (payload: unknown) => Shown;
  /** In milliseconds: of publications in quick succession the first and the last are always shown. */
  atMostEvery?: number;
}

interface Received<Shown> {
  channel: string;
  data: Shown | undefined;
  /** In milliseconds; 0 before the first publication. */
  receivedAt: number;
  /** Nothing has come since the channel was opened, or the line lost. */
  loading: boolean;
}

/** The server answers with the channel's latest publication, and then with what changes in it. */
const WITH_LATEST: Partial<ChannelOptions> = { since: { offset: 0, epoch: '' }, delta: 'fossil' };

const waitAgain = <Shown>(received: Received<Shown>): Received<Shown> =>
  received.loading ? received : { ...received, loading: true };

/** The latest publication of a channel, shared with everybody else who reads it. */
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
  /** What is still held back is not shown as news of a line that has gone. */
  const fallSilent = useCallback(() => {
    held.current?.cancel();
    setReceived(waitAgain);
  }, []);

  useEffect(() => {
    if (disabled || pause || !channel) return;

    const take = (payload: unknown) => {
      const selectShown = latestSelect.current;
      const data = selectShown ? selectShown(payload) : (payload as Shown);
      // A touch or a key press does not wait for the market.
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
