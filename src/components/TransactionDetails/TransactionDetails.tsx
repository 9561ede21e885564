/*
 * Lays out what deposits and withdrawals have in common: icon, title, date, amount, tracking code
 * and status. The wrappers for each type pass the rows that differ as `destination`, which lands
 * between the amount and the tracking code, and further content as `children`, which lands at the
 * end. They also use the row component and the address style exported here, so that their rows
 * match the common ones.
 */
import type { ReactNode } from 'react';
import { KeyValue, type KeyValueProps } from '#/components/KeyValue/KeyValue';
import { TransactionStatus } from '#/components/TransactionCard/TransactionStatus';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvIcon, SvText, SvView } from '#/kit';
import type { Deposit, Withdraw } from '#/models/transaction';
import { GlobalStyles } from '#/theme/globalStyles';
import { TrackingCode } from './TrackingCode';

/**
 * Aligns the address with the end of its row and limits its width, which makes a long one end in
 * an ellipsis.
 */
export const ADDRESS_STYLE = [GlobalStyles.justifyContentEnd, { maxWidth: 300 }];

/**
 * The props are spread last, so a caller can override the defaults. Passing `labelProps` replaces
 * the whole object, including the label's color.
 */
export const DetailRow = (props: KeyValueProps) => (
  <KeyValue labelProps={{ color: 'textSecondary' }} gap={4} {...props} />
);

type TransactionDetailsProps = {
  /** Undefined while the sheet that contains the details is closing. */
  transaction?: Deposit | Withdraw;
  /**
   * Given separately from the transaction, so that the icon, the title and the link rule stay
   * right while the transaction is undefined.
   */
  type: 'deposit' | 'withdraw';
  /** Content between the amount and the tracking code. */
  destination: ReactNode;
  children?: ReactNode;
};

export const TransactionDetails = ({
  transaction,
  type,
  destination,
  children,
}: TransactionDetailsProps) => {
  const text = useText({ namespace: 'transaction' });
  const { colors } = useAppTheme();
  const isDeposit = type === 'deposit';
  // True without a transaction as well, because undefined differs from the rial id. The tracking
  // row then has the "txid" label and a placeholder.
  const isCrypto = transaction?.currencyId !== RIAL_CURRENCY_ID;
  // The text takes the coin's name as a parameter, which is an empty string without a transaction.
  const title = isDeposit ? 'depositCoin' : 'withdrawCoin';
  return (
    <SvView style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp4]}>
      <SvIcon
        name={isDeposit ? 'download' : 'upload'}
        color={isDeposit ? colors.success : colors.error}
      />
      <SvText variant="body1-bold" color="textTitle" textAlign="center">
        {text(title, { isCommon: true, coin: transaction?.currencyName() ?? '' })}
      </SvText>
      <DetailRow
        label={text('transactionDate')}
        value={transaction?.createdAtNewStr()}
        valueProps={{ ltr: true }}
      />
      <DetailRow
        label={text('amount')}
        value={transaction?.amountStr()}
        valueProps={{ ltr: true }}
      />
      {destination}
      <DetailRow
        label={text(isCrypto ? 'txid' : 'trackingCode')}
        valueComponent={
          <TrackingCode
            inModal
            txid={transaction?.txid ?? ''}
            link={transaction?.link}
            isCrypto={isCrypto}
            exchangeType={type}
          />
        }
      />
      <DetailRow
        label={text('status', { isCommon: true })}
        valueComponent={transaction ? <TransactionStatus transaction={transaction} /> : null}
      />
      {children}
    </SvView>
  );
};
