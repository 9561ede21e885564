/*
 * Shows the history of conversions as a paginated list with the trade form as its header. Form and
 * history therefore scroll together.
 */
import { type ComponentType, memo } from 'react';
import { PaginatedList } from '#/components';
import { SvItemSeparator, SvLoader, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { ConvertHistoryListItem } from './ConvertHistoryListItem';
import type { Convert } from './convertOrder';

/**
 * Loading is shown as a single null item, which `renderItem` turns into the loader. The header
 * stays in place above it.
 */
const LOADING_ROW = [null];

const LoadingRow = () => (
  <SvView center>
    <SvLoader />
  </SvView>
);

type ConvertListViewProps = {
  /** Rendered above the rows. */
  Header: ComponentType;
  /**
   * While true, the loader replaces the orders, even if some are present.
   */
  isLoading: boolean;
  orders: Convert[];
  hasNextPage: boolean;
  onFetchMore: () => unknown;
  onRetry?: () => unknown;
};

/**
 * Pass a `Header` defined at module level. A new function on each render would be a new component
 * type to React, which would remount the form and make `memo` useless.
 */
export const ConvertListView = memo(
  ({ Header, isLoading, orders, hasNextPage, onFetchMore, onRetry }: ConvertListViewProps) => (
    <PaginatedList<Convert | null>
      noListLayout
      // Otherwise an empty history would use another component, which would remount the form.
      noFlatList
      withBackToTop
      list={isLoading ? LOADING_ROW : orders}
      renderItem={({ item }) =>
        item ? <ConvertHistoryListItem key={item.id} order={item} /> : <LoadingRow />
      }
      isLoading={isLoading}
      hasMore={hasNextPage}
      onFetchMore={onFetchMore}
      onRetry={onRetry}
      ListHeaderComponent={<Header />}
      ListHeaderComponentStyle={GlobalStyles.mb4}
      ItemSeparatorComponent={SvItemSeparator}
      contentContainerStyle={{ paddingBottom: 24 }}
    />
  ),
);
