/*
 * Shows an order of the history as a header with the pair, date and chevron, followed by rows for
 * status, amount and price. It takes the props shared by all variants but leaves `onCancel` and
 * `isCancelled` unused, since it has no cancel button.
 */
import { NextIcon } from '#/components/NextIcon/NextIcon';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { OrderAmount } from './OrderAmount';
import {
  OrderCardFrame,
  type OrderCardVariantProps,
  OrderDate,
  OrderFigure,
} from './OrderCardFrame';
import { OrderStatusText } from './OrderStatusText';
import { useOrderLabels } from './orderLabels';

/** The card of an order in the history. */
export const OrderCardExecuted = ({
  order,
  pair,
  bgColor = 'background',
  onPress,
}: OrderCardVariantProps) => {
  const text = useText({ namespace: 'trade' });
  const labels = useOrderLabels(order);
  // The first row uses the side and type as its label, coloured by the order. Its value is a
  // component instead of a string, because the status brings its own colour and translation; an
  // order without a status leaves that place empty.
  return (
    <OrderCardFrame bgColor={bgColor} onPress={onPress}>
      <SvView style={GlobalStyles.gp2}>
        <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
          <SvText variant="caption-bold" numberOfLines={1} style={GlobalStyles.flexShrink}>
            {pair.fullName()}
          </SvText>
          <SvView row style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
            <OrderDate order={order} />
            <NextIcon size={20} active={false} />
          </SvView>
        </SvView>
        <OrderFigure
          label={`${labels.side} | ${labels.type}`}
          labelProps={{ color: order.orderTypeColor() }}
          valueComponent={<OrderStatusText status={order.status} />}
        />
        <OrderAmount order={order} pair={pair} />
        <OrderFigure
          label={`${text('headerTable.price')} (${pair.quoteCurrencyName()})`}
          value={order.priceStr(pair.quoteCurrency.precision)}
        />
      </SvView>
    </OrderCardFrame>
  );
};
