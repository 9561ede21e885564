/*
 * Shows the spot wallet as one virtualized list, in which the link for small funds, the search bar
 * and the empty state are rows like the funds. The context gives the funds and filters, `rows`
 * turns them into list data, and `drawRow` picks the component for each row. The list ref is
 * shared by the button that scrolls to the top, the scroll on focus and the search bar, which
 * scrolls itself into view.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useMemo, useRef } from 'react';
import { RefreshControl } from 'react-native';
import { BACK_TO_TOP_SPACE, BackToTopButton } from '#/components';
import { useFocusScrollTop } from '#/data/ui/screenEvents';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useBackToTopButton } from '#/data/ui/useBackToTopButton';
import { rowWithErrorBoundary } from '#/kit/RowBoundary';
import { useRefreshLook } from '#/kit/SvScrollView';
import { SortingFunctions } from '#/models/sorting';
import type { UserFund } from '#/models/userFund';
import { useWindowSize } from '#/platform/windowSize';
import { NoFunds } from '../NoFunds';
import { WalletItem } from './WalletItem';
import { useWalletSpotContext } from './WalletSpotContext';
import { WalletSpotHeader } from './WalletSpotHeader';
import { WalletSpotSearchBarView } from './WalletSpotSearchBarView';
import { WalletSpotSearchSmallFundsView } from './WalletSpotSearchSmallFundsView';

/**
 * Strings stand for the fixed rows and objects for funds, so `typeof` is enough to tell them
 * apart.
 */
type Row = 'SmallFunds' | 'SearchBar' | 'emptyList' | UserFund;

/**
 * Index of `'SearchBar'` in `rows`. The list header isn't a row and doesn't count. Keep this in
 * step with the order in which `rows` is built.
 */
const SEARCH_ROW = 1;
/** Added to the window's height, so that even a short list can scroll the search bar to the top. */
const EXTRA_HEIGHT = 300;

/**
 * A numeric id as text can't clash with the names of the fixed rows. It relies on each currency
 * occurring once among the funds.
 */
const keyOf = (row: Row) => (typeof row === 'string' ? row : String(row.currencyId));
/**
 * FlashList reuses views among rows of the same type. One type for all funds lets them share
 * views, and keeps a fund from being drawn into the view of the search bar.
 */
const typeOf = (row: Row) => (typeof row === 'string' ? row : 'fund');

const NoSpotFunds = () => <NoFunds accountType="MAIN" wallet={useWalletSpotContext()} />;

export const WalletSpotView = () => {
  const { colors } = useAppTheme();
  const { height } = useWindowSize();
  const refreshLook = useRefreshLook();
  const { funds, search, hideSmallFunds, refreshWallet } = useWalletSpotContext();
  const list = useRef<FlashListRef<Row>>(null);
  const { fadeAnim, handleScroll, scrollToTop } = useBackToTopButton(list);
  useFocusScrollTop(list);

  const rows = useMemo((): Row[] => {
    const sorted = SortingFunctions.sortWallet(funds, {
      hideSmallFunds,
      searchKey: search,
      showRialCurrencyFirst: true,
    });
    // The empty state is a row too, so the search bar stays on screen and the user can still
    // change a search that finds nothing.
    return ['SmallFunds', 'SearchBar', ...(sorted.length > 0 ? sorted : ['emptyList' as const])];
  }, [funds, hideSmallFunds, search]);

  // The layout counts from the first row, so the header's height is added: with a header of 200
  // and the search bar 56 below it, the offset is 256. Before the row has a layout, nothing
  // happens.
  const showSearch = () => {
    const { current } = list;
    const row = current?.getLayout(SEARCH_ROW);
    // `scrollToIndex` would not scroll past the end of the last row.
    if (row) {
      current?.scrollToOffset({ offset: current.getFirstItemOffset() + row.y, animated: true });
    }
  };
  // After the three string checks only a fund is left. The last one has no divider: with 3 funds
  // there are 5 rows, and index 4 is the last.
  const drawRow = rowWithErrorBoundary(({ item, index }: { item: Row; index: number }) => {
    if (item === 'SmallFunds') return <WalletSpotSearchSmallFundsView />;
    if (item === 'SearchBar') return <WalletSpotSearchBarView onScrollToIndex={showSearch} />;
    if (item === 'emptyList') return <NoSpotFunds />;
    return <WalletItem fund={item} isLast={index === rows.length - 1} />;
  });

  // `refreshing` stays false, so the pull starts a refresh but the control doesn't keep spinning
  // until the data arrives.
  return (
    <>
      <FlashList
        ref={list}
        data={rows}
        keyExtractor={keyOf}
        getItemType={typeOf}
        renderItem={drawRow}
        ListHeaderComponent={<WalletSpotHeader />}
        ListHeaderComponentStyle={{ backgroundColor: colors.background, paddingBottom: 8 }}
        contentContainerStyle={{
          minHeight: height + EXTRA_HEIGHT,
          paddingBottom: BACK_TO_TOP_SPACE,
        }}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        refreshControl={
          <RefreshControl {...refreshLook} refreshing={false} onRefresh={refreshWallet} />
        }
        onScroll={handleScroll}
      />
      <BackToTopButton visible={fadeAnim} onPress={scrollToTop} />
    </>
  );
};
