import { useCallback, useEffect, useState } from 'react';
import { WEBSOCKET_URL } from '#/constants/env';
import { connectionTo, IDLE } from './connection';

interface WebsocketOptions {
  disabled?: boolean;
  /** Keeps the connection open after its last watcher has left. */
  disableDisconnect?: boolean;
  url?: string;
}

/** Keeps the app's websocket connection open and returns its status. */
export const useWebsocket = ({
  disabled = false,
  disableDisconnect = false,
  url = WEBSOCKET_URL,
}: WebsocketOptions = {}) => {
  const [status, setStatus] = useState(IDLE);

  useEffect(() => {
    if (disabled) return;
    const connection = connectionTo(url);
    const giveUp = connection.use(setStatus);
    setStatus(connection.getStatus());
    return () => giveUp({ keepOpen: disableDisconnect });
  }, [disabled, disableDisconnect, url]);

  return {
    client: disabled ? undefined : connectionTo(url).client,
    status,
    disconnectSocket: useCallback(() => connectionTo(url).client.disconnect(), [url]),
  };
};
