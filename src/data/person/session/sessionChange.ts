/** In milliseconds: how long a sign-in or a change of account may wait for the user's data. */
const LONGEST_WAIT = 10_000;

export const userDataTimeout = () =>
  new Promise<void>((resolve) => {
    setTimeout(resolve, LONGEST_WAIT);
  });

let running = 0;

/** Runs a sign-in, a sign-out or a change of account. */
export const changeSession = async <T>(change: () => Promise<T>): Promise<T> => {
  running += 1;
  try {
    return await change();
  } finally {
    running -= 1;
  }
};

/** While an account changes, rejected tokens are expected and must not sign the user out. */
export const isSessionChanging = () => running > 0;
