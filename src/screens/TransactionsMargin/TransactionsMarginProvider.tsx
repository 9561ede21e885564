/*
 * Shares the state of the margin history screen with its tabs and header. The tab and the filter
 * live in the route's parameters, so changing them goes through navigation and comes back as a new
 * context value. Only the count of open orders is local state.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { createContext, type PropsWithChildren, use, useMemo, useState } from 'react';
import type { OrderFilterParams, RootStackParamList } from '#/constants/routes';
import type { UserOrderRecord } from '#/models/userOrder';

type TransactionsMarginContextValue = OrderFilterParams & {
  tab: string;
  /** The number of open orders that match the filter; undefined until loaded. */
  openOrdersCount?: number;
  setOpenOrdersCount: (count?: number) => void;
  setTab: (tab: string) => void;
  onNavigateFilter: () => void;
  onNavigateOrder: (order: UserOrderRecord) => void;
};

/**
 * Used when the route names no tab; it must equal one of the paths in the view's tab table.
 */
const FIRST_TAB = 'openOrders';

const TransactionsMarginContext = createContext<TransactionsMarginContextValue>({
  tab: FIRST_TAB,
  orderSide: 'ALL',
  setOpenOrdersCount: () => {},
  setTab: () => {},
  onNavigateFilter: () => {},
  onNavigateOrder: () => {},
});

/**
 * Each call returns a new shallow copy, so hook dependencies should name its fields and not the
 * whole object.
 */
export const useTransactionsMarginContext = () => ({ ...use(TransactionsMarginContext) });

type Navigation = NativeStackNavigationProp<RootStackParamList, 'TRANSACTIONS_MARGIN'>;

/** The filter is kept in the route's parameters. The filter screen receives and returns them. */
const TransactionsMarginContextProvider = ({ children }: PropsWithChildren) => {
  const { params } = useRoute<RouteProp<RootStackParamList, 'TRANSACTIONS_MARGIN'>>();
  const navigation = useNavigation<Navigation>();
  // Written by the counting hook and read for the tab title, which is why it sits above both.
  const [openOrdersCount, setOpenOrdersCount] = useState<number>();

  const value = useMemo(
    () => ({
      ...params,
      tab: params?.tab || FIRST_TAB,
      openOrdersCount,
      setOpenOrdersCount,
      // setParams merges into the current parameters, so the filter survives a change of tab. An
      // empty tab is ignored.
      setTab: (tab: string) => {
        if (tab) navigation.setParams({ tab });
      },
      // Passes the tab along with the filter, because params holds both.
      onNavigateFilter: () => navigation.navigate('TRANSACTIONS_MARGIN_FILTER', params),
      onNavigateOrder: (order: UserOrderRecord) => navigation.navigate('ORDERS_ID', { order }),
    }),
    [params, navigation, openOrdersCount],
  );
  return <TransactionsMarginContext value={value}>{children}</TransactionsMarginContext>;
};

export const TransactionsMarginProvider = ({ children }: PropsWithChildren) => (
  <TransactionsMarginContextProvider>{children}</TransactionsMarginContextProvider>
);
