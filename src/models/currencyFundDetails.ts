/*
 * Adds up one currency's funds per account type and overall, net of debt, in the currency itself
 * and in rials. Both by-account getters hand `sumByAccounts` the amount to take from a fund, and
 * the overall totals add up its result. Nothing is cached, so each read calculates again.
 */
import type { AccountType } from '#/constants/enums';
import { MathLib } from '#/utils/mathLib';
import { addComma } from '#/utils/numberUtils';
import { SearchingFunctions } from './currencyLookup';
import type { UserFund } from './userFund';

type ByAccount<Value> = Partial<Record<`${AccountType}`, Value>>;
type Totals = Record<'BOT' | 'CROSS_MARGIN' | 'MAIN' | 'ISOLATED_MARGIN', number> &
  ByAccount<number>;

const NO_TOTALS: Totals = { BOT: 0, CROSS_MARGIN: 0, MAIN: 0, ISOLATED_MARGIN: 0 };

const sum = (amounts: number[]): number =>
  amounts.reduce((total, amount) => MathLib.add(total, amount), 0);

/** The user's balances of one currency in all accounts. */
export class CurrencyFundDetails {
  readonly currencyId: number;
  readonly accounts: ByAccount<UserFund[]>;

  constructor({ currencyId, accounts }: Pick<CurrencyFundDetails, 'currencyId' | 'accounts'>) {
    this.currencyId = currencyId;
    this.accounts = accounts;
  }

  get getCurrency() {
    return SearchingFunctions.findCurrencyById(this.currencyId);
  }

  /** Total minus debt, per account type. */
  get totalByAccounts(): Totals {
    return this.sumByAccounts((fund) => MathLib.sub(fund.total, fund.debt));
  }

  total(): number {
    // Cut only after adding: with 2 decimals, 0.005 in each of two accounts gives 0.01, while
    // cutting first would give 0. An unknown currency has precision 0, which drops all decimals.
    const total = sum(Object.values(this.totalByAccounts));
    return MathLib.cut(total, this.getCurrency.precision);
  }

  totalStr(): string {
    return addComma(this.total(), {
      precision: this.getCurrency.precision,
      negativeStandard: true,
    });
  }

  get totalRialEqByAccounts(): Totals {
    return this.sumByAccounts((fund) =>
      MathLib.sub(fund.calculateRialEq(fund.pairPrice), fund.debtRialEq()),
    );
  }

  get totalRialEq(): number {
    return sum(Object.values(this.totalRialEqByAccounts));
  }

  totalRialEqStr(): string {
    return addComma(this.totalRialEq, { precision: 0 });
  }

  private sumByAccounts(amountOf: (fund: UserFund) => number): Totals {
    const totals = Object.entries(this.accounts).map(([accountType, funds = []]) => [
      accountType,
      sum(funds.map(amountOf)),
    ]);
    // The zeros come first, so found accounts overwrite them. Account types outside `NO_TOTALS`
    // are added as further keys and count in the overall totals too.
    return { ...NO_TOTALS, ...Object.fromEntries(totals) };
  }
}
