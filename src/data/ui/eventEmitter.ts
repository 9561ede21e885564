/**
 * Keeps a module-wide set of handlers per event name and calls them synchronously in the order
 * they were added; removal needs the same function reference.
 */
type Handler = (payload: never) => void;

const handlers = new Map<string, Set<Handler>>();

/** App-wide events between modules that don't import each other. */
const emitter = {
  on: <Payload>(event: string, handler: (payload: Payload) => void): void => {
    handlers.set(event, (handlers.get(event) ?? new Set()).add(handler));
  },
  off: <Payload>(event: string, handler: (payload: Payload) => void): void => {
    handlers.get(event)?.delete(handler);
  },
  emit: <Payload>(event: string, payload: Payload): void => {
    // Loops over a copy, so handlers added during the event wait for the next one.
    for (const handler of [...(handlers.get(event) ?? [])]) handler(payload as never);
  },
};

export const useEventEmitter = () => emitter;
