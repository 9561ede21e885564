import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ComponentType, type ReactElement, type ReactNode, useMemo, useRef } from 'react';
import { FlatList, RefreshControl, type StyleProp, type ViewStyle } from 'react-native';
import { BackToTopButton } from '#/components/BackToTopButton/BackToTopButton';
import { useBackToTopButton } from '#/data/ui/useBackToTopButton';
import { SvView } from '#/kit';
import { rowWithErrorBoundary } from '#/kit/RowBoundary';
import { useRefreshLook } from '#/kit/SvScrollView';
import { ListLayout } from '#/layouts';
import { drawFieldsScroller } from '#/layouts/FormScrollView';
import { GlobalStyles } from '#/theme/globalStyles';
import {
  PaginatedListEmpty,
  PaginatedListFailed,
  PaginatedListFooter,
  PaginatedListMoreFailed,
  PaginatedListNoMoreRecords,
} from './slots';

type PaginatedListProps<Item> = {
  /** The rows of all loaded pages. */
  list?: readonly Item[];
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
  /** Lets the state of a row, such as an open sheet, stay with its item when rows move. */
  keyExtractor?: (item: Item) => string;
  /** There are more pages to load. */
  hasMore?: boolean;
  /** The first page is loading. */
  isLoading?: boolean;
  /** Loads the next page. The caller must ignore calls while a page is loading. */
  onFetchMore?: () => unknown;
  /** Called by pull-to-refresh. Has no effect with `noListLayout`. */
  onRefresh?: () => unknown;
  /** Set if the last request failed: shows a retry button, and never "nothing found". */
  onRetry?: () => unknown;
  /** Replaces the loading spinner. Has no effect with `noListLayout`. */
  loadingSlot?: ReactNode;
  emptyComponent?: ComponentType;
  /** Keeps the same list while it is empty, so that pull-to-refresh still works. */
  noFlatList?: boolean;
  /**
   * Leaves out the loading spinner and pull-to-refresh, and ignores `bounces` and
   * `nestedScrollEnabled`.
   */
  noListLayout?: boolean;
  withBackToTop?: boolean;
  /** Set if the header contains fields: the focused field is kept above the keyboard. */
  withFields?: boolean;
  bounces?: boolean;
  nestedScrollEnabled?: boolean;
  ListHeaderComponent?: ReactElement | null;
  ListHeaderComponentStyle?: StyleProp<ViewStyle>;
  ItemSeparatorComponent?: ComponentType;
  contentContainerStyle?: ViewStyle;
};

/** Without this, rows that are added at the top would stay hidden above the visible ones. */
const SHOW_NEW_ROWS = { disabled: true };
const FOOTER_STYLE = [GlobalStyles.p4, GlobalStyles.alignItemsCenter];
const MIDDLE = [GlobalStyles.flexGrow, GlobalStyles.justifyContentCenter];

/** A list that loads more pages as the user scrolls. The caller fetches them. */
export const PaginatedList = <Item,>({
  list,
  renderItem,
  keyExtractor,
  hasMore = false,
  isLoading = false,
  onFetchMore,
  onRefresh,
  onRetry,
  loadingSlot,
  emptyComponent: Empty = PaginatedListEmpty,
  noFlatList = false,
  noListLayout = false,
  withBackToTop = false,
  withFields = false,
  bounces,
  nestedScrollEnabled,
  ListHeaderComponent,
  ListHeaderComponentStyle,
  ItemSeparatorComponent,
  contentContainerStyle,
}: PaginatedListProps<Item>) => {
  const rows = useRef<FlashListRef<Item>>(null);
  const { fadeAnim, handleScroll, scrollToTop } = useBackToTopButton(rows);
  const refreshLook = useRefreshLook();
  const drawRow = useMemo(
    () => rowWithErrorBoundary(renderItem, keyExtractor),
    [renderItem, keyExtractor],
  );

  const isEmpty = list?.length === 0;
  const empty = onRetry ? <PaginatedListFailed onRetry={onRetry} /> : <Empty />;
  const header = { ListHeaderComponent, ListHeaderComponentStyle };

  if (isEmpty && !isLoading && !noFlatList) {
    return (
      <FlatList
        {...header}
        data={[]}
        renderItem={null}
        ListEmptyComponent={<SvView style={MIDDLE}>{empty}</SvView>}
        contentContainerStyle={GlobalStyles.flexGrow}
        showsVerticalScrollIndicator={false}
        showsHorizontalScrollIndicator={false}
      />
    );
  }

  const moreFooter = onRetry ? (
    <PaginatedListMoreFailed onRetry={onFetchMore} />
  ) : (
    <PaginatedListFooter />
  );
  const hasFooter = !isEmpty && !(noListLayout && isLoading);
  const framed = noListLayout
    ? undefined
    : {
        bounces,
        nestedScrollEnabled,
        refreshControl: onRefresh && (
          // `refreshing` stays false: the pull starts the request, the rows show its result.
          <RefreshControl {...refreshLook} refreshing={false} onRefresh={() => void onRefresh()} />
        ),
      };

  const content = (
    <>
      <FlashList
        ref={rows}
        {...header}
        {...framed}
        renderScrollComponent={withFields ? drawFieldsScroller : undefined}
        data={list}
        renderItem={drawRow}
        keyExtractor={keyExtractor}
        maintainVisibleContentPosition={SHOW_NEW_ROWS}
        ItemSeparatorComponent={ItemSeparatorComponent}
        ListEmptyComponent={isLoading ? null : empty}
        ListFooterComponent={
          hasFooter ? hasMore ? moreFooter : <PaginatedListNoMoreRecords /> : null
        }
        ListFooterComponentStyle={hasFooter ? FOOTER_STYLE : undefined}
        contentContainerStyle={contentContainerStyle}
        showsVerticalScrollIndicator={false}
        showsHorizontalScrollIndicator={false}
        onScroll={handleScroll}
        onEndReached={() => {
          if (!isLoading && hasMore) onFetchMore?.();
        }}
      />
      {withBackToTop ? <BackToTopButton visible={fadeAnim} onPress={scrollToTop} /> : null}
    </>
  );

  return noListLayout ? (
    content
  ) : (
    <ListLayout isLoading={isLoading} loadingSlot={loadingSlot}>
      {content}
    </ListLayout>
  );
};
