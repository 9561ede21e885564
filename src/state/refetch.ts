import { focusManager, type Query, type QueryCacheConfig } from '@tanstack/react-query';
import { silently } from '#/services/chapar/silently';

/** Rejection of a query whose request may succeed later: such requests are repeated. */
export class TemporaryFailure extends Error {
  override name = 'TemporaryFailure';
}

/** In milliseconds: the pauses between the repeated requests of one query. */
const FIRST_PAUSE = 2_000;
const LONGEST_PAUSE = 30_000;

/** The queries whose request failed temporarily, until a response arrives. */
const failed = new Map<Query, { pause: number; timer: ReturnType<typeof setTimeout> }>();

/**
 * Sends a new request even if one is running, whose response may be older than the user's last
 * change. Whoever awaits the replaced request gets the new response.
 */
export const cancelAndRefetch = async (query: Query): Promise<void> => {
  // React Query's own `refetch` reuses the running request if it is the query's first.
  void query.cancel({ silent: true });
  await query.fetch(query.observers.at(-1)?.options).catch(() => undefined);
};

/** Like `cancelAndRefetch`, but displays no error message: the first failure has been displayed. */
const refetchSilently = (query: Query) => {
  const options = query.observers.at(-1)?.options;
  const queryFn = options?.queryFn;
  if (typeof queryFn !== 'function') return;
  void query.cancel({ silent: true });
  // `silently` wraps each page: the second page of a list is requested after the first response.
  query
    .fetch({ ...options, queryFn: (context) => silently(() => queryFn(context)) })
    .catch(() => undefined);
  query.setOptions(options);
};

/**
 * Polled queries are left to their interval, except for those with `meta.isPagedList`: a position
 * that is missing for so long may be opened again.
 */
const isRepeatable = ({ observers, options, meta }: Query) =>
  observers.length > 0 &&
  !options.retry &&
  !meta?.changesWhenRead &&
  (Boolean(meta?.isPagedList) || !observers.some((observer) => observer.options.refetchInterval));

const stopRepeating = (query: Query) => {
  clearTimeout(failed.get(query)?.timer);
  failed.delete(query);
};

const repeatIn = (query: Query, pause: number) => {
  stopRepeating(query);
  failed.set(query, { pause, timer: setTimeout(() => repeat(query, pause), pause) });
};

const repeat = (query: Query, pause: number) => {
  if (!isRepeatable(query)) return stopRepeating(query);
  // Continues the loop if nothing is sent now; otherwise the request's outcome replaces the timer.
  repeatIn(query, Math.min(pause * 1.5, LONGEST_PAUSE));
  if (focusManager.isFocused() && query.state.fetchStatus === 'idle') refetchSilently(query);
};

focusManager.subscribe((isFocused) => {
  if (!isFocused) return;
  for (const query of [...failed.keys()]) repeat(query, FIRST_PAUSE);
});

/**
 * Repeats temporarily failed requests while a component uses the query: with the list or balance
 * from before an order, the order seems not to have been placed, and the user may place it again.
 * React Query's `retry` doesn't fit: callers that await a request would wait for all its retries,
 * and a page could not say that loading has failed.
 */
export const repeatFailures: QueryCacheConfig = {
  onSettled: (_data, error, settled) => {
    const query = settled as Query;
    // The next page of a list says nothing about the pages that are displayed already.
    if (query.state.fetchMeta?.fetchMore) return;
    if (error instanceof TemporaryFailure && isRepeatable(query)) {
      repeatIn(query, failed.get(query)?.pause ?? FIRST_PAUSE);
    } else {
      stopRepeating(query);
    }
  },
};

/** For a change of user. */
export const stopAllRepeating = () => {
  for (const query of [...failed.keys()]) stopRepeating(query);
};

/**
 * For the return of the connection: replaces running requests, which may hang if they were sent
 * before it was lost, and repeats failed ones at once.
 */
export const refetchUnanswered = (queries: Query[]) => {
  for (const query of queries) {
    if (!query.observers.length || query.meta?.changesWhenRead) continue;
    if (failed.has(query) && focusManager.isFocused()) {
      repeatIn(query, FIRST_PAUSE);
      refetchSilently(query);
    } else if (query.state.fetchStatus !== 'idle') {
      void cancelAndRefetch(query);
    }
  }
};
