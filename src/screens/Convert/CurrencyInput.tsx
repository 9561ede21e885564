/*
 * Renders one side of the convert form and turns the user's actions there into events for
 * `change`. `inputType` decides which side is its own: `sidesOf` yields the keys for reading
 * balance, loading state and activity from the context. Typed amounts are sent at once, while a
 * picked currency is sent through `afterInteractions`.
 */
import { useMemo } from 'react';
import { type FieldError, useWatch } from 'react-hook-form';
import { CurrencyInputSelector } from '#/components';
import { useText } from '#/data/ui/useText';
import { afterInteractions } from '#/platform/scheduler';
import { removeComma } from '#/utils/stringUtils';
import { AvailableFund } from './AvailableFund';
import { useConvertContext } from './ConvertProvider';
import {
  type AmountType,
  type CurrencyAmountValue,
  isFiatSide,
  offeredCurrencies,
  sidesOf,
} from './convertForm';

type CurrencyInputProps = {
  value: CurrencyAmountValue;
  fieldError?: FieldError;
  inputType: AmountType;
};

const TITLES = { BASE: 'paidCurrency', QUOTE: 'receivedCurrency' } as const;
const LABELS = { BASE: 'from', QUOTE: 'to' } as const;

/** A field for an amount, with its currency and the user's balance. */
export const CurrencyInput = ({ value, fieldError, inputType }: CurrencyInputProps) => {
  const text = useText({ namespace: 'convert' });
  const context = useConvertContext();
  const { control, convertType, isEasyTrade, availableCurrencies, change } = context;
  const orderSide = useWatch({ control, name: 'orderSide' });
  const [own, other] = sidesOf(inputType);
  // In easy trade this currency is disabled in the list. Otherwise it can be picked, and the form
  // then swaps its two sides.
  const otherId = context[other].currencyId;

  // With a sell in easy trade, QUOTE is limited to rial and tether, while BASE offers the full
  // list.
  const onlyFiat = isEasyTrade && isFiatSide(inputType, orderSide);
  const currenciesId = useMemo(
    () => offeredCurrencies(availableCurrencies, onlyFiat),
    [availableCurrencies, onlyFiat],
  );

  // Also serves `AvailableFund`, so both ways of entering an amount start a new `fill`. Commas
  // must go because the limit checks use `Number`: "1,000" would become NaN, which is above no
  // limit.
  const onChangeAmount = (amount: string) =>
    change({ type: 'typed', amountType: inputType, amount: removeComma(amount) });

  return (
    <CurrencyInputSelector
      value={value}
      currenciesId={currenciesId}
      disableRule={({ currencyId }) => isEasyTrade && currencyId === otherId}
      label={`${text(`${convertType}.${LABELS[inputType]}`)}:`}
      selectCurrencyModalTitle={text(`${convertType}.${TITLES[inputType]}`)}
      error={Boolean(fieldError?.message)}
      helperText={fieldError?.message}
      titleEndSlot={
        <AvailableFund
          fund={context.fund[own].data}
          isLoading={context.fund[own].loading}
          onChange={onChangeAmount}
        />
      }
      active={context.activateInput[own]}
      showHeaderExtraSlot={!onlyFiat}
      forceEn
      disableBgSeparator
      onChangeText={onChangeAmount}
      onChange={({ currencyId }) =>
        void afterInteractions(() =>
          change({ type: 'currencyPicked', amountType: inputType, currencyId }),
        )
      }
    />
  );
};
