/*
 * Shows the price of each of two currencies in the other, as two labelled rows.
 * `ConversionRateWrapper` swaps the roles of the currencies between the rows, and `Rate` puts the
 * unit amount on the left and the price on the right.
 */
import { KeyValue } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import type { Currency } from '#/models/currency';
import { GlobalStyles } from '#/theme/globalStyles';
import { ConversionRateValue } from './ConversionRateValue';
import { INITIAL_QUOTE_AMOUNT } from './convertRules';

const TYPOGRAPHY = { variant: 'subtitle1-regular', color: 'textPrimary' } as const;

/** A long label wraps before the rate does. */
const RATE_FIRST = { flexShrink: 0, maxWidth: '70%' } as const;

type RateProps = { label: string; unit: Currency; price: string; priceSymbol: string };

/**
 * The left amount isn't part of the rate that is passed in: it comes from `INITIAL_QUOTE_AMOUNT`
 * for the currency of the row. A currency without an id and an empty price are both shown as 0.
 */
const Rate = ({ label, unit, price, priceSymbol }: RateProps) => (
  <KeyValue
    label={`${label}:`}
    labelProps={{ variant: 'body2-regular', style: GlobalStyles.flexShrink }}
    valueComponent={
      <SvView style={RATE_FIRST}>
        <ConversionRateValue
          baseAmount={unit.currencyId ? String(INITIAL_QUOTE_AMOUNT(unit.currencyId)) : '0'}
          baseSymbol={unit.symbol}
          quoteAmount={price || '0'}
          quoteSymbol={priceSymbol}
          valueTypographyProps={TYPOGRAPHY}
          labelTypographyProps={TYPOGRAPHY}
        />
      </SvView>
    }
  />
);

type ConversionRateWrapperProps = {
  base: Currency;
  quote: Currency;
  /**
   * Each price is stored under the currency it is expressed in, so `base` belongs to the row whose
   * unit is the quote currency.
   */
  conversionRate: { base: string; quote: string };
};

/** The conversion rate of a quote, in both directions. */
export const ConversionRateWrapper = ({
  base,
  quote,
  conversionRate,
}: ConversionRateWrapperProps) => {
  const text = useText({ namespace: 'convert' });
  return (
    <>
      <Rate
        label={text('convert.conversionRate')}
        unit={quote}
        price={conversionRate.base}
        priceSymbol={base.symbol}
      />
      <Rate
        label={text('convert.reverseConversionRate')}
        unit={base}
        price={conversionRate.quote}
        priceSymbol={quote.symbol}
      />
    </>
  );
};
