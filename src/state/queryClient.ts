import {
  type InfiniteData,
  onlineManager,
  type Query,
  QueryCache,
  QueryClient,
  QueryClientProvider,
  type QueryKey,
} from '@tanstack/react-query';
import { createElement, type PropsWithChildren } from 'react';
import type { AccountType } from '#/constants/enums';
import { GET_FUND_QUERY_KEY } from '#/constants/keys';
import { silently } from '#/services/chapar/silently';
import { cancelAndRefetch, refetchUnanswered, repeatFailures, stopAllRepeating } from './refetch';

/**
 * Returning to the app refetches nothing by default: jobs and screens decide that. While offline a
 * request fails at once instead of being paused, because callers may await it.
 */
export const queryClient = new QueryClient({
  queryCache: new QueryCache(repeatFailures),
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
const REFETCH_TIMEOUT = 20_000;

/**
 * A list that no component uses keeps its first page only: all kept pages are requested again, one
 * after the other, when a component uses the list again.
 */
queryClient.getQueryCache().subscribe(({ type, query }) => {
  const isUnused = type === 'observerRemoved' && !query.getObserversCount();
  if (!isUnused || query.queryType !== 'infinite' || !query.state.data) return;
  const { pages, pageParams }: InfiniteData<unknown> = query.state.data;
  query.setState({ data: { pages: pages.slice(0, 1), pageParams: pageParams.slice(0, 1) } });
});

onlineManager.subscribe((isOnline) => {
  if (isOnline) refetchUnanswered(queryClient.getQueryCache().getAll());
});

/** The response of a running request is stored even if no component uses the query any more. */
const isRunning = ({ state }: Query) => state.fetchStatus !== 'idle';

/**
 * Queries whose data an action has changed since their last request. React Query's `isInvalidated`
 * doesn't tell, because failed requests set it too.
 */
const outdated = new WeakSet<Query>();

const outdate = (query: Query) => {
  query.invalidate();
  outdated.add(query);
};

queryClient.getQueryCache().subscribe((event) => {
  if (event.type === 'updated' && event.action.type === 'fetch') outdated.delete(event.query);
});

/**
 * Hashes of the keys that the focused screen displays although their queries are not `enabled`,
 * because a job or the screen itself fetches them.
 */
const displayed: string[] = [];

const isDisplayed = (query: Query) =>
  query.isActive() || (query.isFetched() && displayed.includes(query.queryHash));

const removeUnseen = (queryKey?: QueryKey) =>
  queryClient.removeQueries({
    queryKey,
    predicate: (query) => query.getObserversCount() === 0,
  });

/** Access to the query cache for code that has no `useQuery` of its own. */
export const QueryFunctions = {
  queryClientManger: queryClient,

  /**
   * Refetches the query with exactly this key if a component uses it, also if not `enabled`. A
   * running request is replaced, since its response may be from before the user's last change.
   */
  async refetchQuery(queryKey: QueryKey): Promise<void> {
    const query = queryClient.getQueryCache().find({ queryKey, exact: true });
    if (query && (query.getObserversCount() || isRunning(query))) await cancelAndRefetch(query);
  },

  /** After a change: like `refetchQuery`, and the data counts as outdated until the response. */
  async fetchQuery(queryKey: QueryKey): Promise<void> {
    const query = queryClient.getQueryCache().find({ queryKey, exact: true });
    if (query) outdate(query);
    await QueryFunctions.refetchQuery(queryKey);
  },

  /**
   * After a change: refetches all queries whose keys begin with `queryKey`, in the same way, if they
   * are `enabled` or the focused screen displays them. The others become outdated, or are refetched
   * too if `unused` is set. With `fetchStatus: 'idle'`, running requests are not replaced.
   */
  async fetchQueries(
    queryKey: QueryKey,
    { unused = false, fetchStatus }: { unused?: boolean; fetchStatus?: 'idle' } = {},
  ): Promise<void> {
    const queries = queryClient.getQueryCache().findAll({ queryKey, fetchStatus });
    for (const query of queries) outdate(query);
    const isWanted = (query: Query) => (unused ? !query.isDisabled() : isDisplayed(query));
    await Promise.all(
      queries.filter((query) => isRunning(query) || isWanted(query)).map(cancelAndRefetch),
    );
  },

  /**
   * After a change: refetches the queries whose keys begin with one of `names` if components use
   * them and they have been fetched before. Those of hidden screens come last and show no errors.
   */
  async fetchMounted(names: string[], fetchStatus?: 'idle'): Promise<void> {
    const queries = queryClient.getQueryCache().findAll({
      fetchStatus,
      predicate: ({ queryKey }) => names.includes(String(queryKey[0])),
    });
    for (const query of queries) outdate(query);
    const wanted = queries.filter(
      (query) => isRunning(query) || (query.getObserversCount() > 0 && query.isFetched()),
    );
    const isHidden = ({ queryHash }: Query) => !displayed.includes(queryHash);
    await Promise.all([
      ...wanted.filter((query) => !isHidden(query)).map(cancelAndRefetch),
      ...wanted.filter(isHidden).map((query) => silently(() => cancelAndRefetch(query))),
    ]);
  },

  /**
   * For a focused screen that fetches a query by itself: after a change, the query is refetched as
   * displayed data, until the returned function is called.
   */
  display(queryHash: string) {
    displayed.push(queryHash);
    return () => void displayed.splice(displayed.indexOf(queryHash), 1);
  },

  /** Whether there is data from before a change that has not been requested since. */
  isOutdated(queryHash: string) {
    const query = queryClient.getQueryCache().get(queryHash);
    return query?.state.data !== undefined && outdated.has(query);
  },

  /** Drops the data of all keys with this prefix; queries in use are fetched again. */
  removeQuery(queryKey: QueryKey) {
    removeUnseen(queryKey);
    QueryFunctions.resetQuery(queryKey);
  },

  /** For a change of user. Fetches nothing: the next user's token is not set yet. */
  removeQueries() {
    stopAllRepeating();
    removeUnseen();
    for (const query of queryClient.getQueryCache().getAll()) query.reset();
  },

  /**
   * Refetches all queries in use and waits for them, except for those that retry by themselves;
   * unused queries become stale. `meta.changesWhenRead` excludes a query whose request changes
   * something on the server.
   */
  async refetchShown() {
    const queries = queryClient.getQueryCache().getAll();
    for (const query of queries) outdate(query);
    const isShown = (query: Query) => query.getObserversCount() > 0 && query.isFetched();
    const calls = queries
      .filter((query) => !query.meta?.changesWhenRead && (isRunning(query) || isShown(query)))
      .map((query) => {
        const call = cancelAndRefetch(query);
        return query.options.retry ? undefined : call;
      });
    const timeout = new Promise((resolve) => setTimeout(resolve, REFETCH_TIMEOUT));
    await Promise.race([Promise.all(calls), timeout]);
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
