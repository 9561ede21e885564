/*
 * Wraps the platform's pull-to-refresh control and runs its spinner from a timer, so callers pass
 * `onRefresh` but no `refreshing` flag.
 */
import { useEffect, useRef, useState } from 'react';
import { RefreshControl, type RefreshControlProps } from 'react-native';
import { useRefreshLook } from './SvScrollView';

const SPIN_MS = 500;

type SvRefreshControlProps = Omit<RefreshControlProps, 'refreshing'>;

/** Spins for half a second after each pull, however long the refresh takes. */
export const SvRefreshControl = ({ onRefresh, ...rest }: SvRefreshControlProps) => {
  const [refreshing, setRefreshing] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const refreshLook = useRefreshLook();
  // Stops a pending timer on unmount, so that it sets no state afterwards.
  useEffect(() => () => clearTimeout(timer.current), []);

  const refresh = () => {
    setRefreshing(true);
    // A second pull within the 500 ms drops the first timer, which would otherwise cut the new
    // spin short.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setRefreshing(false), SPIN_MS);
    onRefresh?.();
  };

  return <RefreshControl {...refreshLook} {...rest} refreshing={refreshing} onRefresh={refresh} />;
};
