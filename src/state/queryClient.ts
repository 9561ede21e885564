import { QueryClient, QueryClientProvider, type QueryKey } from '@tanstack/react-query';
import { createElement, type PropsWithChildren } from 'react';
import type { AccountType } from '#/constants/enums';
import { GET_FUND_QUERY_KEY } from '#/constants/keys';

/**
 * Jobs and screens say when data is fetched again, so a browser's focus does not, as on phones.
 * Without a line a call fails at once: somebody may be waiting for its end.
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

/** On a hanging line the person gets the screen back before the last answer. */
const REFETCH_PATIENCE = 20_000;

const removeUnseen = (queryKey?: QueryKey) =>
  queryClient.removeQueries({
    queryKey,
    predicate: (query) => query.getObserversCount() === 0,
  });

/** The query cache for code that declares no query itself. */
export const QueryFunctions = {
  queryClientManger: queryClient,

  /** Fetches exactly this key now, as whoever shows it has declared, even if it never does by itself. */
  async fetchQuery(queryKey: QueryKey): Promise<void> {
    const query = queryClient.getQueryCache().find({ queryKey, exact: true });
    await query?.observers.at(-1)?.refetch();
  },

  /** Drops the data of every key that begins so; what is on the screen starts over. */
  removeQuery(queryKey: QueryKey) {
    removeUnseen(queryKey);
    QueryFunctions.resetQuery(queryKey);
  },

  /** For a change of user. Nothing is fetched again here: the next user's token is not in place yet. */
  removeQueries() {
    removeUnseen();
    for (const query of queryClient.getQueryCache().getAll()) query.reset();
  },

  /**
   * Asks again for everything that is shown, and resolves when it has come; nobody waits for what goes
   * on trying by itself. What nobody looks at counts as old. A query whose reading changes something on
   * the server says so in its `meta`.
   */
  async refetchShown() {
    const queries = queryClient.getQueryCache().getAll();
    for (const query of queries) query.invalidate();
    const wasAsked = ({ state }: (typeof queries)[number]) =>
      state.dataUpdateCount + state.errorUpdateCount > 0;
    const calls = queries
      .filter((query) => wasAsked(query) && !query.meta?.changesWhenRead)
      .map((query) => {
        const call = query.observers.at(-1)?.refetch();
        return query.options.retry ? undefined : call;
      });
    const patience = new Promise((resolve) => setTimeout(resolve, REFETCH_PATIENCE));
    await Promise.race([Promise.allSettled(calls), patience]);
  },

  removeFundQuery(currencyId: number, accountType: AccountType | `${AccountType}`) {
    QueryFunctions.removeQuery([GET_FUND_QUERY_KEY, currencyId, accountType]);
  },

  /** Drops what nobody looks at and asks again for the rest. */
  startOver() {
    removeUnseen();
    return QueryFunctions.refetchShown();
  },

  getQueryState: (queryKey: QueryKey) => queryClient.getQueryState(queryKey),

  resetQuery(queryKey: QueryKey) {
    void queryClient.resetQueries({ queryKey });
  },
};
