let isSilent = false;

/**
 * Requests that `start` starts synchronously display no message if they fail; their results are
 * unchanged. For repeated requests, whose first failure has been displayed.
 */
export const silently = <T>(start: () => T): T => {
  const wasSilent = isSilent;
  isSilent = true;
  try {
    return start();
  } finally {
    isSilent = wasSilent;
  }
};

/** Whether the request that is starting now belongs to `silently`. */
export const isStartedSilently = () => isSilent;
