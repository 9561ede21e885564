import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { type PropsWithChildren, useCallback, useEffect, useMemo, useState } from 'react';
import { useForm, useFormContext, useWatch } from 'react-hook-form';
import { useCurrency } from '#/data/markets/currencies';
import { useOrderbookPrice } from '#/data/markets/orderbook';
import { useLeveragePairConfig } from '#/data/markets/pairs';
import { useFund } from '#/data/money/funds';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { refetchMoney } from '#/data/requests/invalidate';
import { createFormContext } from '#/data/ui/screenContext';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { MoneyForm } from '#/kit';
import type { Currency } from '#/models/currency';
import type { Pair } from '#/models/pair';
import type { UserFund } from '#/models/userFund';
import { useCommissionFee } from '#/screens/Trade/OrderForm/orderFormData';
import type { OrderSide } from '#/services/isolatedMargin/types';
import { AppUtils } from '#/utils/appUtils';
import { useOneAtATime } from '#/utils/secondTap';
import { DEFAULT_ISOLATED_MARGIN_FORM_FIELD, type IsolatedMarginFormField } from '../constants';
import { useOpenPosition, usePositionLimits } from './positionFormData';
import { activePrice, limitedPrice, openRequest, positionFigures } from './positionSums';

type Figures = ReturnType<typeof positionFigures> & {
  /** The selected leverage, limited to the market's maximum. */
  leverage: number;
  /** The expected opening price, never worse than the user's limit price. */
  price: number;
};

/** The figures are calculated from the current form values. */
type IsolatedMarginFormContextValue = Figures & {
  /** Calculates the figures for other form values, at the current market price. */
  figuresOf: (values: IsolatedMarginFormField) => Figures;
  pair: Pair;
  baseCurrency: Currency;
  quoteCurrency: Currency;
  orderSide: OrderSide;
  /** False until the order book's price is loaded, which most of the figures depend on. */
  isPriceKnown: boolean;
  isFeeKnown: boolean;
  /** The balance in the main account; undefined while unknown. */
  quoteFund?: UserFund;
  quoteFundLoading: boolean;
  minInvest: number;
  maxPositionSize: number;
  openConfirm: boolean;
  onOpenConfirm: () => void;
  onCloseConfirm: () => void;
  onSubmit: (values: IsolatedMarginFormField) => Promise<void>;
};

const [IsolatedMarginFormContext, useIsolatedMarginFormContext] = createFormContext<
  IsolatedMarginFormField,
  IsolatedMarginFormContextValue
>('IsolatedMarginForm');

export { useIsolatedMarginFormContext };

type IsolatedMarginFormProviderProps = PropsWithChildren<{
  pair: Pair;
  orderSide: OrderSide;
  /** Called after a position was opened, or if the outcome is unknown. */
  onSuccessSubmit: () => void;
}>;

/** The main account's balance, refetched when the screen gains focus or the currency changes. */
const useQuoteFund = (currencyId: number) => {
  const isLoggedIn = useIsLoggedIn();
  const { data, isLoading, refetch } = useFund(currencyId);
  useFocusEffect(
    useCallback(() => {
      if (isLoggedIn && currencyId) void refetch();
    }, [isLoggedIn, currencyId, refetch]),
  );
  return { quoteFund: data || undefined, quoteFundLoading: isLoading };
};

