/*
 * Builds the wallet page as one virtualized list whose header holds the overview card and the
 * tabs. Only the currencies are list rows. On the accounts tab the data is empty, and the accounts
 * are drawn through the slot for an empty list. Switching tabs therefore keeps the same list and
 * header mounted.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { Fragment, useMemo, useRef, useState } from 'react';
import { RefreshControl } from 'react-native';
import { PaginatedListFailed } from '#/components';
import { WalletFunctions } from '#/data/money/walletFigures';
import { useInvalidateFunds } from '#/data/requests/invalidate';
import { useFocusScrollTop, useListScroller } from '#/data/ui/screenEvents';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvDivider, SvItemSeparator, SvView } from '#/kit';
import { rowWithErrorBoundary } from '#/kit/RowBoundary';
import { useRefreshLook } from '#/kit/SvScrollView';
import { EmptyList } from '#/layouts';
import type { CurrencyFundDetails } from '#/models/currencyFundDetails';
import { GlobalStyles } from '#/theme/globalStyles';
import { WalletAccountItem } from './WalletAccountItem';
import { type ListTab, WalletActionBarView } from './WalletActionBarView';
import { useWalletContext } from './WalletContext';
import { WalletCurrencyItem } from './WalletCurrencyItem';
import { WalletHeader } from './WalletHeader';

/**
 * One shared array, so on the accounts tab the list gets the same data reference even when new
 * prices produce new funds.
 */
const NO_CURRENCIES: CurrencyFundDetails[] = [];
/** Keeps the scroll offset when new prices change the order of the currencies. */
const STAY = { disabled: true };

const keyOf = ({ currencyId }: CurrencyFundDetails) => String(currencyId);

const DataListAccounts = () => {
  const { funds } = useWalletContext();
  return (
    <SvView>
      {funds.map((detail, index) => (
        <Fragment key={detail.accountType}>
          {index > 0 ? <SvDivider style={GlobalStyles.mx4} /> : null}
          <WalletAccountItem userFundDetail={detail} />
        </Fragment>
      ))}
    </SvView>
  );
};

/** Replaces the rows of the currencies if there are none, or if the accounts are selected. */
const WithoutCurrencies = ({ tab }: { tab: ListTab }) => {
  const { funds, fundsIsLoading, fundsIsError } = useWalletContext();
  const { invalidateKey } = useInvalidateFunds();
  // Comes before the check of the tab, so a failed first load offers a retry on both tabs. If
  // funds are already there, an error leaves them on screen.
  if (fundsIsError && funds.length === 0) return <PaginatedListFailed onRetry={invalidateKey} />;
  if (tab === 'accounts') return <DataListAccounts />;
  // Draws nothing while loading, so the empty message does not flash before the first funds
  // arrive.
  return fundsIsLoading ? null : <EmptyList />;
};

export const WalletView = () => {
  const { colors } = useAppTheme();
  const refreshLook = useRefreshLook();
  const { funds, refreshWallet } = useWalletContext();
  const [tab, setTab] = useState<ListTab>('accounts');
  const page = useRef<FlashListRef<CurrencyFundDetails>>(null);
  useFocusScrollTop(useListScroller(page));

  // Grouping runs only while the currencies are selected, so price updates cost nothing here on
  // the accounts tab.
  const currencies = useMemo(
    () => (tab === 'currencies' ? WalletFunctions.calcGroupByCurrencyId(funds) : NO_CURRENCIES),
    [tab, funds],
  );
  // One set for the life of the view, changed in place by the rows and never replaced. It lies
  // above the list, so expanded rows are remembered when they scroll away or the tab changes.
  const [openIds] = useState(() => new Set<number>());
  // Built once, since openIds never changes. A new row renderer in each render would make the list
  // draw its rows again for nothing.
  const drawRow = useMemo(
    () =>
      rowWithErrorBoundary(
        ({ item }: { item: CurrencyFundDetails }) => (
          <WalletCurrencyItem currencyFundDetails={item} openIds={openIds} />
        ),
        keyOf,
      ),
    [openIds],
  );

  // The pull control is fixed at not refreshing, so a pull only starts the refresh. Progress shows
  // on the refresh button of the action bar, which reads the loading flag.
  return (
    <FlashList
      ref={page}
      data={currencies}
      keyExtractor={keyOf}
      maintainVisibleContentPosition={STAY}
      renderItem={drawRow}
      ItemSeparatorComponent={SvDivider}
      ListHeaderComponent={
        <>
          <WalletHeader />
          <SvItemSeparator size={8} style={{ backgroundColor: colors.background }} />
          <WalletActionBarView tab={tab} setTab={setTab} />
        </>
      }
      ListEmptyComponent={<WithoutCurrencies tab={tab} />}
      showsVerticalScrollIndicator={false}
      refreshControl={
        <RefreshControl {...refreshLook} refreshing={false} onRefresh={refreshWallet} />
      }
    />
  );
};
