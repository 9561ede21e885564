import type { InfiniteData, UseInfiniteQueryResult } from '@tanstack/react-query';

/** What a screen reads of a list that grows page by page. */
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
    /** Nobody has answered yet, whether somebody was asked or not. */
    isPending: query.isPending,
    isRefetching: query.isRefetching && !isFetchingNextPage,
    /** The last call failed, and no other try is under way. */
    isError: query.isError && !isFetching,
    fetchNextPage,
    refetch: query.refetch,
    /** For the end of a scroll: loads one more page when there is one and nothing is under way. */
    onFetchMore: async () => {
      if (list.length > 0 && hasNextPage && !isFetching) {
        await fetchNextPage({ cancelRefetch: false });
      }
    },
  };
};
