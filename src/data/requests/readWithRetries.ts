import { silently } from '#/services/chapar/silently';
import type { ChaparResult } from '#/services/chapar/types';

/** In milliseconds: when the request is sent if no earlier one has been answered. */
const SENT_AT = [0, 3_500, 7_000];
/** In milliseconds: how long the response to the last request is awaited. */
const TIMEOUT = 8_000;

const NOTHING: ChaparResult<never> = { success: false, noReply: 'nothing', isTemporary: true };

/**
 * Sends a read for which the user waits, and repeats it a few times while it fails temporarily or
 * hangs. Resolves with the first response of the exchange, or with the last failure.
 */
export const readWithRetries = <T>(
  read: () => Promise<ChaparResult<T>>,
): Promise<ChaparResult<T>> =>
  new Promise((resolve) => {
    let failed = 0;
    const end = (result: ChaparResult<T>) => {
      for (const timer of timers) clearTimeout(timer);
      resolve(result);
    };
    const send = async (index: number) => {
      // Not started with the first request: the timers of a sleeping phone stand still, and all fire
      // together when it wakes.
      if (index === SENT_AT.length - 1) timers.push(setTimeout(end, TIMEOUT, NOTHING));
      const result = await (index > 0 ? silently(read) : read());
      if (result.isTemporary) failed += 1;
      if (!result.isTemporary || failed === SENT_AT.length) end(result);
    };
    const timers = SENT_AT.map((time, index) => setTimeout(send, time, index));
  });
