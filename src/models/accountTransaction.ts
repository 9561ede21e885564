/*
 * Holds one balance change as it came in the record and turns it into display texts. The caller
 * names the list it is filling, and that choice decides which of total, debt and interest is shown
 * or subtracted.
 */
import type { AccountTransactionRecord } from '#/services/wallet/types';
import { formatDate } from '#/utils/dateUtils';
import { MathLib } from '#/utils/mathLib';
import { addComma } from '#/utils/numberUtils';

/** The list that shows a transaction; it decides which amount of the transaction is shown. */
export type TransactionKind = 'INTEREST_ADD' | 'DEBT' | 'DEBT_REPAY' | 'TRANSFER';

/** One change of a wallet account's balance. */
export class AccountTransaction {
  readonly id: number;
  readonly currencyId: number;
  readonly txId: string;
  readonly txType: string;
  readonly createdAt: string;
  readonly updatedAt: string;
  readonly total: number | string;
  readonly debt: number | string;
  readonly interest: number | string;
  readonly phase: string;
  readonly balanceAction: string;

  constructor(record: AccountTransactionRecord) {
    this.id = record.id;
    this.currencyId = record.currencyId;
    this.txId = record.txId;
    this.txType = record.txType;
    this.createdAt = record.createdAt;
    this.updatedAt = record.updatedAt;
    this.total = record.total;
    this.debt = record.debt;
    this.interest = record.interest;
    this.phase = record.phase;
    this.balanceAction = record.balanceAction;
  }

  dateStr() {
    return formatDate(this.createdAt, 'HH:mm - YYYY/MM/DD');
  }

  /**
   * The precision has no effect on INTEREST_ADD and DEBT_REPAY, which keep all their decimals.
   */
  amountStr(precision: number, kind?: TransactionKind) {
    const { total, debt, interest } = this;
    // Drops the sign, then limits the decimals: -1005.129 with precision 2 becomes 1,005.12.
    const cut = (amount: number) => addComma(Math.abs(amount), { precision });
    switch (kind) {
      case 'INTEREST_ADD':
        // The one case that keeps the sign: -0.12012 stays negative.
        return addComma(interest);
      case 'DEBT':
        // Debt without its interest: -7.0199 minus -0.12012 is -6.89978, shown as 6.89.
        return cut(MathLib.sub(debt, interest));
      case 'DEBT_REPAY':
        return addComma(Math.abs(Number(debt)));
      case 'TRANSFER':
        return cut(MathLib.sub(total, debt));
      default:
        return cut(Number(total));
    }
  }
}
