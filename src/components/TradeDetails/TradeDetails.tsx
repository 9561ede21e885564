/*
 * Shows the details of one order in a modal sheet. The caller owns both the open state and the
 * order, and without an order the sheet has no content.
 */
import { useUnSafeSearchPairById } from '#/data/markets/pairs';
import { useText } from '#/data/ui/useText';
import { SvModal, SvView } from '#/kit';
import type { UserOrder } from '#/models/userOrder';
import { GlobalStyles } from '#/theme/globalStyles';
import { OrderDetails } from './OrderDetails';

/**
 * A component of its own because the pair lookup is a hook: it needs an order, and hooks can't be
 * called conditionally inside the sheet.
 */
const Details = ({ order }: { order: UserOrder }) => (
  <SvView style={GlobalStyles.pb4}>
    <OrderDetails
      order={order}
      pair={useUnSafeSearchPairById(order.pairId)}
      sideVariant="caption-regular"
    />
  </SvView>
);

type TradeDetailsProps = { open: boolean; order?: UserOrder | null; onClose: () => void };

export const TradeDetails = ({ open, order, onClose }: TradeDetailsProps) => {
  const text = useText({ namespace: 'trade' });
  return (
    <SvModal
      open={open}
      onClose={onClose}
      title={text('tradeDetails')}
      enableDynamicSizing
      withNoticeButton
      containerStyle={GlobalStyles.px4}
    >
      {order && <Details order={order} />}
    </SvModal>
  );
};
