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
  const { onCancel } = useCancelOrder();
  const isCancelling = useRef(false);
  if (!pair) return null;

  const cancel = async () => {
    if (isCancelling.current) return;
    isCancelling.current = true;
    const isCanceled = await onCancel(userOrder.id);
    // What has been cancelled stays so: no second press while the screen moves out.
    isCancelling.current = isCanceled;
    if (isCanceled) goBack();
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
            onCancel={() => void cancel()}
          />
        </SvView>
      ) : null}
    </CardLayout>
  );
};
