import { silently } from '#/services/chapar/silently';
import type { ChaparResult } from '#/services/chapar/types';

/** In milliseconds: when the next request is sent, or the read fails, if there is no response. */
const TIMEOUTS = [3_500, 3_500, 8_000];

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
    // Only one at a time: the timers of a sleeping phone stand still and all fire when it wakes, but
    // its connection may need some more seconds.
    let timer: ReturnType<typeof setTimeout>;
    const end = (result: ChaparResult<T>) => {
      clearTimeout(timer);
      resolve(result);
    };
    const send = async (index: number) => {
      const isLast = index === TIMEOUTS.length - 1;
      timer = setTimeout(() => (isLast ? end(NOTHING) : send(index + 1)), TIMEOUTS[index]);
      const result = await (index > 0 ? silently(read) : read());
      if (result.isTemporary) failed += 1;
      if (!result.isTemporary || failed === TIMEOUTS.length) end(result);
    };
    void send(0);
  });
