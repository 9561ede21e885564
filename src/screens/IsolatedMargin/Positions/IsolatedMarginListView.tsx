/*
 * Lists positions as cards below a header that scrolls with them. While loading, a single `null`
 * row takes the place of the positions and is drawn as a spinner, so the same list and header stay
 * mounted.
 */
import { type ComponentType, memo } from 'react';
import { PaginatedList } from '#/components';
import { SvActivityIndicator, SvItemSeparator, SvView } from '#/kit';
import type { IsolatedMarginPosition as PositionRecord } from '#/services/isolatedMargin/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { PositionCard } from './PositionCard';

/**
 * A constant outside the component, so that the list gets the same array on every render while
 * loading.
 */
const LOADING_ROW = [null];

/**
 * The loading row has the key "undefined", as `null` has no bot id.
 */
const keyOf = (position: PositionRecord | null) => String(position?.botId);

type IsolatedMarginListViewProps = {
  /** Rendered above the rows. */
  Header: ComponentType;
  isLoading: boolean;
  /**
   * Compared by reference: a changed position needs a new array to show up.
   */
  positions: PositionRecord[];
  hasNextPage: boolean;
  /**
   * Not compared, so the list may hold the callback of an earlier render. For `onRetry`, just its
   * presence is compared.
   */
  onFetchMore: () => unknown;
  onRetry?: () => unknown;
};

export const IsolatedMarginListView = memo(
  ({
    Header,
    isLoading,
    positions,
    hasNextPage,
    onFetchMore,
    onRetry,
  }: IsolatedMarginListViewProps) => (
    <PaginatedList<PositionRecord | null>
      noListLayout
      // Otherwise an empty list would use another component, which would remount the form.
      noFlatList
      withFields
      list={isLoading ? LOADING_ROW : positions}
      keyExtractor={keyOf}
      renderItem={({ item }) => (
        <SvView style={GlobalStyles.px4}>
          {item ? <PositionCard position={item} /> : <SvActivityIndicator />}
        </SvView>
      )}
      isLoading={isLoading}
      hasMore={hasNextPage}
      onFetchMore={onFetchMore}
      onRetry={onRetry}
      ListHeaderComponent={<Header />}
      ListHeaderComponentStyle={GlobalStyles.mb4}
      ItemSeparatorComponent={SvItemSeparator}
    />
  ),
  (before, after) =>
    before.positions === after.positions &&
    before.isLoading === after.isLoading &&
    before.hasNextPage === after.hasNextPage &&
    Boolean(before.onRetry) === Boolean(after.onRetry),
);
