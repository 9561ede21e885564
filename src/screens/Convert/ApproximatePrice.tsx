/*
 * Shows roughly what a fixed amount of the quote currency costs in the base currency, with an
 * explanation that depends on the convert type. Until both a rate and a currency id are there, it
 * shows EMPTY_STRING as the value.
 */
import { memo } from 'react';
import { KeyValue } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvText } from '#/kit';
import { ConversionRateValue } from './ConversionRateValue';
import type { ConvertType } from './ConvertProvider';
import { INITIAL_QUOTE_AMOUNT } from './convertRules';

const TYPOGRAPHY = { variant: 'caption-regular', color: 'textTitle' } as const;

type ApproximatePriceProps = {
  quoteCurrencyId?: number;
  quoteSymbol: string;
  baseSymbol: string;
  convertType: ConvertType;
  /**
   * Compared by identity in the memo, so a new object with the same rate still causes a render.
   */
  defaultConversionRate: { base: string | null };
  defaultConversionRateLoading: boolean;
};

export const ApproximatePrice = memo(
  ({
    quoteCurrencyId,
    quoteSymbol,
    baseSymbol,
    convertType,
    defaultConversionRate,
    defaultConversionRateLoading,
  }: ApproximatePriceProps) => {
    const text = useText({ namespace: 'convert' });
    // The two sides are swapped on purpose, as the price is given per quote currency. If the
    // initial amount is 1, the symbols are BTC and USDT and the rate is 60000, ConversionRateValue
    // gets 1 BTC as its base and 60000 USDT as its quote.
    return (
      <KeyValue
        label={text('convert.approximatePrice')}
        labelProps={{ variant: 'caption-regular', color: 'textSecondary' }}
        info={text(`${convertType}.info`)}
        infoType="modal"
        InfoTooltipProps={{ title: text('convert.approximatePrice') }}
        loading={defaultConversionRateLoading}
        valueComponent={
          defaultConversionRate.base && quoteCurrencyId ? (
            <ConversionRateValue
              isApproximate
              baseAmount={String(INITIAL_QUOTE_AMOUNT(quoteCurrencyId))}
              baseSymbol={quoteSymbol}
              quoteAmount={defaultConversionRate.base}
              quoteSymbol={baseSymbol}
              valueTypographyProps={TYPOGRAPHY}
              labelTypographyProps={TYPOGRAPHY}
            />
          ) : (
            <SvText {...TYPOGRAPHY}>{EMPTY_STRING}</SvText>
          )
        }
      />
    );
  },
);
