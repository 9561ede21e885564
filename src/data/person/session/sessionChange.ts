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

/** While true, a rejected token is expected and needs no handling. */
export const isSessionChanging = () => running > 0;
