/*
 * Draws the control that opens a currency picker, in one of three looks. The exported component
 * resolves an id to a `Currency`, or to null if there is none to show, and hands it to the chosen
 * look with the remaining props. The looks keep no selection or open state of their own.
 */
import { type ComponentProps, useMemo } from 'react';
import { CoinIcon } from '#/components/CoinIcon/CoinIcon';
import { usePureCurrency } from '#/data/markets/currencies';
import { useText } from '#/data/ui/useText';
import { SvAvatar, SvIcon, SvPressable, SvSelectField, SvText, SvView } from '#/kit';
import { Currency } from '#/models/currency';
import { GlobalStyles } from '#/theme/globalStyles';

type SelectFieldProps = ComponentProps<typeof SvSelectField>;

/**
 * The value and its slot are left out because they are derived from the currency. `variant` is
 * left out because here it names a look from `TRIGGERS`, not a style of the select field.
 */
export type CurrencyTriggerProps = Omit<SelectFieldProps, 'value' | 'variant' | 'selectedSlot'> & {
  showLabel?: boolean;
  showIcon?: boolean;
  /** Fades while pressed. */
  touchable?: boolean;
};

/**
 * With null, the select look falls back to its placeholder, and the text look shows its icon
 * without a name.
 */
type TriggerProps = CurrencyTriggerProps & { currency: Currency | null };

const SelectCurrencySelected = ({
  currency,
  showIcon,
}: {
  currency: Currency;
  showIcon: boolean;
}) => (
  <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2, GlobalStyles.flexShrink]}>
    {showIcon ? <SvAvatar src={currency.iconUrl()} size={20} /> : null}
    <SvText variant="body2-medium" numberOfLines={1} style={GlobalStyles.flexShrink}>
      {currency.nameText()}
    </SvText>
  </SvView>
);

/**
 * `touchable` is taken out so that it doesn't reach `SvSelectField`. The size stands before the
 * spread and can be overridden, while the label and the placeholder come after it, so an empty
 * string also gets the default text.
 */
const CurrencySelectSelect = ({
  currency,
  label,
  showLabel = true,
  showIcon = true,
  touchable: _touchable,
  placeholder,
  ...fieldProps
}: TriggerProps) => {
  const text = useText();
  const name = currency?.nameText();
  return (
    <SvSelectField
      size="md"
      {...fieldProps}
      label={showLabel ? label || text('currency') : undefined}
      placeholder={placeholder || text('selectCurrency')}
      value={name}
      selectedSlot={
        currency && name ? (
          <SelectCurrencySelected currency={currency} showIcon={showIcon} />
        ) : undefined
      }
    />
  );
};

/**
 * The wrapper around `onPress` calls it without arguments, so the caller's handler doesn't receive
 * the press event.
 */
const CurrencySelectText = ({ currency, touchable, disabled, onPress }: TriggerProps) => (
  <SvPressable
    touchable={touchable}
    disabled={disabled}
    aria-haspopup="dialog"
    hitSlop={8}
    onPress={() => onPress?.()}
    style={[GlobalStyles.flexRowStart, GlobalStyles.gp1]}
  >
    <SvIcon name="select_market" />
    <SvText variant="body2-regular">{currency?.nameText()}</SvText>
  </SvPressable>
);

const CurrencySelectSimple = ({ currency, touchable, disabled, onPress }: TriggerProps) => (
  <SvPressable
    touchable={touchable}
    disabled={disabled}
    aria-haspopup="dialog"
    hitSlop={8}
    onPress={() => onPress?.()}
    style={GlobalStyles.flexRowStart}
  >
    <CoinIcon
      currency={currency}
      size={24}
      symbolTextProps={{ variant: 'body2-medium', color: 'textPrimary' }}
    />
    <SvIcon name="arrow_drop_down" />
  </SvPressable>
);

/**
 * The keys define `CurrencyTriggerVariant`, so a look added here can be selected by name at once.
 */
const TRIGGERS = {
  select: CurrencySelectSelect,
  text: CurrencySelectText,
  simple: CurrencySelectSimple,
};

export type CurrencyTriggerVariant = keyof typeof TRIGGERS;

type CurrencySelectPressProps = CurrencyTriggerProps & {
  currencyId?: number | null;
  variant?: CurrencyTriggerVariant;
};

export const CurrencySelectPress = ({
  currencyId,
  variant = 'select',
  ...triggerProps
}: CurrencySelectPressProps) => {
  // The wrapping below is memoised on this record, so a look gets the same `Currency` instance
  // until the record changes.
  const record = usePureCurrency(currencyId);
  // A plain record, except for an unknown currency: `DEFAULT_CURRENCY` is a `Currency` already.
  const currency = useMemo(
    () => (record instanceof Currency ? null : new Currency(record)),
    [record],
  );
  const Trigger = TRIGGERS[variant];
  return <Trigger {...triggerProps} currency={currency} />;
};
