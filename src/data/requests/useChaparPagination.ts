import { hashKey, type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { readRows } from '#/services/chapar/readRows';
import type { ChaparResult, PagedList } from '#/services/chapar/types';
import { unique } from '#/utils/arrayUtils';
import { growingList } from './growingList';

interface PageContext {
  /** Index of the page, 0 first, unless `nextPageParam` counts otherwise. */
  pageParam: number;
}

type Page<TRow> = ChaparResult<PagedList<TRow>>;

interface PaginationOptions<TRow, TItem> {
  queryKey: QueryKey;
  queryFn: (context: PageContext) => Promise<Page<TRow>>;
  /** Turns each row into what the list shows, often its model. */
  select?: (row: TRow) => TItem;
  /** What tells rows apart: one that comes first between two pages moves another onto both. */
  uniqueBy?: keyof TRow;
  /** Where the next page begins, for lists that rows leave while they are read. */
  nextPageParam?: (pages: Page<TRow>[]) => number;
  /** When false the list waits for `refetch`. */
  enabled?: boolean;
  staleTime?: number;
  /** Seconds. */
  refetchInterval?: number;
}

/** Where a page begins, and what the list was like when the page before it came. */
interface PageStart {
  number: number;
  count?: number;
  size?: number;
}

/** A server list that grows page by page. Screens that use the same key share one list. */
export const useChaparPagination = <TRow, TItem = TRow>({
  queryKey,
  queryFn,
  select,
  uniqueBy,
  nextPageParam,
  enabled,
  staleTime,
  refetchInterval,
}: PaginationOptions<TRow, TItem>) => {
  // A failed page must not be held as an empty one: the next try asks for the same page again.
  const load = async (pageParam: number) => {
    const page = await queryFn({ pageParam });
    if (!page.success) throw new Error('The page could not be loaded');
    return page;
  };

  /** Rows that have left the list since moved others from this page onto those before it. */
  const loadMovedRows = async ({ number, count = 0, size = 0 }: PageStart, page: Page<TRow>) => {
    const left = count - (page.data?.pagination?.count ?? count);
    if (!uniqueBy || nextPageParam || left <= 0 || size === 0) return [];
    const first = Math.max(number - Math.ceil(left / size), 0);
    const pages = Array.from({ length: number - first }, (_, i) => load(first + i));
    return (await Promise.all(pages)).flatMap(({ data }) => data?.dataList ?? []);
  };

  const query = useInfiniteQuery({
    queryKey,
    queryFn: async ({ pageParam }) => {
      const page = await load(pageParam.number);
      const moved = await loadMovedRows(pageParam, page);
      return page.data && moved.length > 0
        ? { ...page, data: { ...page.data, dataList: [...moved, ...page.data.dataList] } }
        : page;
    },
    initialPageParam: { number: 0 } as PageStart,
    getNextPageParam: (last, pages): PageStart => ({
      number: nextPageParam ? nextPageParam(pages) : pages.length,
      count: last.data?.pagination?.count,
      size: pages[0]?.data?.dataList.length,
    }),
    enabled,
    staleTime,
    refetchInterval: refetchInterval ? refetchInterval * 1000 : undefined,
  });
  const { data } = query;

  // biome-ignore lint/correctness/useExhaustiveDependencies: callers write `select` in place, so it is new at each drawing
  const { list, count, isAtEnd } = useMemo(() => {
    const allRows = data?.pages.flatMap((page) => page.data?.dataList ?? []) ?? [];
    const rows = uniqueBy ? unique(allRows, uniqueBy) : allRows;
    return {
      list: select ? readRows(rows, (row) => select(row)) : (rows as unknown as TItem[]),
      count: data?.pages[0]?.data?.pagination?.count ?? 0,
      // Rows that could not be read are missing for good.
      isAtEnd: data?.pages.at(-1)?.data?.dataList.length === 0,
    };
  }, [data]);

  return {
    ...growingList(query, list, count > list.length && !isAtEnd),
    /** Tells this list from one that is narrowed otherwise. */
    listKey: hashKey(queryKey),
    count,
    dataUpdatedAt: query.dataUpdatedAt,
  };
};
