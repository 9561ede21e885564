import { useState } from 'react';

interface Source<Shown> {
  data: Shown | undefined;
  /** When `data` was received, in milliseconds; 0 while there is no data. */
  updatedAt: number;
  isLoading: boolean;
  error: boolean;
}

interface LiveSource<Shown> extends Source<Shown> {
  /** Whether `data` contains any rows. */
  hasRows: boolean;
}

/**
 * Whether a channel delivers data, so that polling can stop. It must have delivered rows once; an
 * empty list after that is valid.
 */
export const useIsLive = ({ isLoading, error, hasRows }: LiveSource<unknown>): boolean => {
  const [wasLive, setWasLive] = useState(false);
  const isLive = !isLoading && !error && (hasRows || wasLive);
  if (isLive !== wasLive) setWasLive(isLive);
  return isLive;
};

/** Chooses the channel's data while the channel is live, and else the newer of both. */
export const chooseSource = <Shown, Polled extends Source<Shown>>(
  isLive: boolean,
  live: LiveSource<Shown>,
  polled: Polled,
): Omit<Polled, 'updatedAt'> => {
  const isLiveNewer = live.hasRows && live.updatedAt > polled.updatedAt;
  if (!isLive && !isLiveNewer) return polled;
  return { ...polled, data: live.data, isLoading: false, error: !isLive && polled.error };
};
