import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { createContext, type PropsWithChildren, use, useCallback, useMemo, useState } from 'react';
import type { TradeTabParamList } from '#/constants/routes';
import { usePair } from '#/data/markets/pairs';
import {
  useInvalidateFund,
  useInvalidateIsolatedMarginPositions,
} from '#/data/requests/invalidate';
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
  /** Set only after a failed call. */
  onRetry?: () => unknown;
};

type IsolatedMarginContextValue = {
  orderSide: OrderSide;
  /** Only positions of the tab's own market are listed. */
  hideOthers: boolean;
  pair: Pair;
  positionsData: PositionsData;
  /** How many open positions are loaded so far; absent before they are known. */
  openPositionsCount?: number;
  /** Called when a position was opened, or may have been: shows the open ones as they are now. */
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
  /** Links bring it as text. */
  pairId?: number | string;
}>;

export const IsolatedMarginProvider = ({ pairId, children }: IsolatedMarginProviderProps) => {
  const pair = usePair(Number(pairId));
  const isOpenTab = usePositionsTab() === 'openPositions';
  const [orderSide, setOrderSide] = useState<OrderSide>('BUY');
  const { open: hideOthers, onToggle: toggleHideOthers } = useOpenClose(true);

  const pairFilter = hideOthers ? pair.pairId : undefined;
  // Counted for one filter, the number says nothing of another.
  const [counted, setCounted] = useState<{ pairFilter?: number; count: number }>();
  const openPositionsCount =
    counted && counted.pairFilter === pairFilter ? counted.count : undefined;
  const navigation = useNavigation();
  const { invalidateKey: refreshPositions } = useInvalidateIsolatedMarginPositions();
  const { invalidateKey: refreshFund } = useInvalidateFund();
  const list = useGetPositions(
    isOpenTab,
    ({ length: count }) => {
      if (!isOpenTab) return;
      // Its money is back in the spot wallet, whoever has closed the position.
      if (count < (openPositionsCount ?? 0)) refreshFund(pair.quoteCurrency.currencyId);
      setCounted({ pairFilter, count });
    },
    pairFilter,
  );
  const { data, hasNextPage, isLoading, isRefetching, isError } = list;
  const latestList = useLatest(list);

  const onChangeOrderSide = useCallback((side?: OrderSide) => {
    if (side) setOrderSide(side);
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the operations do the same whenever they were made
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
