import {
  COMMODITY_CURRENCIES,
  DEFAULT_WITHDRAW_FORM_FIELD,
  type WithdrawFormFields,
} from '#/constants/commodity';
import type { CreditCard } from '#/models/creditCard';

export type WithdrawTab = 'rial' | 'cryptocurrency';
/** "gold" stands for both commodity tokens, which are handed over as bullion. */
export type WithdrawType = 'rial' | 'crypto' | 'gold';

export type WithdrawForm = WithdrawFormFields & {
  networkId: number | null;
  /** Where rials go. */
  card: CreditCard | null;
  /** The memo that the saved address in use was saved with. */
  selectedAddressTag: string;
};

export const WITHDRAW_FORM: WithdrawForm = {
  ...DEFAULT_WITHDRAW_FORM_FIELD,
  networkId: null,
  card: null,
  selectedAddressTag: '',
};

export const withdrawTypeOf = (tab: WithdrawTab, currencyId?: number | null): WithdrawType => {
  if (tab === 'rial') return 'rial';
  return currencyId && COMMODITY_CURRENCIES.includes(currencyId) ? 'gold' : 'crypto';
};
