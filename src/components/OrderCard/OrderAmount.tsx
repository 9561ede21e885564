import { useText } from '#/data/ui/useText';
import type { Pair } from '#/models/pair';
import type { UserOrder } from '#/models/userOrder';
import { DeviceFunction } from '#/utils/deviceFunction';
import { OrderFigure } from './OrderCardFrame';

/** The filled amount and the total amount of an order, as in "0.25 / 1.00". */
export const OrderAmount = ({ order, pair }: { order: UserOrder; pair: Pair }) => {
  const text = useText({ namespace: 'trade' });
  const { precision } = pair.baseCurrency;
  return (
    <OrderFigure
      label={text('headerTable.amount')}
      value={order.amountStr(precision)}
      postfix={`${order.filledStr(precision)} /`}
      postfixProps={{
        color: 'textSecondary',
        // Keeps the slash between the two amounts in both reading directions.
        style: { writingDirection: DeviceFunction.isRTL() ? 'rtl' : 'ltr' },
      }}
      valueContainerStyle={{ gap: 4 }}
    />
  );
};
