import { type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { readRows } from '#/services/chapar/readRows';
import type { ChaparResult, CursorPagedList } from '#/services/chapar/types';
import { answered } from './answered';
import { growingList } from './growingList';

/** The cursor in the address of a next page, as it is written there: the service decodes it. */
export const extractCursorFromURL = (url?: string | null): string | undefined =>
  [...(url?.split('#')[0] ?? '').matchAll(/[?&]cursor=([^&]*)/g)].at(-1)?.[1] || undefined;

interface CursorPaginationOptions<TRow, TItem> {
  queryKey: QueryKey;
  queryFn: (context: { pageParam?: string }) => Promise<ChaparResult<CursorPagedList<TRow>>>;
  /** Turns each row into what the list shows, often its model. */
  select?: (row: TRow) => TItem;
  enabled?: boolean;
  /** Milliseconds. */
  refetchInterval?: number;
}

/** A growing list whose pages each name the next one. */
export const useChaparCursorPagination = <TRow, TItem = TRow>({
  queryKey,
  queryFn,
  select,
  enabled = true,
  refetchInterval,
}: CursorPaginationOptions<TRow, TItem>) => {
  const query = useInfiniteQuery({
    queryKey,
    // A failed page must not be held as the last one: the next try asks for the same page again.
    queryFn: ({ pageParam }) => answered(queryFn({ pageParam })),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: (page) => extractCursorFromURL(page.data?.pagination.next),
    enabled,
    refetchInterval,
  });
  const { data } = query;

  // biome-ignore lint/correctness/useExhaustiveDependencies: callers write `select` in place, so it is new at each drawing
  const list = useMemo(() => {
    const rows = data?.pages.flatMap((page) => page.data?.dataList ?? []) ?? [];
    return select ? readRows(rows, (row) => select(row)) : (rows as unknown as TItem[]);
  }, [data]);

  return growingList(query, list, query.hasNextPage);
};
