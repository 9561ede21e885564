import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { WithdrawRequestAnswer } from './withdrawData';
import { isSameOrder, type MoneyOrder } from './withdrawOrder';

type Pending<Order> = WithdrawRequestAnswer & {
  order: Order;
  /** Confirmed or canceled; its sheet may still be sliding away. */
  isOver?: boolean;
};

/**
 * What the exchange has taken on, or may have, and what has not come to its end. The form knows of it
 * too: such an order has had its share of the balance already.
 */
export const useUnfinishedOrders = <Order extends MoneyOrder>() => {
  /** Waits for its codes. */
  const [pending, setPending] = useState<Pending<Order> | null>(null);
  const [unanswered, setUnanswered] = useState<Order | null>(null);

  // Whoever comes back had the history before them.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    setPending(null);
    setUnanswered(null);
  }, [isFocused]);

  const isPending = (order: Order | null) =>
    pending !== null && !pending.isOver && isSameOrder(pending.order, order);
  const isUnanswered = (order: Order | null) => isSameOrder(unanswered, order);
  return {
    pending,
    setPending,
    setUnanswered,
    isPending,
    isUnanswered,
    isUnfinished: (order: Order | null) => isPending(order) || isUnanswered(order),
  };
};

export type UnfinishedOrders<Order extends MoneyOrder> = ReturnType<
  typeof useUnfinishedOrders<Order>
>;
