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

/** Only requests to `settings.url` count, not the system's own check of the connection. */
export const configureReachability = (settings: ReachabilitySettings): void => {
  NetInfo.configure({
    reachabilityUrl: settings.url,
    reachabilityMethod: settings.method,
    reachabilityTest: async ({ status }) => settings.isReachable(status),
    reachabilityLongTimeout: settings.intervalReachableMs,
    reachabilityShortTimeout: settings.intervalUnreachableMs,
    reachabilityRequestTimeout: settings.timeoutMs,
    reachabilityShouldRun: () => true,
    useNativeReachability: false,
  });
};

export const onNetworkChange = (callback: (state: NetworkState) => void): (() => void) =>
  NetInfo.addEventListener(({ isConnected, isInternetReachable }) =>
    callback({ isConnected: isConnected !== false, isInternetReachable }),
  );
