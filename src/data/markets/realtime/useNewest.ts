import { useState } from 'react';

interface Source<Shown> {
  data: Shown | undefined;
  /** In milliseconds; 0 before there is anything. */
  updatedAt: number;
  isLoading: boolean;
  error: boolean;
}

interface LiveSource<Shown> extends Source<Shown> {
  /** Whether there is anything in `data`. */
  hasRows: boolean;
}

/**
 * Whether a channel delivers, so that nothing has to be polled. It has to bring something first; an
 * empty list that comes later is true.
 */
export const useIsLive = ({ isLoading, error, hasRows }: LiveSource<unknown>): boolean => {
  const [wasLive, setWasLive] = useState(false);
  const isLive = !isLoading && !error && (hasRows || wasLive);
  if (isLive !== wasLive) setWasLive(isLive);
  return isLive;
};

/** What to show of a channel and the polled answer that stands in for it: the younger while it is silent. */
export const chooseSource = <Shown, Polled extends Source<Shown>>(
  isLive: boolean,
  live: LiveSource<Shown>,
  polled: Polled,
): Omit<Polled, 'updatedAt'> => {
  const isLiveNewer = live.hasRows && live.updatedAt > polled.updatedAt;
  if (!isLive && !isLiveNewer) return polled;
  return { ...polled, data: live.data, isLoading: false, error: !isLive && polled.error };
};
