/*
 * Supplies the tab, the filters and the number of open orders to the spot orders screen. The
 * filter setters write to the route's parameters, which come back through `useRoute`, rebuild the
 * context value and redraw its consumers. Only the number of open orders is component state.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { createContext, type PropsWithChildren, use, useMemo, useState } from 'react';
import type { OrderFilterParams, RootStackParamList } from '#/constants/routes';
import { ALL_STATUSES, toggleCancelled } from '#/data/money/orderLists';

type OrdersSpotContextValue = OrderFilterParams & {
  /** The number of open orders that match the filter; undefined until they are loaded. */
  openOrdersCount?: number;
  setOpenOrdersCount: (count?: number) => void;
  setTab: (tab: string) => void;
  setOrderSide: (side?: OrderFilterParams['orderSide']) => void;
  toggleCancel: () => void;
  onNavigateFilter: () => void;
};

const OrdersSpotContext = createContext<OrdersSpotContextValue>({
  tab: 'openOrders',
  orderSide: 'ALL',
  orderStatus: ALL_STATUSES,
  setOpenOrdersCount: () => {},
  setTab: () => {},
  setOrderSide: () => {},
  toggleCancel: () => {},
  onNavigateFilter: () => {},
});

/**
 * Returns a new copy on each call, so hook dependencies should name its fields and not the object.
 */
export const useOrdersSpotContext = () => ({ ...use(OrdersSpotContext) });

/** The filter is stored in the route's parameters, which the filter screen reads and replaces. */
const OrdersSpotContextProvider = ({ children }: PropsWithChildren) => {
  const { params } = useRoute<RouteProp<RootStackParamList, 'ORDERS_SPOT'>>();
  const navigation = useNavigation<NativeStackNavigationProp<RootStackParamList, 'ORDERS_SPOT'>>();
  const [openOrdersCount, setOpenOrdersCount] = useState<number>();

  const value = useMemo(
    () => ({
      ...params,
      openOrdersCount,
      setOpenOrdersCount,
      // An empty name is ignored and leaves the current tab in place.
      setTab: (tab: string) => {
        if (tab) navigation.setParams({ tab });
      },
      // `setParams` merges, so the tab and the statuses stay as they are. A missing side becomes
      // 'ALL'.
      setOrderSide: (side?: OrderFilterParams['orderSide']) =>
        navigation.setParams({ orderSide: side || 'ALL' }),
      // The next statuses are worked out from the current parameters; without a status list there
      // is nothing to toggle.
      toggleCancel: () => {
        if (!params?.orderStatus) return;
        navigation.setParams({ orderStatus: toggleCancelled(params) });
      },
      // Hands over the parameters only, without the number of open orders.
      onNavigateFilter: () => navigation.navigate('ORDERS_SPOT_FILTER', params),
    }),
    [params, navigation, openOrdersCount],
  );
  return <OrdersSpotContext value={value}>{children}</OrdersSpotContext>;
};

export const OrdersSpotProvider = ({ children }: PropsWithChildren) => (
  <OrdersSpotContextProvider>{children}</OrdersSpotContextProvider>
);
