/*
 * Describes the form of an internal transfer, validates its recipient, turns its values into an
 * order and sends that order. The provider calls `internalOrder` on submit and keeps the result,
 * and `requestInternalWithdraw` gets that same object once the user has confirmed.
 */
import type { Currency } from '#/models/currency';
import type { ChaparResult } from '#/services/chapar/types';
import type { InternalWithdrawRequest } from '#/services/withdraw/types';
import { WithdrawChapar } from '#/services/withdraw/withdrawChapar';
import { trimWithEnDigits } from '#/utils/copiedText';
import { toPlainText } from '#/utils/mathLib';
import { isInternalInfoValid, isRequiredValid, type RuleResult } from '#/utils/validationUtils';
import type { WithdrawRequestAnswer } from '../withdrawData';
import { cutAmount, type MoneyOrder } from '../withdrawOrder';

export type InfoType = InternalWithdrawRequest['infoType'];

export type WithdrawInternalForm = {
  /** The recipient's phone number, e-mail address or user id, depending on `infoType`. */
  info: string;
  infoType: InfoType;
  /**
   * Text as typed. It becomes a number only in `internalOrder`.
   */
  amount: string;
  /**
   * Null until a currency is selected.
   */
  currencyId: number | null;
};

export const DEFAULT_WITHDRAW_INTERNAL_FORM_FIELD: WithdrawInternalForm = {
  info: '',
  infoType: 'phone',
  amount: '',
  currencyId: null,
};

/** Validates the cleaned text, because that is what is sent. */
export const infoRules = (infoType: InfoType) => ({
  required: (info: string): RuleResult => isRequiredValid(info),
  // If cleaning leaves nothing, the typed text itself is checked instead of an empty string.
  infoNotValid: (info: string): RuleResult =>
    isInternalInfoValid(trimWithEnDigits(info) || info, infoType),
});

export type InternalOrder = MoneyOrder & { infoType: InfoType };

/**
 * `address` carries the recipient of any kind, so the order fits what is shared with other
 * withdrawals. The amount is cut to the precision of the currency before it becomes a number.
 * Equal values have to give equal orders, because the provider also uses this to look for an
 * unfinished transfer.
 */
export const internalOrder = (values: WithdrawInternalForm, currency: Currency): InternalOrder => ({
  currency,
  amount: Number(cutAmount(values.amount, currency.precision)),
  address: trimWithEnDigits(values.info),
  infoType: values.infoType,
});

export const requestInternalWithdraw = async ({
  currency,
  amount,
  address,
  infoType,
}: InternalOrder): Promise<ChaparResult<WithdrawRequestAnswer>> => {
  // The amount is sent as plain digits. `String(0.0000001)`, for example, would give "1e-7".
  const { data, ...result } = await WithdrawChapar.requestInternalWithdraw({
    currencyId: currency.currencyId,
    amount: toPlainText(amount),
    info: address,
    infoType,
  });
  // Lifts the phone and the expiry time out of `verificationStatus` to the level where the shared
  // steps expect them. An answer without data is passed on without reading these fields, and the
  // rest of the result stays as it is.
  return {
    ...result,
    data: data && {
      ...data,
      phone: data.verificationStatus.phone,
      expireTime: data.verificationStatus.otp.expireTime,
    },
  };
};
