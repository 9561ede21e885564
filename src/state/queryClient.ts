import { type Query, QueryClient, QueryClientProvider, type QueryKey } from '@tanstack/react-query';
import { createElement, type PropsWithChildren } from 'react';
import type { AccountType } from '#/constants/enums';
import { GET_FUND_QUERY_KEY } from '#/constants/keys';

/**
 * Returning to the app refetches nothing by default: jobs and screens decide that. While offline a
 * request fails at once instead of being paused, because callers may await it.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      retry: 0,
      refetchOnWindowFocus: false,
      networkMode: 'always',
      refetchOnReconnect: true,
    },
    mutations: { networkMode: 'always' },
  },
});

export const QueryProvider = ({ children }: PropsWithChildren) =>
  createElement(QueryClientProvider, { client: queryClient }, children);

/** In milliseconds: the longest wait of `refetchShown`, during which callers cover the screen. */
const REFETCH_PATIENCE = 20_000;

/** In milliseconds: the pauses before each attempt to repeat failed refetches. */
const RETRY_PAUSES = [2_000, 3_000, 5_000, 10_000, 20_000, 40_000, 60_000];

const refetch = (query: Query) => query.observers.at(-1)?.refetch();

/**
 * Repeats refetches that failed, as during a short outage: while the old balance and orders are
 * displayed, an order seems not to have been placed, and the user may place it again.
 */
const retryFailed = async (queries: Query[]) => {
  for (const pause of RETRY_PAUSES) {
    await new Promise((resolve) => setTimeout(resolve, pause));
    for (const query of queries) {
      const { isInvalidated, fetchStatus } = query.state;
      // `invalidate` and errors set `isInvalidated`; a successful request clears it.
      if (isInvalidated && fetchStatus === 'idle') void refetch(query);
    }
  }
};

const removeUnseen = (queryKey?: QueryKey) =>
  queryClient.removeQueries({
    queryKey,
    predicate: (query) => query.getObserversCount() === 0,
  });

/** Access to the query cache for code that has no `useQuery` of its own. */
export const QueryFunctions = {
  queryClientManger: queryClient,

  /** Refetches the query with exactly this key if a component uses it, also if not `enabled`. */
  async fetchQuery(queryKey: QueryKey): Promise<void> {
    const query = queryClient.getQueryCache().find({ queryKey, exact: true });
    await query?.observers.at(-1)?.refetch();
  },

  /** Drops the data of all keys with this prefix; queries in use are fetched again. */
  removeQuery(queryKey: QueryKey) {
    removeUnseen(queryKey);
    QueryFunctions.resetQuery(queryKey);
  },

  /** For a change of user. Fetches nothing: the next user's token is not set yet. */
  removeQueries() {
    removeUnseen();
    for (const query of queryClient.getQueryCache().getAll()) query.reset();
  },

  /**
   * Refetches all queries in use and waits for them, except for those that retry by themselves;
   * unused queries become stale. Failed refetches are repeated later. `meta.changesWhenRead`
   * excludes a query whose request changes something on the server.
   */
  async refetchShown() {
    const queries = queryClient.getQueryCache().getAll();
    for (const query of queries) query.invalidate();
    const wasAsked = ({ state }: Query) => state.dataUpdateCount + state.errorUpdateCount > 0;
    const asked = queries.filter((query) => wasAsked(query) && !query.meta?.changesWhenRead);
    const calls = asked.map((query) => {
      const call = refetch(query);
      return query.options.retry ? undefined : call;
    });
    const patience = new Promise((resolve) => setTimeout(resolve, REFETCH_PATIENCE));
    await Promise.race([Promise.allSettled(calls), patience]);
    void retryFailed(asked);
  },

  removeFundQuery(currencyId: number, accountType: AccountType | `${AccountType}`) {
    QueryFunctions.removeQuery([GET_FUND_QUERY_KEY, currencyId, accountType]);
  },

  /** Drops unused queries and refetches the others. */
  startOver() {
    removeUnseen();
    return QueryFunctions.refetchShown();
  },

  getQueryState: (queryKey: QueryKey) => queryClient.getQueryState(queryKey),

  resetQuery(queryKey: QueryKey) {
    void queryClient.resetQueries({ queryKey });
  },
};
