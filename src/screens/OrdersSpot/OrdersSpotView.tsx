/*
 * Shows the spot orders in three tabs: open orders, orders history and trades history. The active
 * tab, the filters and the open order count live in the context of OrdersSpotProvider, and this
 * view passes them on to the header and the tab titles. Pressing an entry in a list opens the
 * order's own screen.
 */
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useLayoutEffect, useMemo } from 'react';
import { LoginChecker } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import type { RootStackParamList } from '#/constants/routes';
import { isNarrowed } from '#/data/money/orderLists';
import { useText } from '#/data/ui/useText';
import { SvTabView } from '#/kit';
import { CardLayout } from '#/layouts';
import type { UserOrderRecord } from '#/models/userOrder';
import { GlobalStyles } from '#/theme/globalStyles';
import {
  OrdersSpotOpenOrdersView,
  OrdersSpotOrdersHistoryView,
  OrdersSpotTradesHistoryView,
} from './OrdersSpotLists';
import { useOrdersSpotContext } from './OrdersSpotProvider';
import { OrdersSpotScreenAppbar } from './OrdersSpotScreenAppbar';
import { useCountOpenOrders } from './spotOrders';

type OrdersSpotViewProps = {
  navigation: NativeStackNavigationProp<RootStackParamList, 'ORDERS_SPOT'>;
};

export const OrdersSpotView = ({ navigation }: OrdersSpotViewProps) => {
  const text = useText({ namespace: 'orders' });
  // What remains in params after these names are taken out goes to isNarrowed, which decides
  // whether the header marks the filter as active.
  const { tab, openOrdersCount, setTab, onNavigateFilter, ...params } = useOrdersSpotContext();
  const isFiltered = isNarrowed(params);
  // Hands the context's setter to the count query; the count comes back as openOrdersCount and
  // ends up in the first tab's title.
  useCountOpenOrders();

  // A layout effect runs before the screen is painted, so the header doesn't first appear with
  // outdated values. It has to run again when the tab or the filter state changes, because the
  // header function keeps the values it was created with.
  useLayoutEffect(() => {
    navigation.setOptions({
      header: (props) => (
        <OrdersSpotScreenAppbar
          {...props}
          tab={tab}
          isFiltered={isFiltered}
          onNavigateFilter={onNavigateFilter}
        />
      ),
    });
  }, [navigation, tab, isFiltered, onNavigateFilter]);

  // A count of 0 is shown as "(0)", since ?? replaces just null and undefined, which stand for a
  // count that isn't known yet. The order travels whole in the route params.
  const tabs = useMemo(() => {
    const openOrder = (order: UserOrderRecord) => navigation.navigate('ORDERS_ID', { order });
    return [
      {
        path: 'openOrders',
        title: `${text('openOrders')} (${openOrdersCount ?? EMPTY_STRING})`,
        component: <OrdersSpotOpenOrdersView onPress={openOrder} />,
      },
      {
        path: 'ordersHistory',
        title: text('ordersHistory'),
        component: <OrdersSpotOrdersHistoryView onPress={openOrder} />,
      },
      {
        path: 'tradesHistory',
        title: text('tradesHistory'),
        component: <OrdersSpotTradesHistoryView onPress={openOrder} />,
      },
    ];
  }, [text, openOrdersCount, navigation]);

  return (
    <CardLayout style={[GlobalStyles.px4, GlobalStyles.pt4]}>
      <LoginChecker showGuest>
        <SvTabView
          tabs={tabs}
          defaultActiveTab={tab}
          onChange={setTab}
          tabStyle={GlobalStyles.px3}
          style={GlobalStyles.flex1}
          contentContainerStyle={GlobalStyles.flex1}
        />
      </LoginChecker>
    </CardLayout>
  );
};
