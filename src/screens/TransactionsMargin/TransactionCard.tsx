/*
 * Chooses the card for one margin account transaction by the type of the list it belongs to.
 * Transfers go to the shared transfer card, and the remaining types share a card with the coin,
 * date and amount.
 */
import { KeyValue, TransferCard } from '#/components';
import { useCurrency } from '#/data/markets/currencies';
import { useText } from '#/data/ui/useText';
import { SvCard, SvStatus } from '#/kit';
import type { AccountTransaction } from '#/models/accountTransaction';
import { GlobalStyles } from '#/theme/globalStyles';
import type { TransactionsType } from './marginHistory';

type TransactionCardProps = { transaction: AccountTransaction; type: TransactionsType };

/**
 * Handles DEBT, DEBT_REPAY and INTEREST_ADD. The status row is a fixed "done" that isn't read from
 * the transaction, and interest records go without it.
 */
const DebtCard = ({ transaction, type }: TransactionCardProps) => {
  const text = useText({ namespace: 'margin' });
  // The precision belongs to the transaction's own currency, so it has to be looked up for each
  // card before the amount can be formatted.
  const { symbol, precision } = useCurrency(transaction.currencyId);
  return (
    <SvCard bgColor="background" topRounded bottomRounded style={GlobalStyles.gp2}>
      <KeyValue
        label={symbol.toUpperCase()}
        labelProps={{ variant: 'body2-medium', color: 'textPrimary' }}
        value={transaction.dateStr()}
        valueProps={{ ltr: true }}
      />
      <KeyValue
        label={text('transactions.table.value')}
        value={transaction.amountStr(precision, type)}
        valueProps={{ ltr: true }}
      />
      {type === 'INTEREST_ADD' ? null : (
        <KeyValue
          label={text('transactions.table.status')}
          valueComponent={
            <SvStatus variant="success" size="sm" message={text('transactions.status.done')} />
          }
        />
      )}
    </SvCard>
  );
};

export const TransactionCard = (props: TransactionCardProps) =>
  props.type === 'TRANSFER' ? (
    <TransferCard variant="detailed" transfer={props.transaction} />
  ) : (
    <DebtCard {...props} />
  );
