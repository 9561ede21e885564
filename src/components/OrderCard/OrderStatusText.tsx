/*
 * Turns an order status into a coloured, translated label, or into nothing if there is no status.
 */
import { SvStatus } from '#/kit';
import type { StatusSize, StatusVariant } from '#/kit/SvStatus';
import type { OrderStatus } from '#/services/user/types';
import { useStatusLabel } from './orderLabels';

/**
 * The `Record` type makes the compiler demand a colour here for each member of `OrderStatus`.
 */
const VARIANTS: Record<OrderStatus, StatusVariant> = {
  CANCELED: 'error',
  FAILED: 'error',
  EXECUTED: 'success',
  OPEN: 'info',
  PARTIALLY_EXECUTED: 'info',
  PENDING: 'info',
};

type OrderStatusTextProps = { status?: OrderStatus; size?: StatusSize };

export const OrderStatusText = ({ status, size = 'sm' }: OrderStatusTextProps) => {
  // Called before the check for a missing status, because hooks must run on every render.
  const message = useStatusLabel(status);
  return status ? <SvStatus variant={VARIANTS[status]} size={size} message={message} /> : null;
};
