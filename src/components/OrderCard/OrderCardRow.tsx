/*
 * Renders an order as four cells of equal width (side, price, amount and status) over a coloured
 * bar whose width is the filled percentage.
 */
import type { ReactNode } from 'react';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvPressable, SvText, SvView } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import { GlobalStyles } from '#/theme/globalStyles';
import type { OrderCardVariantProps } from './OrderCardFrame';
import { useOrderLabels } from './orderLabels';

/**
 * The text props come after the defaults, so a single cell can change its colour, alignment or
 * variant.
 */
const Cell = ({ children, ...textProps }: SvTextProps & { children: ReactNode }) => (
  <SvView flex={1}>
    <SvText variant="caption-regular" numberOfLines={1} {...textProps}>
      {children}
    </SvText>
  </SvView>
);

/** An order on a single line. The bar behind it shows the filled percentage. */
export const OrderCardRow = ({ order, pair, onPress }: OrderCardVariantProps) => {
  const { colors } = useAppTheme();
  const labels = useOrderLabels(order);
  // The bar comes first so that the cells are painted over it, and its absolute position keeps it
  // from taking width from them. A percentage of 35 gives "35%"; a missing one falls back to 0,
  // because "undefined%" wouldn't be a valid width.
  return (
    <SvPressable
      touchable
      disabled={!onPress}
      onPress={onPress}
      style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, { height: 26 }]}
    >
      <SvView
        style={{
          position: 'absolute',
          top: 0,
          bottom: 0,
          start: 0,
          width: `${order.percent || 0}%`,
          backgroundColor: colors.primary50,
        }}
      />
      <Cell color={order.orderTypeColor()}>{labels.side}</Cell>
      <Cell ltr fitView>
        {order.priceStr(pair.quoteCurrency.precision)}
      </Cell>
      <Cell ltr fitView textAlign="center">
        {order.amountStr(pair.baseCurrency.precision)}
      </Cell>
      <Cell textAlign="right">{labels.status}</Cell>
    </SvPressable>
  );
};
