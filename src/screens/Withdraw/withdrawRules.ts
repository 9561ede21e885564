import { WITHDRAW_ERRORS } from '#/constants/commodity';
import type { Currency } from '#/models/currency';
import type { Network } from '#/models/network';
import type { UserFund } from '#/models/userFund';
import { MathLib, toPlainText } from '#/utils/mathLib';
import {
  isAmountLowFundValid,
  isAmountMinValid,
  isCommodityAmountValid,
  isRequiredValid,
  type RuleResult,
} from '#/utils/validationUtils';
import { cutAmount } from './withdrawOrder';

type AmountLimits = {
  currency: Currency | null;
  /** Null while it is not known: then the exchange decides. */
  fund: UserFund | null;
  network: Pick<Network, 'withdrawMin'> | null;
  /** Absent where there is none. */
  feeOf?: (amount: string) => number;
};

/** In the order in which they are checked; the amount is judged as it would be sent. */
export const amountRules = ({ currency, fund, network, feeOf }: AmountLimits) => {
  const precision = currency?.precision ?? 0;
  const sent = (amount: string) => cutAmount(amount, precision);
  const arrives = (amount: string, fee: number) =>
    Number(toPlainText(MathLib.sub(amount, fee), precision));
  return {
    [WITHDRAW_ERRORS.REQUIRED]: (amount: string): RuleResult =>
      isRequiredValid(amount) ?? isCommodityAmountValid(sent(amount), currency?.currencyId ?? 0),
    [WITHDRAW_ERRORS.NOT_ENOUGH_FUND]: (amount: string): RuleResult =>
      fund ? isAmountLowFundValid(sent(amount), fund.available) : undefined,
    [WITHDRAW_ERRORS.MINIMUM_WITHDRAW_AMOUNT]: (amount: string): RuleResult =>
      isAmountMinValid(sent(amount), network?.withdrawMin, 'minWithdrawAmountError'),
    [WITHDRAW_ERRORS.EATEN_BY_FEE]: (amount: string): RuleResult =>
      feeOf && arrives(sent(amount), feeOf(sent(amount))) <= 0 ? 'eatenByFee' : undefined,
  };
};
