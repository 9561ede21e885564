/*
 * Wraps the balances of an account in UserFund objects and sums up their net value. The sum is
 * computed on each read from current prices, so it is not fixed at construction.
 */
import { CHART_COLORS, getRandomColor } from '#/constants/colors';
import type { AccountDetailRecord, UserFundBalance } from '#/services/wallet/types';
import { MathLib } from '#/utils/mathLib';
import { addComma } from '#/utils/numberUtils';
import { UserFund } from './userFund';

type UserFundDetailInput = Omit<AccountDetailRecord, 'balances'> & {
  balances: readonly Partial<UserFundBalance>[];
};

/** One wallet account with its balances. */
export class UserFundDetail {
  readonly accountType: AccountDetailRecord['accountType'];
  readonly id: number;
  readonly name: string;
  /** Only set for a bot's account. */
  readonly metadata: AccountDetailRecord['metadata'];
  readonly balances: UserFund[];
  readonly color: string;

  constructor({ accountType, id, name, metadata, balances }: UserFundDetailInput) {
    this.accountType = accountType;
    this.id = id;
    this.name = name;
    this.metadata = metadata;
    this.balances = balances.map((balance) => new UserFund(balance));
    // An id without an entry in the chart colors gets a random one. It is drawn once per object,
    // so a rebuilt account can change color.
    this.color = CHART_COLORS[id] ?? getRandomColor();
  }

  /** In rials, minus debts. */
  get total() {
    // Balances of 100 with a debt of 30 and 50 without debt give 120; an account without balances
    // gives 0.
    return this.balances.reduce(
      (sum, fund) => MathLib.add(sum, MathLib.sub(fund.rialEq, fund.debtRialEq())),
      0,
    );
  }

  totalStr() {
    return addComma(this.total, { precision: 0 });
  }
}
