import {
  createContext,
  type PropsWithChildren,
  use,
  useCallback,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { useFormContext, useWatch } from 'react-hook-form';
import { AccountType } from '#/constants/enums';
import { EMPTY_STRING, ON_ORDER_BOOK_PRESS_EVENT_NAME } from '#/constants/identifiers';
import { usePairLastTradePrice } from '#/data/markets/pairs';
import { requireAccountId } from '#/data/money/productAccounts';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useEventEmitter } from '#/data/ui/eventEmitter';
import { useLatest } from '#/data/ui/timing';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useFocusAvailableFundJob } from '#/jobs/fundJobs';
import { useDiscardUnclearAmounts } from '#/kit';
import { FundFunctions } from '#/models/currencyLookup';
import { DictionarySelectors } from '#/models/dictionarySelectors';
import { DEFAULT_PAIR, type Pair } from '#/models/pair';
import { getState } from '#/state/access';
import { AccountSelectors } from '#/state/account';
import { useAppSelector } from '#/state/hooks';
import { AppUtils } from '#/utils/appUtils';
import { toPlainText } from '#/utils/mathLib';
import { createRepeatDetector, ORDER_SECOND_TAP, useOneAtATime } from '#/utils/secondTap';
import { useMarketPrice, useMaxAllowedDebt, useSubmitOrder } from './orderFormData';
import { CalculatingFunctions, isThinMarket, type OrderSide, type OrderType } from './orderSums';
import type { TradeFormField } from './TradeFormProvider';

export type TradeContextProps = {
  pair: Pair;
  side?: OrderSide;
  type?: OrderType;
  accountType?: AccountType;
  isCreditEnable?: boolean;
};

type TradeContextValue = Required<TradeContextProps> & {
  /** The balance of the currency that the order spends; undefined while unknown. */
  availableFund?: number;
  /** The same for figures that are displayed: also undefined while it may be outdated. */
  shownFund?: number;
  availableFundStr: string;
  /** How much of that currency the user may borrow. Only used with `isCreditEnable`. */
  maxAllowedDebt?: number;
  maxAllowedDebtLoading: boolean;
  /** The price of the last trade. */
  pairPrice?: number;
  /** The expected price of a market order; 0 while unknown. */
  marketPrice: number;
  refetchMarketPrice: () => unknown;
  openDeposit: boolean;
  onOpenDeposit: () => void;
  onCloseDeposit: () => void;
  updateTotalPrice: () => void;
  updateAmount: () => void;
  onSubmitOrder: (values: TradeFormField) => Promise<void>;
};

const nothing = () => {};

const TradeContext = createContext<TradeContextValue>({
  pair: DEFAULT_PAIR,
  side: 'BUY',
  type: 'LIMIT',
  accountType: AccountType.MAIN,
  isCreditEnable: false,
  availableFundStr: EMPTY_STRING,
  maxAllowedDebtLoading: false,
  marketPrice: 0,
  refetchMarketPrice: nothing,
  openDeposit: false,
  onOpenDeposit: nothing,
  onCloseDeposit: nothing,
  updateTotalPrice: nothing,
  updateAmount: nothing,
  onSubmitOrder: async () => {},
});

/** The order form's market, settings and balances, with the methods of `react-hook-form`. */
export const useTradeContext = () => ({
  ...use(TradeContext),
  ...useFormContext<TradeFormField>(),
});

/** Runs the effect when `key` changes, but not on mount. */
const useChangeEffect = (effect: () => void, key?: string | number) => {
  const latest = useLatest(effect);
  const known = useRef(key);
  useEffect(() => {
    if (known.current === key) return;
    known.current = key;
    latest.current();
  }, [key, latest]);
};

const pairKeyOf = ({ baseCurrency, quoteCurrency }: Pair) =>
  `${baseCurrency.currencyId}/${quoteCurrency.currencyId}`;

/**
 * Keeps price, amount and total consistent. Also applies the market price, and prices that the user
 * presses in the order book.
 */
const useFields = (props: Required<TradeContextProps>, marketPrice: number) => {
  const { pair, side, type, accountType } = props;
  const { getValues, setValue, clearErrors, getFieldState, trigger } =
    useFormContext<TradeFormField>();
  const { on, off } = useEventEmitter();
  const latest = useLatest(props);

  const updateTotalPrice = useCallback(() => {
    const { price, amount } = getValues();
    const precision = FundFunctions.moneyPrecision(latest.current.pair.quoteCurrency);
    setValue('total', price && amount ? CalculatingFunctions.total(price, amount, precision) : '');
    // Whether the balance is high enough for the amount also depends on the price.
    if (getFieldState('amount').error) void trigger('amount');
  }, [getValues, setValue, getFieldState, trigger, latest]);

  const updateAmount = useCallback(() => {
    const { price, total } = getValues();
    if (!price) return;
    clearErrors('amount');
    const { precision } = latest.current.pair.baseCurrency;
    setValue('amount', CalculatingFunctions.amount(total, price, precision));
  }, [getValues, setValue, clearErrors, latest]);

  useEffect(() => {
    const eventName = ON_ORDER_BOOK_PRESS_EVENT_NAME(accountType);
    const takePrice = (price: number) => {
      if (!price || latest.current.type === 'MARKET') return;
      setValue('price', toPlainText(price));
      updateTotalPrice();
    };
    on(eventName, takePrice);
    return () => off(eventName, takePrice);
  }, [accountType, on, off, setValue, updateTotalPrice, latest]);

  const pairKey = pairKeyOf(pair);
  // The amount of a market buy is in the quote currency, that of a market sell in the base
  // currency: changing the side of a market order clears it.
  const subject = `${pairKey} ${type} ${type === 'MARKET' && side}`;
  useDiscardUnclearAmounts(subject);
  const shownPair = useRef(pairKey);
  useChangeEffect(() => {
    const outdated: (keyof TradeFormField)[] = ['total', 'amount'];
    // A market order keeps the price until the estimate is loaded, unless the market has changed.
    if (type !== 'MARKET' || shownPair.current !== pairKey) outdated.push('price');
    for (const field of outdated) setValue(field, '');
    clearErrors(outdated);
    shownPair.current = pairKey;
  }, subject);

  // Also runs when the market or the type changes: the price field is then empty or has a limit
  // price, while `marketPrice` may stay the same.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    if (type !== 'MARKET' || !marketPrice) return;
    const price = toPlainText(marketPrice);
    if (getValues('price') !== price) setValue('price', price);
  }, [marketPrice, type, pairKey, getValues, setValue]);

  return { updateTotalPrice, updateAmount };
};

