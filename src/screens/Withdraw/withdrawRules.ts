import { WITHDRAW_ERRORS } from '#/constants/withdraw';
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
  /** Null while unknown: the amount is not compared with the balance then. */
  fund: UserFund | null;
  network: Pick<Network, 'withdrawMin'> | null;
  /** Undefined if there is no fee. */
  feeOf?: (amount: string) => number;
};

/**
 * The rules are checked in this order. They read the amount truncated to the currency's decimals,
 * as it is sent.
 */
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
