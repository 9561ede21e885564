import { createContext, type PropsWithChildren, use, useMemo, useState } from 'react';
import { AccountType } from '#/constants/enums';
import { ON_ORDER_BOOK_PRESS_EVENT_NAME, TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import { useSearchPairById, useUnSafeSearchPairById } from '#/data/markets/pairs';
import { useEventEmitter } from '#/data/ui/eventEmitter';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { DEFAULT_PAIR, type Pair } from '#/models/pair';
import type { Side } from '#/services/core/types';

export const DEFAULT_TRADE_LAYOUT_PARAMS = { pairId: TETHER_RIAL_PAIR_ID, side: 'BUY' } as const;

type TradeLayoutContextValue = {
  pair: Pair;
  /** The side of the order form. Not used if both forms are displayed. */
  orderSide: Side;
  accountType: AccountType;
  chartIsOpen: boolean;
  /** Whether cross-margin orders may borrow. */
  isCreditEnable: boolean;
  /** Enters a price from the order book in the order forms of this account. */
  onOrderbookClick: (price: number) => void;
  onChangeOrderSide: (side?: Side) => void;
  toggleChartIsOpen: () => void;
  toggleIsCreditEnable: () => void;
};

const nothing = () => {};

const TradeLayoutContext = createContext<TradeLayoutContextValue>({
  pair: DEFAULT_PAIR,
  orderSide: 'BUY',
  accountType: AccountType.MAIN,
  chartIsOpen: false,
  isCreditEnable: false,
  onOrderbookClick: nothing,
  onChangeOrderSide: nothing,
  toggleChartIsOpen: nothing,
  toggleIsCreditEnable: nothing,
});

export const useTradeLayoutContext = () => ({ ...use(TradeLayoutContext) });

/**
 * Keeps the side that the user selects until a navigation passes a side, even the same one. A
 * navigation without a side counts as "BUY" if the previous one passed "SELL".
 */
const useOrderSide = (named?: Side, arrival?: object) => {
  const given = named ?? DEFAULT_TRADE_LAYOUT_PARAMS.side;
  const [state, setState] = useState({ given, arrival, orderSide: given });
  const isNamedAgain = named !== undefined && state.arrival !== arrival;
  if (state.given !== given || isNamedAgain) setState({ given, arrival, orderSide: given });
  const onChangeOrderSide = (orderSide?: Side) => {
    if (orderSide) setState({ given, arrival, orderSide });
  };
  return { orderSide: state.orderSide, onChangeOrderSide };
};

export type TradeLayoutProviderProps = PropsWithChildren<{
  /** A string if it comes from a link. */
  pairId?: number | string;
  side?: Side;
  /** The route's parameters. Each navigation creates a new object, even if it is repeated. */
  arrival?: object;
  accountType?: AccountType;
}>;

export const TradeLayoutProvider = ({
  pairId = DEFAULT_TRADE_LAYOUT_PARAMS.pairId,
  side,
  arrival,
  accountType = AccountType.MAIN,
  children,
}: TradeLayoutProviderProps) => {
  const defaultPair = useUnSafeSearchPairById(DEFAULT_TRADE_LAYOUT_PARAMS.pairId);
  const pair = useSearchPairById(Number(pairId)) ?? defaultPair;
  const { orderSide, onChangeOrderSide } = useOrderSide(side, arrival);
  const { open: chartIsOpen, onToggle: toggleChartIsOpen } = useOpenClose();
  const { open: isCreditEnable, onToggle: toggleIsCreditEnable } = useOpenClose();
  const { emit } = useEventEmitter();

  // biome-ignore lint/correctness/useExhaustiveDependencies: callbacks of an earlier render behave the same
  const value = useMemo(
    () => ({
      pair,
      orderSide,
      accountType,
      chartIsOpen,
      isCreditEnable,
      onOrderbookClick: (price: number) => emit(ON_ORDER_BOOK_PRESS_EVENT_NAME(accountType), price),
      onChangeOrderSide,
      toggleChartIsOpen,
      toggleIsCreditEnable,
    }),
    [pair, side, arrival, orderSide, accountType, chartIsOpen, isCreditEnable],
  );
  // The form and the order book ignore changes of a market with the same id, so they are mounted
  // again when the market list arrives after them. The form for isolated margin works without this.
  const isPlaceholder = pair === DEFAULT_PAIR && accountType !== AccountType.ISOLATED_MARGIN;
  return (
    <TradeLayoutContext key={String(isPlaceholder)} value={value}>
      {children}
    </TradeLayoutContext>
  );
};
