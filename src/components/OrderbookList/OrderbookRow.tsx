import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvPressable, SvText } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import { OrderbookExtension } from '#/models/orderbook';
import type { OrderbookRow as OrderbookLevel } from '#/services/core/types';
import { GlobalStyles } from '#/theme/globalStyles';

/** The panels around an order book calculate their heights from this value. */
export const ORDERBOOK_ROW_HEIGHT = 22;
const MARK_HEIGHT = ORDERBOOK_ROW_HEIGHT / 2;

type OrderbookRowProps = {
  orderbook: OrderbookLevel;
  basePrecision: number;
  quotePrecision: number;
  /** Places the amount before the price, and the depth bar at the end of the row. */
  reverse?: boolean;
  style?: StyleProp<ViewStyle>;
  onRowClick?: () => void;
};

/** Memoized, because most updates of a level only change its amount and not its price. */
const Figure = memo((props: SvTextProps) => <SvText ltr variant="orderbook-regular" {...props} />);

/** A price level of an order book. The bar behind it shows its share of the depth. */
export const OrderbookRow = memo(
  ({
    orderbook,
    basePrecision,
    quotePrecision,
    reverse = false,
    style,
    onRowClick,
  }: OrderbookRowProps) => {
    const { colors } = useAppTheme();
    const depthColor = OrderbookExtension.isBuy(orderbook) ? colors.success50 : colors.error50;
    const price = (
      <Figure color={OrderbookExtension.primaryColor(orderbook)}>
        {OrderbookExtension.priceStr(orderbook, quotePrecision)}
      </Figure>
    );
    const amount = (
      // If there is no space for both, the amount is truncated and not the price.
      <Figure textAlign="center" numberOfLines={1} style={GlobalStyles.flexShrink}>
        {OrderbookExtension.amountStr(orderbook, basePrecision)}
      </Figure>
    );
    const rowStyle = [
      GlobalStyles.flexRowBetween,
      { height: ORDERBOOK_ROW_HEIGHT, paddingHorizontal: 4, gap: 4 },
      style,
    ];
    const content = (
      <>
        <View
          style={[
            {
              position: 'absolute',
              top: 0,
              bottom: 0,
              width: `${orderbook.percentage}%`,
              backgroundColor: depthColor,
            },
            reverse ? { end: 0 } : { start: 0 },
          ]}
        />
        {orderbook.isForCurrentUser && (
          <View
            style={{
              position: 'absolute',
              top: 4,
              start: 0,
              width: 2,
              height: MARK_HEIGHT,
              borderRadius: 1,
              backgroundColor: colors.iconMain,
            }}
          />
        )}
        {reverse ? amount : price}
        {reverse ? price : amount}
      </>
    );
    return onRowClick ? (
      <SvPressable touchable testID="book-row" onPress={onRowClick} style={rowStyle}>
        {content}
      </SvPressable>
    ) : (
      <View style={rowStyle}>{content}</View>
    );
  },
);
