/*
 * Wraps the plain record in its model class, then picks the details by that class.
 */
import { useMemo } from 'react';
import { DepositDetails, WithdrawDetails } from '#/components';
import { useAppNavigation } from '#/data/ui/navigation';
import { Deposit, Withdraw } from '#/models/transaction';
import type { DepositRecord, WithdrawRecord } from '#/services/fund/types';

type TransactionsSpotIdViewProps = { transaction: DepositRecord | WithdrawRecord };

export const TransactionsSpotIdView = ({ transaction }: TransactionsSpotIdViewProps) => {
  const { canGoBack, goBack } = useAppNavigation();
  // A type other than the two gives null, and then nothing is rendered. The model is rebuilt only
  // when another transaction object comes in.
  const record = useMemo(() => {
    if (transaction.type === 'deposit') return new Deposit(transaction);
    return transaction.type === 'withdraw' ? new Withdraw(transaction) : null;
  }, [transaction]);

  /** Returns to the list, which shows the withdrawal's new status. */
  const leave = () => {
    // Does nothing when there is no screen to go back to.
    if (canGoBack()) goBack();
  };

  if (record instanceof Deposit) return <DepositDetails deposit={record} />;
  // The record is a Withdraw or null here, as deposits have returned above.
  return record && <WithdrawDetails withdraw={record} onRefetch={leave} />;
};
