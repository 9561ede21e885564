import { GOLD_WITHDRAW_ADDRESS } from '#/constants/commodity';
import type { CreditCard } from '#/models/creditCard';
import type { Currency } from '#/models/currency';
import type { Network } from '#/models/network';
import { cleanAddress, cleanEnds } from '#/utils/copiedText';
import { toPlainText } from '#/utils/mathLib';
import { addComma, toEnNumber } from '#/utils/numberUtils';
import type { WithdrawForm, WithdrawType } from './withdrawForm';

/** Money that leaves, as it is shown for confirmation and as it is sent. */
export type MoneyOrder = {
  currency: Currency;
  amount: number;
  address: string;
  network?: Network;
  memo?: string;
};

export type WithdrawOrder = MoneyOrder & {
  type: WithdrawType;
  network: Network;
  /** Set for a rial withdrawal: the card's IBAN is the address. */
  card?: CreditCard;
  /** The money goes to an entry of the address book. */
  savedAddress?: { id: number; isWhitelisted: boolean };
};

/** An amount that was typed for another currency may have more decimals than this one knows. */
export const cutAmount = (typedAmount: string, precision: number): string =>
  toPlainText(Number(toEnNumber(typedAmount)), precision);

type Draft = { type: WithdrawType; currency: Currency; network: Network; values: WithdrawForm };

export const withdrawOrder = ({ type, currency, network, values }: Draft): WithdrawOrder => {
  const amount = Number(cutAmount(values.amount, currency.precision));
  const what = { type, currency, network, amount };
  const { card } = values;
  if (type === 'rial') return { ...what, address: card?.sheba ?? '', card: card ?? undefined };
  if (type === 'gold') return { ...what, address: GOLD_WITHDRAW_ADDRESS };

  const memo = network.hasTag ? cleanEnds(values.memo) : '';
  // With another memo than the saved one it is another destination.
  const isSaved = values.selectedAddressTitle !== '' && memo === values.selectedAddressTag;
  return {
    ...what,
    address: cleanAddress(values.address),
    memo: memo || undefined,
    savedAddress: isSaved
      ? { id: Number(values.selectedAddressId), isWhitelisted: values.whiteAddressIsSelected }
      : undefined,
  };
};

/** The same money to the same place. */
export const isSameOrder = (a: MoneyOrder | null, b: MoneyOrder | null): boolean =>
  a !== null &&
  b !== null &&
  a.currency.currencyId === b.currency.currencyId &&
  a.network?.networkId === b.network?.networkId &&
  a.amount === b.amount &&
  a.address === b.address &&
  a.memo === b.memo;

/** In the digits that are sent, however small. */
export const orderAmountStr = ({ amount, currency }: MoneyOrder): string =>
  addComma(toPlainText(amount, currency.precision));
