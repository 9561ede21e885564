/*
 * Draws a small label of fixed width for the side of an order, where "BUY" gets the success look
 * and any other side is shown as a sell.
 */
import { useText } from '#/data/ui/useText';
import { SvStatus } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import type { SpotGridBotOrder } from './spotGridBotOrder';

export const OrderSide = ({ order }: { order: SpotGridBotOrder }) => {
  const text = useText();
  const isBuy = order.orderSide === 'BUY';
  return (
    <SvStatus
      size="sm"
      variant={isBuy ? 'success' : 'error'}
      message={text(isBuy ? 'buy' : 'sell')}
      style={[GlobalStyles.justifyContentCenter, { width: 50 }]}
    />
  );
};
