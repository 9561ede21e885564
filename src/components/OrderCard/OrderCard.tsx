/*
 * Picks the card component for a variant and looks up the order's pair, so that the cards
 * themselves only format what they are given.
 */
import type { ComponentType } from 'react';
import { usePair } from '#/data/markets/pairs';
import { OrderCardContained } from './OrderCardContained';
import { OrderCardExecuted } from './OrderCardExecuted';
import type { OrderCardVariantProps } from './OrderCardFrame';
import { OrderCardList } from './OrderCardList';
import { OrderCardRow } from './OrderCardRow';
import { OrderCardTraded } from './OrderCardTraded';

/**
 * `satisfies` checks that each card accepts the shared props, yet keeps the exact keys from which
 * the `variant` prop takes its type.
 */
const VARIANTS = {
  contained: OrderCardContained,
  executed: OrderCardExecuted,
  traded: OrderCardTraded,
  list: OrderCardList,
  row: OrderCardRow,
} satisfies Record<string, ComponentType<OrderCardVariantProps>>;

/**
 * Callers can't pass `pair`, because it is derived from the order's `pairId`.
 */
type OrderCardProps = Omit<OrderCardVariantProps, 'pair'> & { variant?: keyof typeof VARIANTS };

/** A card for one of the user's orders. The variant depends on the list that contains it. */
export const OrderCard = ({ variant = 'contained', order, ...rest }: OrderCardProps) => {
  const Card = VARIANTS[variant];
  return <Card {...rest} order={order} pair={usePair(order.pairId)} />;
};
