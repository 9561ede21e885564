import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { createContext, type PropsWithChildren, use, useCallback, useMemo, useState } from 'react';
import type { TradeTabParamList } from '#/constants/routes';
import { usePair } from '#/data/markets/pairs';
import { refetchMoney, useInvalidateIsolatedMarginPositions } from '#/data/requests/invalidate';
import { useLatest } from '#/data/ui/timing';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { DEFAULT_PAIR, type Pair } from '#/models/pair';
import type {
  OrderSide,
  IsolatedMarginPosition as PositionRecord,
} from '#/services/isolatedMargin/types';
import { useGetPositions } from '../positionsData';

type PositionsData = {
  positions: PositionRecord[];
  hasNextPage: boolean;
  isLoading: boolean;
  isRefetching: boolean;
  onFetchMore: () => unknown;
  /** Set only after a failed request. */
  onRetry?: () => unknown;
};

type IsolatedMarginContextValue = {
  orderSide: OrderSide;
  /** Lists only the positions in the market of this page. */
  hideOthers: boolean;
  pair: Pair;
  positionsData: PositionsData;
  /** The number of open positions loaded so far; undefined while unknown. */
  openPositionsCount?: number;
  /**
   * Selects the tab with the open positions and refetches them. Called after a position was opened,
   * or if the outcome is unknown.
   */
  onSubmit: () => void;
  onChangeOrderSide: (side?: OrderSide) => void;
  toggleHideOthers: () => void;
};

const missing = () => {
  throw new Error('Function not implemented.');
};

const IsolatedMarginContext = createContext<IsolatedMarginContextValue>({
  orderSide: 'BUY',
  hideOthers: false,
  pair: DEFAULT_PAIR,
  positionsData: {
    positions: [],
    hasNextPage: false,
    isLoading: false,
    isRefetching: false,
    onFetchMore: missing,
  },
  openPositionsCount: 0,
  onSubmit: missing,
  onChangeOrderSide: () => {},
  toggleHideOthers: missing,
});

export const useIsolatedMarginContext = () => ({ ...use(IsolatedMarginContext) });

export const usePositionsTab = () =>
  useRoute<RouteProp<TradeTabParamList, 'TRADE_ISOLATED_MARGIN'>>().params?.tab ?? 'openPositions';

type IsolatedMarginProviderProps = PropsWithChildren<{
  /** A string if it comes from a link. */
  pairId?: number | string;
}>;

export const IsolatedMarginProvider = ({ pairId, children }: IsolatedMarginProviderProps) => {
  const pair = usePair(Number(pairId));
  const isOpenTab = usePositionsTab() === 'openPositions';
  const [orderSide, setOrderSide] = useState<OrderSide>('BUY');
  const { open: hideOthers, onToggle: toggleHideOthers } = useOpenClose(true);

  const pairFilter = hideOthers ? pair.pairId : undefined;
  // The count is only valid for the market filter that it was determined with.
  const [counted, setCounted] = useState<{ pairFilter?: number; count: number }>();
  const openPositionsCount =
    counted && counted.pairFilter === pairFilter ? counted.count : undefined;
  const navigation = useNavigation();
  const { invalidateKey: refreshPositions } = useInvalidateIsolatedMarginPositions();
  const list = useGetPositions(
    isOpenTab,
    ({ length: count }) => {
      if (!isOpenTab) return;
      // Positions that the server closes also return their money to the spot wallet.
      if (count < (openPositionsCount ?? 0)) void refetchMoney();
      setCounted({ pairFilter, count });
    },
    pairFilter,
  );
  const { data, hasNextPage, isLoading, isRefetching, isError } = list;
  const latestList = useLatest(list);

  const onChangeOrderSide = useCallback((side?: OrderSide) => {
    if (side) setOrderSide(side);
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: callbacks of an earlier render behave the same
  const value = useMemo(
    () => ({
      orderSide,
      hideOthers,
      pair,
      positionsData: {
        positions: data,
        hasNextPage,
        isLoading,
        isRefetching,
        onFetchMore: () => latestList.current.onFetchMore(),
        onRetry: isError ? () => latestList.current.refetch() : undefined,
      },
      openPositionsCount,
      onSubmit: () => {
        navigation.setParams({ tab: 'openPositions' } as object);
        refreshPositions();
      },
      onChangeOrderSide,
      toggleHideOthers,
    }),
    [
      orderSide,
      isOpenTab,
      hideOthers,
      pair,
      data,
      hasNextPage,
      isLoading,
      isRefetching,
      isError,
      openPositionsCount,
    ],
  );
  return <IsolatedMarginContext value={value}>{children}</IsolatedMarginContext>;
};
