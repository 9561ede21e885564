import { useText } from '#/data/ui/useText';
import { SvStatus } from '#/kit';
import type { Deposit, Withdraw } from '#/models/transaction';

/** The status of a deposit or withdrawal. For withdrawals, the text comes from the server. */
export const TransactionStatus = ({ transaction }: { transaction: Deposit | Withdraw }) => {
  const text = useText();
  const isSuccess = transaction.isSuccess();
  if (transaction.type === 'deposit') {
    return (
      <SvStatus
        size="sm"
        variant={isSuccess ? 'success' : 'error'}
        message={text(isSuccess ? 'success' : 'unsuccess')}
      />
    );
  }
  const variant = isSuccess ? 'success' : transaction.isError() ? 'error' : 'info';
  return <SvStatus size="sm" variant={variant} message={transaction.status.text} />;
};