const IsolatedMarginFormContextProvider = ({
  pair,
  orderSide,
  onSuccessSubmit,
  children,
}: IsolatedMarginFormProviderProps) => {
  const { pairId } = pair;
  const { control, reset } = useFormContext<IsolatedMarginFormField>();
  const [guarantee, margin, optionals] = useWatch({
    control,
    name: ['guarantee', 'margin', 'optionals'],
  });
  const baseCurrency = useCurrency(pair.baseCurrency.currencyId);
  const quoteCurrency = useCurrency(pair.quoteCurrency.currencyId);
  const { price: bookPrice } = useOrderbookPrice(pair, orderSide, !useIsFocused());
  const { averageFee, isKnown: isFeeKnown } = useCommissionFee(
    pairId,
    orderSide,
    'ISOLATED_MARGIN',
  );
  const { liquidationRatio, minInvest = 0, maxPositionSize = 0 } = usePositionLimits(pairId);
  const { maxLeverage } = useLeveragePairConfig(pairId);
  const { quoteFund, quoteFundLoading } = useQuoteFund(quoteCurrency.currencyId);
  const { open: openConfirm, onOpen: onOpenConfirm, onClose: onCloseConfirm } = useOpenClose();

  // biome-ignore lint/correctness/useExhaustiveDependencies: resets the form when the market changes
  useEffect(() => reset(), [pairId, reset]);
  // A new market also closes the confirmation. An effect would do so too late: the sheet would be
  // visible for a moment when a hidden tab is selected again.
  const [shownPairId, setShownPairId] = useState(pairId);
  if (shownPairId !== pairId) {
    setShownPairId(pairId);
    onCloseConfirm();
  }

  const basePrecision = baseCurrency.precision;
  const quotePrecision = quoteCurrency.precision;
  const pricePrecision = pair.quoteCurrency.precision;
  const figuresOf = useCallback(
    ({ guarantee, margin, optionals }: IsolatedMarginFormField) => {
      // The form's default leverage is above the maximum of some markets.
      const leverage = Math.min(Number(margin), maxLeverage || Number.POSITIVE_INFINITY);
      const figures = positionFigures({
        side: orderSide,
        guarantee,
        leverage,
        price: bookPrice,
        fee: averageFee,
        liquidationRatio,
        precision: { base: basePrecision, quote: quotePrecision, price: pricePrecision },
      });
      const limit = activePrice(optionals.constraintPrice);
      return { ...figures, leverage, price: limitedPrice(orderSide, bookPrice, limit) };
    },
    [
      orderSide,
      bookPrice,
      averageFee,
      liquidationRatio,
      maxLeverage,
      basePrecision,
      quotePrecision,
      pricePrecision,
    ],
  );

  const { onSendPostRequest } = useOpenPosition(() => {
    reset();
    void refetchMoney();
    onCloseConfirm();
    AppUtils.showSnackbar({
      variant: 'success',
      nsKey: 'ISOLATED_MARGIN',
      messageKey: 'messages.openSuccessfully',
    });
    onSuccessSubmit();
  });

  const onSubmit = useOneAtATime(async (values: IsolatedMarginFormField) => {
    const quoteCurrencyId = pair.quoteCurrency.currencyId;
    if (!pairId || !quoteCurrencyId) return;
    const { leverage } = figuresOf(values);
    const order = { pairId, quoteCurrencyId, side: orderSide, leverage };
    const { mayBeDone } = await onSendPostRequest(openRequest(order, values));
    if (!mayBeDone) return;
    // The outcome is unknown, but the list of positions behind the sheet shows it.
    onCloseConfirm();
    onSuccessSubmit();
  });

  const value = useMemo(
    () => ({
      ...figuresOf({ guarantee, margin, optionals }),
      figuresOf,
      isPriceKnown: bookPrice > 0,
      isFeeKnown,
      pair,
      baseCurrency,
      quoteCurrency,
      orderSide,
      quoteFund,
      quoteFundLoading,
      minInvest,
      maxPositionSize,
      openConfirm,
      onOpenConfirm,
      onCloseConfirm,
      onSubmit,
    }),
    [
      pair,
      baseCurrency,
      quoteCurrency,
      orderSide,
      guarantee,
      margin,
      optionals,
      figuresOf,
      bookPrice,
      isFeeKnown,
      minInvest,
      maxPositionSize,
      quoteFund,
      quoteFundLoading,
      openConfirm,
      onOpenConfirm,
      onCloseConfirm,
      onSubmit,
    ],
  );
  return <IsolatedMarginFormContext value={value}>{children}</IsolatedMarginFormContext>;
};

/** The form for a new position in one market. Its values are kept when only the side changes. */
export const IsolatedMarginFormProvider = (props: IsolatedMarginFormProviderProps) => {
  const form = useForm({
    defaultValues: DEFAULT_ISOLATED_MARGIN_FORM_FIELD,
    mode: 'onBlur',
    // The error message is below the field, where the keyboard would cover it.
    shouldFocusError: false,
  });
  return (
    <MoneyForm {...form}>
      <IsolatedMarginFormContextProvider {...props} />
    </MoneyForm>
  );
};
