/*
 * Passes a withdrawal to the shared card under the prop name that it expects.
 */
import type { Withdraw } from '#/models/transaction';
import { TransactionCard, type TransactionCardProps } from './TransactionCard';

export const WithdrawCard = ({
  withdraw,
  ...card
}: TransactionCardProps & { withdraw: Withdraw }) => (
  <TransactionCard transaction={withdraw} {...card} />
);
