/*
 * Lays out the margin history as a row of tabs and keeps the navigation header in step with them.
 * The current tab comes from the context, and a change of tab is written back there through
 * setTab. The header is set through navigation options, with a filter button whose colour tells
 * whether the filter narrows the lists. The count of open orders is fetched here and returns
 * through the context into the first tab's title.
 */
import type {
  NativeStackHeaderProps,
  NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import { useLayoutEffect, useMemo } from 'react';
import { LoginChecker } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import type { RootStackParamList } from '#/constants/routes';
import { isNarrowed } from '#/data/money/orderLists';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvTabView } from '#/kit';
import { CardLayout, SvAppbar } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { useCountOpenOrders } from './marginHistory';
import {
  TransactionsMarginHistoryList,
  TransactionsMarginLiquidationHistory,
  TransactionsMarginOpenOrders,
  TransactionsMarginOrdersHistory,
} from './TransactionsMarginLists';
import { useTransactionsMarginContext } from './TransactionsMarginProvider';

/**
 * The path serves three purposes: the value of the route's tab parameter, the tab's identity and
 * the end of its translation key. The elements are created once, so a render of the view alone
 * hands React the same elements, and the lists update through their own hooks.
 */
const TABS = [
  { path: 'openOrders', component: <TransactionsMarginOpenOrders /> },
  { path: 'ordersHistory', component: <TransactionsMarginOrdersHistory type="executed" /> },
  { path: 'tradesHistory', component: <TransactionsMarginOrdersHistory type="traded" /> },
  { path: 'debt', component: <TransactionsMarginHistoryList type="DEBT" /> },
  { path: 'repayment', component: <TransactionsMarginHistoryList type="DEBT_REPAY" /> },
  { path: 'transfer', component: <TransactionsMarginHistoryList type="TRANSFER" /> },
  { path: 'interest', component: <TransactionsMarginHistoryList type="INTEREST_ADD" /> },
  { path: 'liquidationOrders', component: <TransactionsMarginOrdersHistory type="liquid" /> },
  { path: 'liquidationHistory', component: <TransactionsMarginLiquidationHistory /> },
] as const;

/**
 * These are the tabs whose queries use the order filter. The transaction and liquidation queries
 * ignore it, so a button there would have no effect.
 */
const FILTERED_TABS = ['openOrders', 'ordersHistory', 'tradesHistory', 'liquidationOrders'];

type TransactionsMarginScreenAppbarProps = NativeStackHeaderProps & {
  tab: string;
  isFiltered: boolean;
  onNavigateFilter: () => void;
};

export const TransactionsMarginScreenAppbar = ({
  tab,
  isFiltered,
  onNavigateFilter,
  ...headerProps
}: TransactionsMarginScreenAppbarProps) => {
  const { colors } = useAppTheme();
  // With undefined the app bar chooses the colour itself.
  const color = isFiltered ? colors.iconMain : undefined;
  return (
    <SvAppbar
      {...headerProps}
      actions={
        FILTERED_TABS.includes(tab)
          ? [{ icon: 'filter_alt', color, onPress: onNavigateFilter }]
          : []
      }
    />
  );
};

type TransactionsMarginViewProps = {
  navigation: NativeStackNavigationProp<RootStackParamList, 'TRANSACTIONS_MARGIN'>;
};

export const TransactionsMarginView = ({ navigation }: TransactionsMarginViewProps) => {
  const text = useText({ namespace: 'transaction' });
  const { tab, openOrdersCount, setTab, onNavigateFilter, ...params } =
    useTransactionsMarginContext();
  // The rest object still holds some context functions beside the filter fields; isNarrowed
  // receives them all.
  const isFiltered = isNarrowed(params);
  // Called here and not in the open orders list, so the count doesn't depend on that list being
  // mounted.
  useCountOpenOrders();

  // The navigator renders the header outside this screen's provider, so the context values must be
  // handed over as props. The effect runs again when one of them changes; otherwise the header
  // would keep the old tab or filter colour.
  useLayoutEffect(() => {
    navigation.setOptions({
      header: (props) => (
        <TransactionsMarginScreenAppbar
          {...props}
          tab={tab}
          isFiltered={isFiltered}
          onNavigateFilter={onNavigateFilter}
        />
      ),
    });
  }, [navigation, tab, isFiltered, onNavigateFilter]);

  const tabs = useMemo(
    () =>
      TABS.map(({ path, component }) => {
        const title = text(`margin.tabs.${path}`);
        // A count of 3 adds " (3)" to the title, and 0 is shown too, since ?? replaces only null
        // and undefined. Other tabs get no suffix.
        const count = path === 'openOrders' ? ` (${openOrdersCount ?? EMPTY_STRING})` : '';
        return { path, component, title: title + count };
      }),
    [text, openOrdersCount],
  );

  return (
    <CardLayout style={[GlobalStyles.px4, GlobalStyles.pt4]}>
      <LoginChecker showGuest>
        <SvTabView
          scrollableController
          tabs={tabs}
          defaultActiveTab={tab}
          onChange={setTab}
          style={GlobalStyles.flex1}
          contentContainerStyle={GlobalStyles.flex1}
        />
      </LoginChecker>
    </CardLayout>
  );
};
