import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { type PropsWithChildren, useCallback, useEffect, useMemo, useState } from 'react';
import { useForm, useFormContext, useWatch } from 'react-hook-form';
import { useCurrency } from '#/data/markets/currencies';
import { useOrderbookPrice } from '#/data/markets/orderbook';
import { useLeveragePairConfig } from '#/data/markets/pairs';
import { useFund } from '#/data/money/funds';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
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
  /** As chosen, or as much as the market allows. */
  leverage: number;
  /** What the position opens at: no worse than the person's own limit. */
  price: number;
};

/** The figures are those of the form as it stands now. */
type IsolatedMarginFormContextValue = Figures & {
  /** Works the figures out for other values, in the market of this moment. */
  figuresOf: (values: IsolatedMarginFormField) => Figures;
  pair: Pair;
  baseCurrency: Currency;
  quoteCurrency: Currency;
  orderSide: OrderSide;
  /** Without the book's price there is no amount, no commission and no liquidation price either. */
  isPriceKnown: boolean;
  isFeeKnown: boolean;
  /** In the main account; nothing before it is known. */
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
  /** Runs once a position was opened, or may have been. */
  onSuccessSubmit: () => void;
}>;

/** What the person can put up, asked for whenever the form comes in front or turns to another currency. */
const useQuoteFund = (currencyId: number) => {
  const isLoggedIn = useIsLoggedIn();
  const { data, isLoading, refetch } = useFund(currencyId);
  useFocusEffect(
    useCallback(() => {
      if (isLoggedIn && currencyId) void refetch();
    }, [isLoggedIn, currencyId, refetch]),
  );
  return { quoteFund: data || undefined, quoteFundLoading: isLoading, refetchFund: refetch };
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
  const { quoteFund, quoteFundLoading, refetchFund } = useQuoteFund(quoteCurrency.currencyId);
  const { open: openConfirm, onOpen: onOpenConfirm, onClose: onCloseConfirm } = useOpenClose();

  // biome-ignore lint/correctness/useExhaustiveDependencies: what was typed belongs to one market
  useEffect(() => reset(), [pairId, reset]);
  // So does its confirmation, which may wait with its tab: an effect would let it show for a moment.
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
      // Some markets allow less than what the form starts with.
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
    void refetchFund();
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
    // The list behind the sheet tells whether there is a new position.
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

/** The form of one market; its values stay when only the side changes. */
export const IsolatedMarginFormProvider = (props: IsolatedMarginFormProviderProps) => {
  const form = useForm({
    defaultValues: DEFAULT_ISOLATED_MARGIN_FORM_FIELD,
    mode: 'onBlur',
    // The message stands under its field; a keyboard must not come up over it.
    shouldFocusError: false,
  });
  return (
    <MoneyForm {...form}>
      <IsolatedMarginFormContextProvider {...props} />
    </MoneyForm>
  );
};
