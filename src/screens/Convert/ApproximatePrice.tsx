import { memo } from 'react';
import { KeyValue } from '#/components/KeyValue/KeyValue';
import { useText } from '#/data/device/useText';
import { ConversionRateValue } from './ConversionRateValue';
import type { ConvertType } from './ConvertProvider';
import { INITIAL_QUOTE_AMOUNT } from './convertRules';

const TYPOGRAPHY = { variant: 'caption-regular', color: 'textTitle' } as const;

type ApproximatePriceProps = {
  quoteCurrencyId?: number;
  quoteSymbol: string;
  baseSymbol: string;
  convertType: ConvertType;
  defaultConversionRate: { base: string };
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
    return (
      <KeyValue
        label={text('convert.approximatePrice')}
        labelProps={{ variant: 'caption-regular', color: 'textSecondary' }}
        info={text(`${convertType}.info`)}
        infoType="modal"
        InfoTooltipProps={{ title: text('convert.approximatePrice') }}
        loading={defaultConversionRateLoading}
        valueComponent={
          <ConversionRateValue
            isApproximate
            baseAmount={quoteCurrencyId ? String(INITIAL_QUOTE_AMOUNT(quoteCurrencyId)) : '0'}
            baseSymbol={quoteSymbol}
            quoteAmount={defaultConversionRate.base}
            quoteSymbol={baseSymbol}
            valueTypographyProps={TYPOGRAPHY}
            labelTypographyProps={TYPOGRAPHY}
          />
        }
      />
    );
  },
);
