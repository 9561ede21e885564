import { hashKey, type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { readRows } from '#/services/chapar/readRows';
import type { ChaparResult, PagedList } from '#/services/chapar/types';
import { unique } from '#/utils/arrayUtils';
import { rejectIfFailed } from './rejectIfFailed';
import { stopIfReplaced, useGrowingList } from './useGrowingList';

interface PageContext {
  /** Zero-based index of the page, unless `nextPageParam` counts otherwise. */
  pageParam: number;
}

type Page<TRow> = ChaparResult<PagedList<TRow>>;

interface PaginationOptions<TRow, TItem> {
  queryKey: QueryKey;
  queryFn: (context: PageContext) => Promise<Page<TRow>>;
  /** Converts each row into a list item, often a model. */
  select?: (row: TRow) => TItem;
  /**
   * The field that identifies a row. If a new row is added between two requests, the last row of
   * the first page is also the first row of the second page, and would be listed twice.
   */
  uniqueBy?: keyof TRow;
  /** Overrides the next `pageParam`, for lists that lose rows while the user reads them. */
  nextPageParam?: (pages: Page<TRow>[]) => number;
  /** If false, nothing is loaded until `refetch`. */
  enabled?: boolean;
  staleTime?: number;
  /** In seconds. */
  refetchInterval?: number;
}

/**
 * The index of a page, with the list's total count at the previous request and the size of the
 * first page.
 */
interface PageStart {
  number: number;
  count?: number;
  size?: number;
}

/** A list that grows page by page. Components with the same query key share one list. */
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
  // A failed page must reject: if it were cached, it would count as an empty page.
  const load = (pageParam: number) => rejectIfFailed(queryFn({ pageParam }));

  /**
   * If rows were deleted since the previous request, later rows have moved to pages that are
   * already loaded: loads these pages again.
   */
  const loadMovedRows = async ({ number, count = 0, size = 0 }: PageStart, page: Page<TRow>) => {
    const left = count - (page.data?.pagination?.count ?? count);
    if (!uniqueBy || nextPageParam || left <= 0 || size === 0) return [];
    const first = Math.max(number - Math.ceil(left / size), 0);
    const pages = Array.from({ length: number - first }, (_, i) => load(first + i));
    return (await Promise.all(pages)).flatMap(({ data }) => data?.dataList ?? []);
  };

  const query = useInfiniteQuery({
    queryKey,
    queryFn: async (context) => {
      const { pageParam } = context;
      if (pageParam.number > 0) stopIfReplaced(context);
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
    meta: { isPagedList: true },
  });
  const { data } = query;

  // biome-ignore lint/correctness/useExhaustiveDependencies: callers pass `select` inline, so it changes with every render
  const { list, count, isAtEnd } = useMemo(() => {
    const allRows = data?.pages.flatMap((page) => page.data?.dataList ?? []) ?? [];
    const rows = uniqueBy ? unique(allRows, uniqueBy) : allRows;
    return {
      list: select ? readRows(rows, (row) => select(row)) : (rows as unknown as TItem[]),
      count: data?.pages[0]?.data?.pagination?.count ?? 0,
      // `list` lacks unreadable rows, so its length may never reach `count`.
      isAtEnd: data?.pages.at(-1)?.data?.dataList.length === 0,
    };
  }, [data]);

  return {
    ...useGrowingList(queryKey, query, list, count > list.length && !isAtEnd),
    /** Identifies the list with its filters, e.g. as a React `key`. */
    listKey: hashKey(queryKey),
    count,
    dataUpdatedAt: query.dataUpdatedAt,
  };
};
