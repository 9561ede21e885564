/*
 * Hands the orders to `HistoryList`, with a `renderItem` that turns an order into an `OrderCard`.
 * A press on a card goes to the caller's `onPress`, a cancel goes to `useCancelInList`, and the
 * ids that this hook returns in `cancelled` mark their cards.
 */
import { useCallback } from 'react';
import { HistoryList } from '#/components/HistoryList/HistoryList';
import { OrderCard } from '#/components/OrderCard/OrderCard';
import type { OrderListResult } from '#/data/money/orderLists';
import { useCancelInList } from '#/data/money/useCancelOrder';
import { useLatest } from '#/data/ui/timing';
import type { UserOrder, UserOrderRecord } from '#/models/userOrder';

type OrderListProps = OrderListResult & {
  /** "contained" is for open orders, which can be cancelled here. */
  variant?: 'contained' | 'executed' | 'traded';
  onPress?: (order: UserOrderRecord) => void;
};

/** A paginated list of the user's orders. */
export const OrderList = ({
  orders,
  refetch,
  variant = 'contained',
  onPress,
  ...history
}: OrderListProps) => {
  const { cancel, cancelled } = useCancelInList(orders);

  // The cards read both functions from `latest.current` at the moment of a press, so neither has
  // to be a dependency of `renderItem`.
  const latest = useLatest({ cancel, onPress });
  // The cards only need to know whether a handler exists: one inline function replacing another
  // leaves this `true`.
  const isPressable = Boolean(onPress);
  const renderItem = useCallback(
    ({ item }: { item: UserOrder }) => (
      <OrderCard
        variant={variant}
        bgColor="background"
        order={item}
        onPress={isPressable ? () => latest.current.onPress?.(item.getInterface()) : undefined}
        onCancel={() => void latest.current.cancel(item.id)}
        isCancelled={cancelled.has(item.id)}
      />
    ),
    [variant, isPressable, cancelled, latest],
  );

  return <HistoryList {...history} list={orders} refetch={refetch} renderItem={renderItem} />;
};
