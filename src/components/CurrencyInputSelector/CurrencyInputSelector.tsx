/*
 * Joins an amount field with a currency picker, so that both report through one `onChange`. Typing
 * sends the new amount with the current currency, and picking sends the new currency with an empty
 * amount. No state is held here: the parent must store what it receives and pass it back as
 * `value`, which also decides the precision of the field.
 */
import type { DisableRule } from '#/components/CurrencySelect/CurrencyList';
import { CurrencySelect } from '#/components/CurrencySelect/CurrencySelect';
import { useCurrencyPrecision } from '#/data/markets/currencies';
import { SvCurrencyNativeTextInput, SvDivider, SvView } from '#/kit';
import type { SvCurrencyNativeTextInputProps } from '#/kit/SvCurrencyNativeTextInput';
import { GlobalStyles } from '#/theme/globalStyles';

export type CurrencyAmountValue = { amount: string; currencyId: number };

type CurrencyInputSelectorProps = Omit<
  SvCurrencyNativeTextInputProps,
  'value' | 'onChange' | 'precision'
> & {
  value?: Partial<CurrencyAmountValue>;
  /**
   * Receives both parts on each change, so the parent can replace its stored value without
   * merging.
   */
  onChange: (value: CurrencyAmountValue) => void;
  currenciesId?: readonly number[];
  selectCurrencyModalTitle?: string;
  showHeaderExtraSlot?: boolean;
  disableBgSeparator?: boolean;
  disableRule?: DisableRule;
};

const LINE_HEIGHT = 24;

/** An amount field that includes a currency picker. Selecting a currency clears the amount. */
export const CurrencyInputSelector = ({
  value,
  onChange,
  currenciesId,
  selectCurrencyModalTitle,
  showHeaderExtraSlot,
  disableBgSeparator = false,
  disableRule,
  ...inputProps
}: CurrencyInputSelectorProps) => {
  // An id of 0 counts as no currency, just like a missing one: the picker isn't rendered and the
  // precision lookup gets undefined. Typing 5 then reports `{ amount: '5', currencyId: 0 }`.
  const currencyId = value?.currencyId;
  const precision = useCurrencyPrecision(currencyId || undefined);
  return (
    <SvCurrencyNativeTextInput
      {...inputProps}
      showLabel
      showPlaceholder={false}
      noActions
      useAnimatedBorder
      center={false}
      precision={precision}
      value={value?.amount ?? ''}
      onChange={(amount) => onChange({ amount, currencyId: currencyId || 0 })}
      startComponent={
        currencyId ? (
          <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
            <CurrencySelect
              variant="simple"
              listVariant="list"
              withRial
              touchable
              currencyId={currencyId}
              currenciesId={currenciesId}
              title={selectCurrencyModalTitle}
              showHeaderExtraSlot={showHeaderExtraSlot}
              backgroundSeparator={!disableBgSeparator}
              disableRule={disableRule}
              onItemPress={(chosenId) => onChange({ amount: '', currencyId: chosenId })}
            />
            <SvDivider orientation="vertical" size={LINE_HEIGHT} color="border" />
          </SvView>
        ) : undefined
      }
    />
  );
};
