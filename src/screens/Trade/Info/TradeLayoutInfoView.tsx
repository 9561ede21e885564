/*
 * Holds the tabs below the trade form and runs the open orders query for them. The query result
 * feeds the tab title and the list, and the filter state that the list toggles goes back into the
 * query. The memo compares only the pair id and the account type, so other renders of the parent
 * don't reach the tabs.
 */
import { useIsFocused } from '@react-navigation/native';
import { memo, useMemo } from 'react';
import { AppbarActions } from '#/components';
import { AccountType } from '#/constants/enums';
import { useTradeOpenOrders } from '#/data/money/openOrders';
import { useAppNavigation } from '#/data/ui/navigation';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvTabView, SvView } from '#/kit';
import type { Pair } from '#/models/pair';
import { GlobalStyles } from '#/theme/globalStyles';
import { InfoAssetsTab } from './InfoAssetsTab';
import { InfoOpenOrdersTab } from './InfoOpenOrdersTab';

type TradeLayoutInfoViewProps = { pair: Pair; accountType: AccountType };

/**
 * Defined outside the component so that each render passes the same object.
 */
const TITLES = { variant: 'caption-medium' } as const;

/** Tabs with the user's open orders and assets. */
export const TradeLayoutInfoView = memo(
  ({ pair, accountType }: TradeLayoutInfoViewProps) => {
    const text = useText();
    const { navigate } = useAppNavigation();
    const isFocused = useIsFocused();
    // The filter starts switched on: at first only orders in this market are requested.
    const { open: hideOthers, onToggle } = useOpenClose(true);
    const { pairId } = pair;
    const { orders, isOutdated, isKnown, isLoading, isError, refetch } = useTradeOpenOrders({
      hideOthers,
      accountType,
      pairId,
    });

    // Away from the screen the list is replaced by an empty box, which also ends its socket hook.
    // The query above stays in place, so the title can still show the count.
    const openOrders = isFocused ? (
      <InfoOpenOrdersTab
        pair={pair}
        orders={orders}
        hideOther={hideOthers}
        isOutdated={isOutdated}
        isRefetching={isLoading}
        isFailed={isError}
        onChange={onToggle}
      />
    ) : (
      <SvView style={{ height: 100 }} />
    );
    // Without `isKnown`, an empty array that only means "not loaded yet" would be shown as a count
    // of 0.
    const openOrdersTitle = isKnown
      ? text('openOrdersCount', { count: String(orders.length) })
      : text('openOrders');
    const tabs = [
      { path: 'openOrders', title: openOrdersTitle, component: openOrders },
      { path: 'assets', title: text('assets'), component: <InfoAssetsTab /> },
    ];

    // Cross margin accounts open a different history screen from the other account types.
    const history =
      accountType === AccountType.CROSS_MARGIN ? 'TRANSACTIONS_MARGIN' : 'ORDERS_SPOT';
    const actions = useMemo(
      () => [
        { icon: 'refresh', onPress: () => void refetch() },
        { icon: 'list_alt', onPress: () => navigate(history, {}) },
      ],
      [refetch, navigate, history],
    );

    return (
      <SvTabView
        isV2
        autoWidth
        tabs={tabs}
        tabBarViewControllerProps={TITLES}
        // `InfoOpenOrdersTab` refetches changed orders, but only while its tab is selected.
        onChange={(tab) => {
          if (tab === 'openOrders') void refetch();
        }}
        action={<AppbarActions withHelp={false} actions={actions} style={GlobalStyles.px2} />}
      />
    );
  },
  (before, after) =>
    before.pair.pairId === after.pair.pairId && before.accountType === after.accountType,
);
