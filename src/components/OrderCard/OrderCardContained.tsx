/*
 * Lays out an open order in two columns: the pair, amount, price and date on one side, and the
 * progress ring, side and type, and cancel button on the other. Pressing the card calls `onPress`,
 * while `onCancel` is handed on to the cancel control.
 */
import { CancelOrder } from '#/components/CancelOrder/CancelOrder';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { CircularProgress } from './CircularProgress';
import { OrderAmount } from './OrderAmount';
import {
  DATE_PATTERN,
  OrderCardFrame,
  type OrderCardVariantProps,
  OrderFigure,
} from './OrderCardFrame';
import { useOrderLabels } from './orderLabels';

/**
 * `OrderFigure` replaces its default value props as a whole when a caller passes its own, so the
 * variant and `ltr` are repeated here.
 */
const ON_ONE_LINE = {
  variant: 'subtitle2-regular',
  ltr: true,
  fitView: true,
  style: GlobalStyles.flexShrink,
} as const;

/** The card of an open order. */
export const OrderCardContained = ({
  order,
  pair,
  bgColor = 'background',
  onPress,
  onCancel,
  isCancelled,
}: OrderCardVariantProps) => {
  const text = useText({ namespace: 'trade' });
  const labels = useOrderLabels(order);
  // The label of the date has `flexShrink: 0` and its value may shrink, so in a narrow column the
  // date gives way and the label stays whole. `isCancelled` only disables the button; the rest of
  // the card stays as it is.
  return (
    <OrderCardFrame bgColor={bgColor} onPress={onPress}>
      <SvView row style={GlobalStyles.gp4}>
        <SvView flex={1} style={GlobalStyles.gp1}>
          <SvText variant="body1-medium">{pair.fullName()}</SvText>
          <OrderAmount order={order} pair={pair} />
          <OrderFigure
            label={text('priceName', { name: pair.quoteCurrencyName() })}
            value={order.priceStr(pair.quoteCurrency.precision)}
          />
          <OrderFigure
            label={text('headerTable.orderDate')}
            labelProps={{ style: { flexShrink: 0 } }}
            value={order.date(DATE_PATTERN)}
            valueProps={ON_ONE_LINE}
          />
        </SvView>
        <SvView style={[GlobalStyles.flexColBetween, GlobalStyles.gp1]}>
          <CircularProgress value={order.percentStr()} orderSide={order.side} />
          <SvText variant="caption-regular" color={order.orderTypeColor()}>
            {`${labels.side} | ${labels.type}`}
          </SvText>
          <CancelOrder
            variant="text-button"
            buttonProps={{ disabled: isCancelled }}
            onCancel={onCancel}
          />
        </SvView>
      </SvView>
    </OrderCardFrame>
  );
};
