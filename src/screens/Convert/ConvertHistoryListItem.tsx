/*
 * Draws one past conversion as a card with two rows. The upper row has the title and both amounts,
 * the lower one the time of creation and the names of the currencies, with an arrow from base to
 * quote. Texts and amounts come from the methods of `Convert`, so this component does no
 * formatting of its own beyond what `ConversionRateValue` adds.
 */
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvCard, SvIcon, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { ConversionRateValue } from './ConversionRateValue';
import { useConvertContext } from './ConvertProvider';
import type { Convert } from './convertOrder';

/**
 * Shared by amounts and symbols, so that both look alike in the row.
 */
const TYPOGRAPHY = { variant: 'body2-regular', color: 'textPrimary' } as const;

export const ConvertHistoryListItem = ({ order }: { order: Convert }) => {
  const text = useText({ namespace: 'convert' });
  const { colors } = useAppTheme();
  // The title follows the type of the screen and isn't read from the order. Outside the provider
  // the context falls back to 'convert'.
  const { convertType } = useConvertContext();

  return (
    <SvCard bgColor="backgroundSurfaceSecondary" style={GlobalStyles.gp2}>
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
        <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp1]}>
          <SvIcon name="swap_horiz_Fill" size={20} color={colors.iconSuccess} />
          <SvText variant="body2-bold" color="textTitle" numberOfLines={1}>
            {text(`${convertType}.title`)}
          </SvText>
        </SvView>
        <ConversionRateValue
          baseAmount={order.convertFrom()}
          baseSymbol={order.baseSymbolUpperCase()}
          quoteAmount={order.convertTo()}
          quoteSymbol={order.quoteSymbolUpperCase()}
          valueTypographyProps={TYPOGRAPHY}
          labelTypographyProps={TYPOGRAPHY}
        />
      </SvView>
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
        <SvText ltr variant="caption-medium" color="textSecondary" numberOfLines={1}>
          {order.createdAtStr()}
        </SvText>
        <SvView
          ltr
          style={[
            GlobalStyles.alignItemsCenter,
            GlobalStyles.flexShrink,
            GlobalStyles.gp1,
            { flexWrap: 'wrap' },
          ]}
        >
          <SvText variant="body2-medium">{order.baseCurrency.nameText()}</SvText>
          <SvIcon name="east" size={16} />
          <SvText variant="body2-medium">{order.quoteCurrency.nameText()}</SvText>
        </SvView>
      </SvView>
    </SvCard>
  );
};
