import { useCallback, useEffect, useState } from 'react';
import { WEBSOCKET_URL } from '#/constants/env';
import { connectionTo, IDLE } from './connection';

interface WebsocketOptions {
  disabled?: boolean;
  /** Leaves the line open when its last user goes. */
  disableDisconnect?: boolean;
  url?: string;
}

/** Keeps the app's line to the exchange open and tells how it is. */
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
