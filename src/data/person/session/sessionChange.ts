let running = 0;

/** Runs what leaves or enters an account. */
export const changeSession = async <T>(change: () => Promise<T>): Promise<T> => {
  running += 1;
  try {
    return await change();
  } finally {
    running -= 1;
  }
};

/** While an account is being left or entered, a refused token is no news. */
export const isSessionChanging = () => running > 0;
