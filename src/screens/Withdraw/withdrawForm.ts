import {
  COMMODITY_CURRENCIES,
  DEFAULT_WITHDRAW_FORM_FIELD,
  type WithdrawFormFields,
} from '#/constants/withdraw';
import type { CreditCard } from '#/models/creditCard';
import { type Destination, NO_DESTINATION } from './destination';

export type WithdrawTab = 'rial' | 'cryptocurrency';
/** "gold" means both commodity currencies, gold and silver, which are delivered as bullion. */
export type WithdrawType = 'rial' | 'crypto' | 'gold';

export type WithdrawForm = Omit<WithdrawFormFields, keyof Destination> &
  Destination & {
    networkId: number | null;
    /** The bank card whose IBAN receives a rial withdrawal. */
    card: CreditCard | null;
  };

export const WITHDRAW_FORM: WithdrawForm = {
  ...DEFAULT_WITHDRAW_FORM_FIELD,
  ...NO_DESTINATION,
  networkId: null,
  card: null,
};

export const withdrawTypeOf = (tab: WithdrawTab, currencyId?: number | null): WithdrawType => {
  if (tab === 'rial') return 'rial';
  return currencyId && COMMODITY_CURRENCIES.includes(currencyId) ? 'gold' : 'crypto';
};
