import type { InfiniteData, QueryKey, UseInfiniteQueryResult } from '@tanstack/react-query';
import { useCallback, useEffect, useRef } from 'react';
import { QueryFunctions } from '#/state/queryClient';

/**
 * For later pages: a refetch requests all loaded pages one after the other, and would go on when a
 * new refetch has replaced it or the list is no longer used. React Query only cancels requests
 * whose function reads the signal.
 */
export const stopIfReplaced = ({ signal }: { signal: AbortSignal }) => {
  if (signal.aborted) throw new Error('The list is not needed any more');
};

/** Turns an infinite query into what list screens need. */
export const useGrowingList = <TPage, TParam, TItem>(
  queryKey: QueryKey,
  query: UseInfiniteQueryResult<InfiniteData<TPage, TParam>>,
  list: TItem[],
  hasNextPage: boolean,
) => {
  const { isFetching, isFetchingNextPage, isError: hasFailed, fetchNextPage } = query;
  /**
   * An empty list may be outdated when the page is opened after an action, until the first response,
   * and while it is requested again after a failed request.
   */
  const isUncertain =
    list.length === 0 &&
    (hasFailed
      ? isFetching
      : !query.isFetchedAfterMount &&
        Boolean(QueryFunctions.getQueryState(queryKey)?.isInvalidated));

  const pageCount = query.data?.pages.length ?? 0;
  const wantedPages = useRef(0);
  useEffect(() => {
    if (isFetching || hasFailed) return;
    // A refetch has replaced or delayed the request for the next page, and a scroll asks for it only
    // once.
    const isMissing = hasNextPage && pageCount < wantedPages.current;
    wantedPages.current = isMissing ? pageCount + 1 : 0;
    if (isMissing) void fetchNextPage({ cancelRefetch: false });
  }, [isFetching, hasFailed, pageCount, hasNextPage, fetchNextPage]);

  const latestKey = useRef(queryKey);
  latestKey.current = queryKey;

  return {
    data: query.data,
    list,
    hasNextPage,
    isLoading: (query.isLoading || isUncertain) && !isFetchingNextPage,
    /** No valid response yet, whether or not a request has been sent. */
    isPending: query.isPending || isUncertain,
    isRefetching: query.isRefetching && !isFetchingNextPage,
    /** The last request failed, and no other is running. */
    isError: hasFailed && !isFetching,
    /** The last response was an error, even if another request is running. */
    hasFailed,
    fetchNextPage,
    /** Replaces a running request, whose response may be older than the user's last change. */
    refetch: useCallback(() => QueryFunctions.refetchQuery(latestKey.current), []),
    /** For the end of a scroll: loads the next page if there is one, after a running refetch. */
    onFetchMore: async () => {
      if (list.length === 0 || !hasNextPage) return;
      wantedPages.current = pageCount + 1;
      if (!isFetching) await fetchNextPage({ cancelRefetch: false });
    },
  };
};
