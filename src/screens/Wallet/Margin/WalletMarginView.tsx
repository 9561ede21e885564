/*
 * Lists the funds of the margin wallet below its totals, filtered and sorted by the user's
 * preferences. The action bar and the message for an empty list are rows of the list too, marked
 * by strings among the funds. Funds come from the context, pass through the filters and become
 * rows, and one function draws each kind.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useMemo, useRef } from 'react';
import { RefreshControl } from 'react-native';
import { BackToTopButton } from '#/components';
import { useFocusScrollTop } from '#/data/ui/screenEvents';
import { useBackToTopButton } from '#/data/ui/useBackToTopButton';
import { useText } from '#/data/ui/useText';
import { SvText } from '#/kit';
import { rowWithErrorBoundary } from '#/kit/RowBoundary';
import { useRefreshLook } from '#/kit/SvScrollView';
import { SortingFunctions } from '#/models/sorting';
import type { UserFund } from '#/models/userFund';
import { GlobalStyles } from '#/theme/globalStyles';
import { NoFunds } from '../NoFunds';
import { WalletItem } from './WalletItem';
import { WalletMarginActionBarView } from './WalletMarginActionBarView';
import { useWalletMarginContext } from './WalletMarginContext';
import { WalletMarginHeader } from './WalletMarginHeader';

type Row = 'actionBar' | 'emptyList' | UserFund;

/**
 * A currency id is the key of its row, so each currency should be listed once. The strings can't
 * collide with the numeric ids.
 */
const keyOf = (row: Row) => (typeof row === 'string' ? row : String(row.currencyId));
/**
 * Separate types keep FlashList from recycling the action bar's view for a fund.
 */
const typeOf = (row: Row) => (typeof row === 'string' ? row : 'fund');

/**
 * Also drawn while the first load runs or after it fails, as there are no funds then either. The
 * context passed on carries the flags that tell these cases apart.
 */
const NoMarginFunds = () => (
  <NoFunds accountType="CROSS_MARGIN" wallet={useWalletMarginContext()} />
);

const WalletMarginFooterView = () => (
  <SvText
    variant="subtitle2-regular"
    color="textSecondary"
    textAlign="center"
    style={GlobalStyles.p4}
  >
    {useText({ namespace: 'margin' })('wallet.table.noMoreRecords')}
  </SvText>
);

const drawRow = rowWithErrorBoundary(({ item }: { item: Row }) => {
  if (item === 'actionBar') return <WalletMarginActionBarView />;
  return item === 'emptyList' ? <NoMarginFunds /> : <WalletItem fund={item} />;
});

export const WalletMarginView = () => {
  const refreshLook = useRefreshLook();
  const { funds, hideSmallFunds, showDebts, refreshWallet } = useWalletMarginContext();
  const list = useRef<FlashListRef<Row>>(null);
  const { fadeAnim, handleScroll, scrollToTop } = useBackToTopButton(list);
  useFocusScrollTop(list);

  // The sorting also hides small funds if that filter is on. The debt filter runs on what is left:
  // of two funds with debts of 0 and 5, only the second stays when showDebts is on.
  const shown = useMemo(
    () =>
      SortingFunctions.sortWallet(funds, { hideSmallFunds, showRialCurrencyFirst: false }).filter(
        ({ debt }) => !showDebts || debt !== 0,
      ),
    [funds, hideSmallFunds, showDebts],
  );
  // Judged by the filtered funds, because the rows always contain the action bar and the list
  // itself never counts as empty.
  const isEmpty = shown.length === 0;
  // Two funds give three rows, and no funds give the action bar and the message. The bar has to
  // stay in both cases, or a filter that hides everything couldn't be switched off again.
  const rows = useMemo(
    (): Row[] => ['actionBar', ...(isEmpty ? (['emptyList'] as const) : shown)],
    [shown, isEmpty],
  );

  return (
    <>
      <FlashList
        ref={list}
        data={rows}
        keyExtractor={keyOf}
        getItemType={typeOf}
        renderItem={drawRow}
        ListHeaderComponent={<WalletMarginHeader />}
        ListFooterComponent={isEmpty ? null : <WalletMarginFooterView />}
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
