import { type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { readRows } from '#/services/chapar/readRows';
import type { ChaparResult, CursorPagedList } from '#/services/chapar/types';
import { rejectIfFailed } from './rejectIfFailed';
import { stopIfReplaced, useGrowingList } from './useGrowingList';

/** The cursor in the URL of the next page, still URL-encoded: the service decodes it. */
export const extractCursorFromURL = (url?: string | null): string | undefined =>
  [...(url?.split('#')[0] ?? '').matchAll(/[?&]cursor=([^&]*)/g)].at(-1)?.[1] || undefined;

interface CursorPaginationOptions<TRow, TItem> {
  queryKey: QueryKey;
  queryFn: (context: { pageParam?: string }) => Promise<ChaparResult<CursorPagedList<TRow>>>;
  /** Converts each row into a list item, often a model. */
  select?: (row: TRow) => TItem;
  enabled?: boolean;
  /** In milliseconds. */
  refetchInterval?: number;
}

/** A list that grows page by page; each page contains the URL of the next one. */
export const useChaparCursorPagination = <TRow, TItem = TRow>({
  queryKey,
  queryFn,
  select,
  enabled = true,
  refetchInterval,
}: CursorPaginationOptions<TRow, TItem>) => {
  const query = useInfiniteQuery({
    queryKey,
    // A failed page must reject: if it were cached, it would count as the last page.
    queryFn: async (context) => {
      const { pageParam } = context;
      if (pageParam !== undefined) stopIfReplaced(context);
      return rejectIfFailed(queryFn({ pageParam }));
    },
    initialPageParam: undefined as string | undefined,
    getNextPageParam: (page) => extractCursorFromURL(page.data?.pagination.next),
    enabled,
    refetchInterval,
  });
  const { data } = query;

  // biome-ignore lint/correctness/useExhaustiveDependencies: callers pass `select` inline, so it changes with every render
  const list = useMemo(() => {
    const rows = data?.pages.flatMap((page) => page.data?.dataList ?? []) ?? [];
    return select ? readRows(rows, (row) => select(row)) : (rows as unknown as TItem[]);
  }, [data]);

  return useGrowingList(queryKey, query, list, query.hasNextPage);
};
