import type { ReactElement } from 'react';
import { PaginatedList } from '#/components/PaginatedList/PaginatedList';
import { SvItemSeparator } from '#/kit';

export type HistoryListProps<Item> = {
  list: readonly Item[];
  /** Identifies the list. When it changes, the list starts at its first row again. */
  listKey?: string;
  isLoading: boolean;
  isError: boolean;
  hasNextPage?: boolean;
  onFetchMore?: () => unknown;
  refetch: () => unknown;
  renderItem: (row: { item: Item }) => ReactElement | null;
};

/** Lets the last row be scrolled above the back-to-top button. */
const END = { paddingBottom: 32 };

/** A paginated list of the user's history that fills the screen. */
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
