import { useRef } from 'react';
import { CancelOrder, OrderDetails } from '#/components';
import { useAppNavigation } from '#/data/device/navigation';
import { useSearchPairById } from '#/data/markets/pairs';
import { useCancelOrder } from '#/data/money/useCancelOrder';
import { SvView } from '#/kit';
import { CardLayout } from '#/layouts';
import type { UserOrder } from '#/models/userOrder';
import { GlobalStyles } from '#/theme/globalStyles';

export const OrdersIdView = ({ userOrder }: { userOrder: UserOrder }) => {
  const pair = useSearchPairById(userOrder.pairId);
  const { goBack } = useAppNavigation();
  const { cancel } = useCancelOrder();
  const isCancelling = useRef(false);
  if (!pair) return null;

  const cancelAndLeave = async () => {
    if (isCancelling.current) return;
    isCancelling.current = true;
    const { success, mayBeDone } = await cancel(userOrder.id);
    // The list behind has been fetched anew: there one sees how the order stands.
    const isOver = success || Boolean(mayBeDone);
    // No second press while the screen moves out.
    isCancelling.current = isOver;
    if (isOver) goBack();
  };

  return (
    <CardLayout
      pb={16}
      style={[
        GlobalStyles.px4,
        GlobalStyles.pt4,
        GlobalStyles.gp8,
        GlobalStyles.justifyContentBetween,
      ]}
    >
      <OrderDetails order={userOrder} pair={pair} />
      {userOrder.orderIsOpen() ? (
        <SvView>
          <CancelOrder
            buttonProps={{ variant: 'contained', color: 'primary', size: 'md', fullWidth: true }}
            onCancel={() => void cancelAndLeave()}
          />
        </SvView>
      ) : null}
    </CardLayout>
  );
};
