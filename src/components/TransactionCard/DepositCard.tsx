/*
 * Passes a deposit to the shared card under the prop name that it expects.
 */
import type { Deposit } from '#/models/transaction';
import { TransactionCard, type TransactionCardProps } from './TransactionCard';

export const DepositCard = ({ deposit, ...card }: TransactionCardProps & { deposit: Deposit }) => (
  <TransactionCard transaction={deposit} {...card} />
);
