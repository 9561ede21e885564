/*
 * Connects the price, amount and total of the order form to number inputs. The values are strings
 * in react-hook-form, and the validation rules are registered here with each field, so they take
 * effect on `handleSubmit`. The recalculation itself is passed in by the parent, which keeps the
 * inputs free of any knowledge of each other.
 */
import { memo } from 'react';
import { type Control, Controller } from 'react-hook-form';
import type { TextStyle } from 'react-native';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useText } from '#/data/ui/useText';
import { SvCurrencyNativeTextInput, SvCurrencySliderInput } from '#/kit';
import { DictionarySelectors } from '#/models/dictionarySelectors';
import { useAppSelector } from '#/state/hooks';
import { MathLib } from '#/utils/mathLib';
import {
  amountActionStart,
  lowFundValidation,
  type OrderSide,
  type OrderType,
  purchaseCost,
  spendable,
} from './orderSums';
import type { TradeFormField } from './TradeFormProvider';

/*
 * Each input first updates its own value (`onChange`), then recalculates the other fields
 * (`onChangeText`). All are memoised: typing in one re-renders only those that change.
 */

/** Long amounts get a smaller font: a truncated amount would look like a different one. */
const digitStyle = (value: string): TextStyle => ({
  textAlign: 'center',
  ...(value.length > 11 && { fontSize: 10, paddingHorizontal: 0 }),
});

/**
 * One unit of the last decimal: a precision of 0 gives 1 and a precision of 4 gives 0.0001. A
 * smaller step would be lost in rounding to that precision.
 */
const stepOf = (precision: number) => MathLib.div(1, 10 ** precision);

type InputProps = {
  control: Control<TradeFormField>;
  /** Recalculates the other fields. */
  onUpdateTotalPrice: () => void;
};

type PriceInputProps = InputProps & {
  type: OrderType;
  /**
   * Where the step buttons start if the field is empty.
   */
  pairPrice?: number;
  quoteCurrencySymbol: string;
  quoteCurrencyPrecision: number;
};

/**
 * For a market order the input looks empty and can't be edited, but the form may still hold a
 * price for it. The `required` rule checks that held value and not the text on display, so it
 * fails for as long as the market price is missing.
 */
export const OrderFormPriceTextInput = memo(
  ({
    type,
    control,
    pairPrice,
    quoteCurrencySymbol,
    quoteCurrencyPrecision,
    onUpdateTotalPrice,
  }: PriceInputProps) => {
    const text = useText({ namespace: 'trade' });
    const isMarket = type === 'MARKET';
    // `actionValue` uses the typed price, then the pair's price, then 0. An empty string falls
    // through to the next, but '0' is a non-empty string and is kept.
    return (
      <Controller
        control={control}
        name="price"
        rules={{ required: true }}
        render={({ field: { value, ref, onBlur, onChange } }) => (
          <SvCurrencyNativeTextInput
            ref={ref}
            size="sm"
            actionWithPadding={false}
            textInputStyle={digitStyle(value)}
            testID="order-price"
            placeholder={isMarket ? text('marketPrice') : text('price')}
            value={isMarket ? '' : value}
            readOnly={isMarket}
            disabled={isMarket}
            noActions={isMarket}
            absoluteText={isMarket ? undefined : quoteCurrencySymbol}
            precision={quoteCurrencyPrecision}
            step={stepOf(quoteCurrencyPrecision)}
            actionValue={value || pairPrice || 0}
            onBlur={onBlur}
            onChange={onChange}
            onChangeText={onUpdateTotalPrice}
          />
        )}
      />
    );
  },
);

type AmountInputProps = InputProps & {
  type: OrderType;
  side: OrderSide;
  /**
   * The typed text; an empty string means that there is no price yet.
   */
  price: string;
  pairPrice?: number;
  availableFund?: number;
  maxAllowedDebt?: number;
  isCreditEnable: boolean;
  /**
   * Chooses which of the configured minimum order values applies, tether or rial.
   */
  isDollarMarket: boolean;
  symbol: string;
  precision: number;
};

export const OrderFormAmountInput = memo(
  ({
    type,
    side,
    price,
    control,
    pairPrice,
    availableFund,
    maxAllowedDebt,
    isCreditEnable,
    isDollarMarket,
    symbol,
    precision,
    onUpdateTotalPrice,
  }: AmountInputProps) => {
    const text = useText();
    const { limitation } = useAppSelector(DictionarySelectors.userConfig).order;
    const isLoggedIn = useIsLoggedIn();
    // The validation and the slider share this object. If they counted credit differently, the
    // slider could reach an amount that the validation then refuses. The validation takes the
    // price from the form values that it receives, since the `price` prop is only as recent as the
    // last render.
    const fund = { availableFund, maxAllowedDebt, isCreditEnable };

    /** The balance of an unauthenticated user is unknown, so the amount isn't compared with it. */
    const checkFund = (amount: string, { price: atPrice }: TradeFormField) =>
      isLoggedIn
        ? lowFundValidation({
            ...fund,
            side,
            amount,
            totalValue: purchaseCost({ type, price: atPrice, amount }),
          })
        : undefined;

    // An error is marked only if it has a message. `required: true` fails with an empty message,
    // so a field that is merely empty isn't marked, while a low balance is. The slider's limit is
    // 0 for a buy without a price, because a balance in the quote currency can't be turned into an
    // amount then. A sell spends the base currency itself and needs no price.
    return (
      <Controller
        control={control}
        name="amount"
        rules={{ required: true, validate: checkFund }}
        render={({ field: { value, ref, onBlur, onChange }, fieldState }) => (
          <SvCurrencySliderInput
            ref={ref}
            size="sm"
            actionWithPadding={false}
            textInputStyle={digitStyle(value)}
            testID="order-amount"
            placeholder={text('amount')}
            value={value}
            error={Boolean(fieldState.error?.message)}
            absoluteText={symbol}
            precision={precision}
            step={stepOf(precision)}
            actionValue={amountActionStart({
              side,
              type,
              amount: value,
              lastPrice: pairPrice,
              leastValue: isDollarMarket ? limitation.tether : limitation.rial,
              precision,
            })}
            side={side}
            price={type === 'MARKET' ? undefined : price}
            totalValue={side === 'SELL' || price ? spendable(fund) : 0}
            onBlur={onBlur}
            onChange={onChange}
            onChangeText={onUpdateTotalPrice}
          />
        )}
      />
    );
  },
);

type TotalInputProps = InputProps & {
  quoteCurrencySymbol: string;
  quoteCurrencyPrecision: number;
};

/**
 * Has no rules: the total is only another way to enter the amount, and an order is validated by
 * price and amount. The callback has the same name as in the other inputs, but here it must derive
 * the amount from the total. Deriving the total again would overwrite what the user types.
 */
export const OrderFormTotalInput = memo(
  ({
    control,
    quoteCurrencySymbol,
    quoteCurrencyPrecision,
    onUpdateTotalPrice,
  }: TotalInputProps) => {
    const text = useText();
    return (
      <Controller
        control={control}
        name="total"
        render={({ field: { value, ref, onBlur, onChange } }) => (
          <SvCurrencyNativeTextInput
            ref={ref}
            noActions
            size="sm"
            actionWithPadding={false}
            textInputStyle={digitStyle(value)}
            testID="order-total"
            placeholder={text('totalPrice')}
            value={value}
            absoluteText={quoteCurrencySymbol}
            precision={quoteCurrencyPrecision}
            onBlur={onBlur}
            onChange={onChange}
            onChangeText={onUpdateTotalPrice}
          />
        )}
      />
    );
  },
);
