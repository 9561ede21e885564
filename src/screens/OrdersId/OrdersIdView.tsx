/*
 * Shows one order with its pair and, while the order is open, a button to cancel it. A
 * cancellation that succeeded, or may have, leads back to the previous screen; otherwise the page
 * stays, and the user can try again.
 */
import { CancelOrder, OrderDetails } from '#/components';
import { useSearchPairById } from '#/data/markets/pairs';
import { useCancelOrder } from '#/data/money/useCancelOrder';
import { useAppNavigation } from '#/data/ui/navigation';
import { SvView } from '#/kit';
import { CardLayout } from '#/layouts';
import type { UserOrder } from '#/models/userOrder';
import { GlobalStyles } from '#/theme/globalStyles';
import { useOneAtATime } from '#/utils/secondTap';

export const OrdersIdView = ({ userOrder }: { userOrder: UserOrder }) => {
  const pair = useSearchPairById(userOrder.pairId);
  const { goBack, isFocused } = useAppNavigation();
  const { cancel } = useCancelOrder();
  const cancelAndLeave = useOneAtATime(async () => {
    // `mayBeDone` counts like success: staying would offer to cancel an order that may be
    // cancelled already.
    const { success, mayBeDone } = await cancel(userOrder.id);
    if (!(success || mayBeDone)) return;
    // The list on the previous screen shows the order's state. The user may have gone back before the
    // response.
    if (isFocused()) goBack();
  });
  // Comes after the hooks, which have to run in the same order on each render. Without a pair,
  // nothing is drawn.
  if (!pair) return null;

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
