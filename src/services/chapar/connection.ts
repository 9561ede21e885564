import { onlineManager } from '@tanstack/react-query';

/** In milliseconds. */
const TIMEOUT = 10_000;

/** Whether a server has responded since the device reported that the connection was lost. */
let hasResponded = false;
onlineManager.subscribe((isOnline) => {
  if (!isOnline) hasResponded = false;
});

/** To be called when a response arrives that can't come from an HTTP cache, whatever its status. */
export const noteResponse = () => {
  hasResponded = true;
};

/**
 * Whether a change can be sent to `url`. Devices also report a lost connection by mistake, for example
 * when it is slow. So if the device is offline and no response has arrived since that report, this
 * first sends the server a request that changes nothing. Any response to it will do.
 */
export const isReachable = async (url: string): Promise<boolean> => {
  if (onlineManager.isOnline() || hasResponded) return true;
  const start = Date.now();
  return new Promise((resolve) => {
    const end = () => {
      clearTimeout(timer);
      // Phones stop timers in the background: a response may arrive there minutes later, and the user
      // no longer expects the change to be sent.
      resolve(hasResponded && Date.now() - start < 2 * TIMEOUT);
    };
    // After the timeout the request goes on: its response still counts for the next change.
    const timer = setTimeout(end, TIMEOUT);
    // The address is unique because phones ignore `cache`.
    fetch(`${new URL(url).origin}/?${Date.now()}`, {
      method: 'HEAD',
      mode: 'no-cors',
      cache: 'no-store',
    })
      .then(noteResponse, () => {})
      .then(end);
  });
};
