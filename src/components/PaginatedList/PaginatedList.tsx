import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ComponentType, type ReactElement, type ReactNode, useMemo, useRef } from 'react';
import { FlatList, RefreshControl, type StyleProp, type ViewStyle } from 'react-native';
import { BackToTopButton } from '#/components/BackToTopButton/BackToTopButton';
import { useBackToTopButton } from '#/data/ui/useBackToTopButton';
import { SvView } from '#/kit';
import { boundedRow } from '#/kit/RowBoundary';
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
  /** The rows of all pages so far. */
  list?: readonly Item[];
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
  /** For rows that hold something of their own, such as an open sheet: each keeps it, wherever it moves. */
  keyExtractor?: (item: Item) => string;
  /** Another page can be asked for. */
  hasMore?: boolean;
  /** The first page is under way. */
  isLoading?: boolean;
  /** Asks for the next page; the owner sees to it that this is done once at a time. */
  onFetchMore?: () => unknown;
  /** By a pull; only framed lists have it. */
  onRefresh?: () => unknown;
  /** Given when the last call failed: offers another try instead of "nothing found" or a next page. */
  onRetry?: () => unknown;
  /** In place of the spinner of a framed list. */
  loadingSlot?: ReactNode;
  emptyComponent?: ComponentType;
  /** Also an empty list can be pulled and keeps its place. */
  noFlatList?: boolean;
  /** The rows alone, without loading state and refresh. */
  noListLayout?: boolean;
  withBackToTop?: boolean;
  /** The header has fields: the one that is typed in stands above the keyboard. */
  withFields?: boolean;
  bounces?: boolean;
  nestedScrollEnabled?: boolean;
  ListHeaderComponent?: ReactElement | null;
  ListHeaderComponentStyle?: StyleProp<ViewStyle>;
  ItemSeparatorComponent?: ComponentType;
  contentContainerStyle?: ViewStyle;
};

/** What is new comes in sight at the top, instead of above it. */
const SHOW_NEW_ROWS = { disabled: true };
const FOOTER_STYLE = [GlobalStyles.p4, GlobalStyles.alignItemsCenter];
const MIDDLE = [GlobalStyles.flexGrow, GlobalStyles.justifyContentCenter];

/** A server list that grows as one scrolls; whoever owns it fetches the pages. */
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
  const drawRow = useMemo(() => boundedRow(renderItem, keyExtractor), [renderItem, keyExtractor]);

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
          // Never "refreshing": the pull starts the work, and the rows show its outcome.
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
