import { host } from './host';

/** The fields that wait for a code. The one that came last lies in front. */
let fields: object[] = [];

/**
 * Resolves with the code of the next message that the person lets the app read, or with null when
 * nobody waits any more. Where there is no such service the keyboard offers the code.
 */
export const listenForSmsCode = async (signal?: AbortSignal): Promise<string | null> => {
  if (!host || signal?.aborted) return null;
  const native = host;
  return new Promise((resolve) => {
    const finish = (code: string | null) => {
      subscription.remove();
      signal?.removeEventListener('abort', leave);
      fields = fields.filter((field) => field !== finish);
      resolve(code);
    };
    const leave = () => finish(null);
    const subscription = native.addListener('onSmsCode', ({ code }) => {
      if (fields.at(-1) === finish) finish(code);
    });
    fields.push(finish);
    signal?.addEventListener('abort', leave);
  });
};
