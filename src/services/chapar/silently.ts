/** Marks the requests that are started synchronously inside `during`. */
const createMark = () => {
  let isOn = false;
  return {
    isOn: () => isOn,
    during: <T>(start: () => T): T => {
      const wasOn = isOn;
      isOn = true;
      try {
        return start();
      } finally {
        isOn = wasOn;
      }
    },
  };
};

const silent = createMark();
const prompted = createMark();

/**
 * Requests that `start` starts synchronously display no message if they fail; their results are
 * unchanged. For repeated requests, whose first failure has been displayed.
 */
export const silently = silent.during;

/**
 * For requests that the user has started with a press. The message of any other read does not
 * replace one that the user must not miss (`mustStay` of a snackbar).
 */
export const startedByUser = prompted.during;

/** Whether the request that is starting now belongs to `silently` or to `startedByUser`. */
export const isStartedSilently = silent.isOn;
export const isStartedByUser = prompted.isOn;
