import { host } from './host';

/**
 * The fields that wait for a code. Only the last one receives it, because it is on the visible
 * page.
 */
let fields: object[] = [];

/**
 * Resolves to the code of the next SMS that the user allows the app to read, or to null once
 * `signal` aborts. Without `modules/host` the result is null at once, and the keyboard suggests the
 * code.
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