/** The balance and the allowed debt in the currency that the order spends. */
const useSpendableFund = ({
  pair,
  side,
  accountType,
  isCreditEnable,
}: Required<TradeContextProps>) => {
  const isLoggedIn = useIsLoggedIn();
  const accountId =
    useAppSelector(
      accountType === AccountType.CROSS_MARGIN
        ? AccountSelectors.marginAccountIdSelector
        : AccountSelectors.mainAccountIdSelector,
    ) ?? 0;
  const { baseCurrency, quoteCurrency } = pair;
  const spent = (side === 'BUY' ? quoteCurrency : baseCurrency).currencyId;

  const { availableFund, fundRefetch, ...display } = useFocusAvailableFundJob(spent, {
    accountType,
  });
  const { refetchMaxAllowedDebt, ...debt } = useMaxAllowedDebt({
    accountId,
    currencyId: spent,
    enabled: isCreditEnable && isLoggedIn && Boolean(accountId),
  });

  // The job requests the balance of another currency, but the next market may have the same one. The
  // key contains `accountId`, because accepting the terms on this page can create the account.
  useChangeEffect(
    () => {
      if (isLoggedIn) void fundRefetch({ cancelRefetch: false });
    },
    `${pairKeyOf(pair)} ${accountId}`,
  );
  useChangeEffect(refetchMaxAllowedDebt, availableFund);

  return { accountId, availableFund, ...display, ...debt };
};

export const TradeContextProvider = ({
  pair,
  side = 'BUY',
  type = 'LIMIT',
  accountType = AccountType.MAIN,
  isCreditEnable = false,
  children,
}: PropsWithChildren<TradeContextProps>) => {
  const props = { pair, side, type, accountType, isCreditEnable };
  const { pairId } = pair;
  const { control } = useFormContext<TradeFormField>();
  const amount = useWatch({ control, name: 'amount' });
  const pairPrice = usePairLastTradePrice(pairId);
  const { marketPrice, refetchMarketPrice } = useMarketPrice({
    pairId,
    amount,
    orderSide: side,
    orderType: type,
  });
  const { updateTotalPrice, updateAmount } = useFields(props, marketPrice);
  const {
    accountId,
    availableFund,
    shownFund,
    availableFundStr,
    maxAllowedDebt,
    maxAllowedDebtLoading,
  } = useSpendableFund(props);
  const deposit = useOpenClose();

  const { submitOrder } = useSubmitOrder();

  const [lastOrder] = useState(() => createRepeatDetector(ORDER_SECOND_TAP));
  const onSubmitOrder = useOneAtATime(async (values: TradeFormField) => {
    // The price of a market order may change between two taps, so it isn't compared.
    const limit = type !== 'MARKET' && values.price;
    const order = JSON.stringify([pairId, side, type, limit, values.amount]);
    if (lastOrder.isRepeated(order)) return;

    const { quoteVolume } = DictionarySelectors.pairOHLCSelector(pairId)(getState());
    if (type === 'MARKET' && isThinMarket(pair.quoteCurrency.currencyId, quoteVolume)) {
      AppUtils.showSnackbar({
        variant: 'error',
        nsKey: 'TRADE',
        messageKey: 'marketLimitNotice',
      });
      return;
    }
    // The server places an order without an account id in the spot wallet.
    const orderAccount =
      accountType === AccountType.MAIN ? accountId : await requireAccountId(accountType);
    if (orderAccount === null) return;
    await submitOrder({
      price: Number(values.price),
      amount: Number(values.amount),
      pairId,
      isCreditEnable,
      accountId: orderAccount,
      type,
      side,
    });
    // Starts the time limit for repeated orders at the response: on a slow connection, an impatient
    // second tap may only come after it.
    lastOrder.done(order);
  });

  const value = useMemo(
    () => ({
      pair,
      side,
      type,
      accountType,
      isCreditEnable,
      availableFund,
      shownFund,
      availableFundStr,
      maxAllowedDebt,
      maxAllowedDebtLoading,
      pairPrice,
      marketPrice,
      refetchMarketPrice,
      openDeposit: deposit.open,
      onOpenDeposit: deposit.onOpen,
      onCloseDeposit: deposit.onClose,
      updateTotalPrice,
      updateAmount,
      onSubmitOrder,
    }),
    [
      pair,
      side,
      type,
      accountType,
      isCreditEnable,
      availableFund,
      shownFund,
      availableFundStr,
      maxAllowedDebt,
      maxAllowedDebtLoading,
      pairPrice,
      marketPrice,
      refetchMarketPrice,
      deposit.open,
      deposit.onOpen,
      deposit.onClose,
      updateTotalPrice,
      updateAmount,
      onSubmitOrder,
    ],
  );

  return <TradeContext value={value}>{children}</TradeContext>;
};
