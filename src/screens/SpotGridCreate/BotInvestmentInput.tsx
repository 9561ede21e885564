/*
 * Renders an amount input with a slider for one side of the market, and the available balance as a
 * button that fills the amount in. It keeps no value of its own: the value and its handlers come
 * from the form's controller, while the funds and currency details come from the create context.
 */
import type { ControllerRenderProps, FieldError } from 'react-hook-form';
import { useText } from '#/data/ui/useText';
import { SvCurrencySliderInput, SvPressable, SvText } from '#/kit';
import { FundFunctions } from '#/models/currencyLookup';
import { fillInBalance } from '#/utils/fillInBalance';
import { useSpotGridCreateContext } from './BotSpotGridCreateProvider';
import type { BotCreateForm } from './botCreateForm';
import { useFieldMessage } from './useFieldMessage';

type Side = 'quote' | 'base';

/**
 * Derived from the form's own types, so a controller of either amount can pass its field props
 * straight in.
 */
type BotInvestmentInputProps = Pick<
  ControllerRenderProps<BotCreateForm, `invest.${Side}`>,
  'value' | 'onChange' | 'onBlur'
> & { type: Side; fieldError?: FieldError };

/** A field for the investment in one of the market's currencies, with the user's balance. */
export const BotInvestmentInput = ({
  type,
  fieldError,
  value,
  onChange,
  onBlur,
}: BotInvestmentInputProps) => {
  const text = useText({ namespace: 'bot' });
  const messageOf = useFieldMessage();
  const { pair, quoteFund, quoteFundStr, baseFund, baseFundStr } = useSpotGridCreateContext();
  // Describes both sides and picks one by `type`, so the markup below needs no conditions on the
  // currency. The names and symbols are undefined until the market is loaded.
  const side = {
    quote: {
      fund: quoteFund,
      fundStr: quoteFundStr,
      name: pair?.quoteCurrencyName(),
      symbol: pair?.quoteSymbol(),
      precision: pair && FundFunctions.moneyPrecision(pair.quoteCurrency),
    },
    base: {
      fund: baseFund,
      fundStr: baseFundStr,
      name: pair?.baseCurrencyName(),
      symbol: pair?.baseSymbol(),
      precision: pair && FundFunctions.moneyPrecision(pair.baseCurrency),
    },
  }[type];
  // Undefined means an unknown balance and disables the button. A balance of 0 is known, so the
  // button stays enabled.
  const { fund } = side;
  // `pair && …` gives null while there is no market, and the input then works with 0 decimals.
  const precision = side.precision ?? 0;

  return (
    <SvCurrencySliderInput
      size="md"
      side="BUY"
      noActions
      center={false}
      absoluteTextCenter={false}
      showLabel
      label={text('create.form.available')}
      titleEndSlot={
        <SvPressable
          touchable
          hitSlop={8}
          disabled={fund === undefined}
          onPress={() => fillInBalance(fund, precision, onChange)}
        >
          <SvText color="textMain">{`${side.fundStr} ${side.name ?? ''}`}</SvText>
        </SvPressable>
      }
      precision={precision}
      totalValue={fund}
      endText={side.symbol}
      error={Boolean(fieldError)}
      helperText={messageOf(fieldError)}
      value={value}
      onChange={onChange}
      onBlur={onBlur}
    />
  );
};
