import NetInfo from '@react-native-community/netinfo';

export type ReachabilitySettings = {
  url: string;
  method: 'GET' | 'HEAD';
  isReachable: (status: number) => boolean;
  intervalReachableMs: number;
  intervalUnreachableMs: number;
  timeoutMs: number;
};

export type NetworkState = {
  isConnected: boolean;
  /** Null until the first check has finished, and again after a lost connection until the next. */
  isInternetReachable: boolean | null;
};

/** Called after each successful request to `settings.url`. */
const reachedListeners = new Set<() => void>();

/** Only requests to `settings.url` count, not the system's own check of the connection. */
export const configureReachability = (settings: ReachabilitySettings): void => {
  NetInfo.configure({
    reachabilityUrl: settings.url,
    reachabilityMethod: settings.method,
    reachabilityTest: async ({ status }) => {
      const isReachable = settings.isReachable(status);
      if (isReachable) for (const listener of reachedListeners) listener();
      return isReachable;
    },
    reachabilityLongTimeout: settings.intervalReachableMs,
    reachabilityShortTimeout: settings.intervalUnreachableMs,
    reachabilityRequestTimeout: settings.timeoutMs,
    reachabilityShouldRun: () => true,
    useNativeReachability: false,
  });
};

export const onNetworkChange = (callback: (state: NetworkState) => void): (() => void) => {
  let isConnected = true;
  const stop = NetInfo.addEventListener((state) => {
    isConnected = state.isConnected !== false;
    callback({ isConnected, isInternetReachable: state.isInternetReachable });
  });
  // On Android, updates by the system contain the result of its own check all the same. NetInfo would
  // not report that the next request succeeds, unless the request before has failed.
  const onReached = () => {
    if (isConnected) callback({ isConnected, isInternetReachable: true });
  };
  reachedListeners.add(onReached);
  return () => {
    stop();
    reachedListeners.delete(onReached);
  };
};
