import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { GOLD_WITHDRAW_ADDRESS } from '#/constants/withdraw';
import type { CreditCard } from '#/models/creditCard';
import type { Currency } from '#/models/currency';
import type { Network } from '#/models/network';
import { AddressTypeEnum } from '#/services/withdraw/types';
import { getState } from '#/state/access';
import { cleanAddress, trimWithEnDigits } from '#/utils/copiedText';
import { toPlainText } from '#/utils/mathLib';
import { addComma, toEnNumber } from '#/utils/numberUtils';
import { memoOf } from './destination';
import type { WithdrawForm, WithdrawType } from './withdrawForm';

/** A withdrawal, as it is displayed for confirmation and as it is sent. */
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
  /** Set if the withdrawal is sent with the id of an address book entry. */
  savedAddress?: { id: number; isWhitelisted: boolean };
};

/** Truncates an amount that was typed for a currency with more decimals. */
export const cutAmount = (typedAmount: string, precision: number): string =>
  toPlainText(Number(toEnNumber(typedAmount)), precision);

type Draft = {
  type: WithdrawType;
  currency: Currency;
  network: Network;
  values: WithdrawForm;
  isWhitelistOn: boolean;
};

export const withdrawOrder = ({
  type,
  currency,
  network,
  values,
  isWhitelistOn,
}: Draft): WithdrawOrder => {
  const amount = Number(cutAmount(values.amount, currency.precision));
  const what = { type, currency, network, amount };
  const { card } = values;
  if (type === 'rial') return { ...what, address: card?.sheba ?? '', card: card ?? undefined };
  if (type === 'gold') return { ...what, address: GOLD_WITHDRAW_ADDRESS };

  const memo = network.hasTag ? trimWithEnDigits(memoOf(values)) : '';
  const saved = values.savedAddress;
  const isWhitelisted = saved?.type === AddressTypeEnum.WHITELIST;
  // The entry's id can only be sent with its saved memo, and if the whitelist and the entry's
  // currency allow it.
  const isUsable =
    memo === trimWithEnDigits(saved?.tag) &&
    (isWhitelistOn || !isWhitelisted) &&
    (!saved?.currencyId || Number(saved.currencyId) === currency.currencyId);
  return {
    ...what,
    address: cleanAddress(values.address),
    memo: memo || undefined,
    savedAddress: saved && isUsable ? { id: saved.id, isWhitelisted } : undefined,
  };
};

/** A hash that identifies equal withdrawals of the same user without revealing the address. */
export const digestOf = ({ currency, network, amount, address, memo }: MoneyOrder): string => {
  const person = getState().User.user?.sId;
  const what = [person, currency.currencyId, network?.networkId, amount, address, memo];
  const text = encodeURIComponent(toEnNumber(JSON.stringify(what)));
  return bytesToHex(sha256(Uint8Array.from(text, (letter) => letter.charCodeAt(0))));
};

/** Shows the same digits that are sent, even for very small amounts. */
export const orderAmountStr = ({ amount, currency }: MoneyOrder): string =>
  addComma(toPlainText(amount, currency.precision));
