import type { InfiniteData, UseInfiniteQueryResult } from '@tanstack/react-query';

/** Turns an infinite query into what list screens need. */
export const growingList = <TPage, TParam, TItem>(
  query: UseInfiniteQueryResult<InfiniteData<TPage, TParam>>,
  list: TItem[],
  hasNextPage: boolean,
) => {
  const { isFetching, isFetchingNextPage, fetchNextPage } = query;
  return {
    data: query.data,
    list,
    hasNextPage,
    isLoading: query.isLoading && !isFetchingNextPage,
    /** No response yet, whether or not a request has been sent. */
    isPending: query.isPending,
    isRefetching: query.isRefetching && !isFetchingNextPage,
    /** The last request failed, and no other is running. */
    isError: query.isError && !isFetching,
    /** The last response was an error, even if another request is running. */
    hasFailed: query.isError,
    fetchNextPage,
    refetch: query.refetch,
    /** For the end of a scroll: loads the next page if there is one and no request is running. */
    onFetchMore: async () => {
      if (list.length > 0 && hasNextPage && !isFetching) {
        await fetchNextPage({ cancelRefetch: false });
      }
    },
  };
};
