import { type ComponentType, memo } from 'react';
import { PaginatedList } from '#/components/PaginatedList/PaginatedList';
import { SvItemSeparator, SvLoader, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { ConvertHistoryListItem } from './ConvertHistoryListItem';
import type { Convert } from './convertOrder';

const LOADING_ROW = [null];

const LoadingRow = () => (
  <SvView center>
    <SvLoader />
  </SvView>
);

type ConvertListViewProps = {
  /** Drawn above the rows. */
  Header: ComponentType;
  isLoading: boolean;
  orders: Convert[];
  hasNextPage: boolean;
  onFetchMore: () => unknown;
  onRetry?: () => unknown;
};

export const ConvertListView = memo(
  ({ Header, isLoading, orders, hasNextPage, onFetchMore, onRetry }: ConvertListViewProps) => (
    <PaginatedList<Convert | null>
      noListLayout
      // An empty history must not move the form, which is being typed in, into another list.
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
