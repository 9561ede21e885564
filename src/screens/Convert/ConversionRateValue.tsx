/*
 * Lays out a pair of amounts with their symbols as one wrapping row, used for a rate as well as
 * for the amounts of an order. Both amounts pass through `addComma` as strings. The row keeps its
 * left-to-right order in both directions of the app, so only its alignment depends on
 * `DeviceFunction.isRTL()`: `flex-end` moves it to the right edge there.
 */
import { ApproximateIcon } from '#/components';
import { SvText, SvView } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';
import { addComma } from '#/utils/numberUtils';

type Typography = Pick<SvTextProps, 'variant' | 'color'>;

type ConversionRateValueProps = {
  baseAmount: string;
  baseSymbol: string;
  quoteAmount: string;
  quoteSymbol: string;
  /**
   * Limited to `variant` and `color`, so the spreads below can't override `ltr` or `uppercase`,
   * although they come after them.
   */
  valueTypographyProps?: Typography;
  labelTypographyProps?: Typography;
  /**
   * Left out, it counts as false. `ApproximateIcon` is rendered either way and gets the flag.
   */
  isApproximate?: boolean;
};

/** An amount and its converted value, written from left to right in both languages. */
export const ConversionRateValue = ({
  baseAmount,
  baseSymbol,
  quoteAmount,
  quoteSymbol,
  valueTypographyProps,
  labelTypographyProps,
  isApproximate,
}: ConversionRateValueProps) => (
  <SvView
    ltr
    style={[
      GlobalStyles.gp1,
      GlobalStyles.flexShrink,
      {
        flexWrap: 'wrap',
        alignItems: 'center',
        justifyContent: DeviceFunction.isRTL() ? 'flex-end' : 'flex-start',
      },
    ]}
  >
    <SvText ltr {...valueTypographyProps}>
      {addComma(baseAmount)}
    </SvText>
    <SvText uppercase {...labelTypographyProps}>
      {baseSymbol}
    </SvText>
    <ApproximateIcon isApproximate={Boolean(isApproximate)} {...labelTypographyProps} />
    {/* The converted amount may wrap to the next line, but stays together with its symbol. */}
    <SvView ltr style={[GlobalStyles.gp1, GlobalStyles.alignItemsCenter]}>
      <SvText ltr {...valueTypographyProps}>
        {` ${addComma(quoteAmount)} `}
      </SvText>
      <SvText uppercase {...labelTypographyProps}>
        {quoteSymbol}
      </SvText>
    </SvView>
  </SvView>
);
