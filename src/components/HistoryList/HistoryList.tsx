import type { ReactElement } from 'react';
import { PaginatedList } from '#/components/PaginatedList/PaginatedList';
import { SvItemSeparator } from '#/kit';

export type HistoryListProps<Item> = {
  list: readonly Item[];
  /** Another list is shown from its first row. */
  listKey?: string;
  isLoading: boolean;
  isError: boolean;
  hasNextPage?: boolean;
  onFetchMore?: () => unknown;
  refetch: () => unknown;
  renderItem: (row: { item: Item }) => ReactElement | null;
};

/** The last row can be scrolled out from under the way back to the top. */
const END = { paddingBottom: 32 };

/** Fills a screen with one of the user's histories, page by page. */
export const HistoryList = <Item,>({
  list,
  listKey,
  isLoading,
  isError,
  hasNextPage,
  onFetchMore,
  refetch,
  renderItem,
}: HistoryListProps<Item>) => (
  <PaginatedList
    key={listKey}
    noFlatList
    withBackToTop
    list={list}
    renderItem={renderItem}
    isLoading={isLoading}
    hasMore={hasNextPage}
    onFetchMore={onFetchMore}
    onRefresh={refetch}
    onRetry={isError ? refetch : undefined}
    ItemSeparatorComponent={SvItemSeparator}
    contentContainerStyle={END}
  />
);
