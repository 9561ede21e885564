import { RIAL_CURRENCY_ID, TETHER_CURRENCY_ID } from '#/constants/identifiers';
import type { Side } from '#/services/core/types';

/** "BASE" is the paid side, "QUOTE" the received one. */
export type AmountType = 'BASE' | 'QUOTE';
export type CurrencyAmountValue = { amount: string; currencyId: number };

export type ConvertForm = {
  base: CurrencyAmountValue;
  quote: CurrencyAmountValue;
  orderSide: Side;
  showConvertDetailModal: boolean;
};

export const DEFAULT_CONVERT_FORM_FIELD: ConvertForm = {
  base: { currencyId: RIAL_CURRENCY_ID, amount: '' },
  quote: { currencyId: TETHER_CURRENCY_ID, amount: '' },
  orderSide: 'BUY',
  showConvertDetailModal: false,
};

/** An entered amount whose counterpart is not calculated yet. Compared by identity. */
export type Fill = { amount: string; amountType: AmountType };

export type ConvertState = ConvertForm & { fill: Fill | null };

export type ConvertEvent =
  | { type: 'typed'; amountType: AmountType; amount: string }
  | { type: 'currencyPicked'; amountType: AmountType; currencyId: number }
  | { type: 'sideChosen'; orderSide: Side }
  /** The calculated amount for the other side of a `fill`. */
  | { type: 'priced'; fill: Fill; amount: string }
  | { type: 'quoteMade' }
  | { type: 'quoteLeft' }
  | { type: 'reset'; full: boolean };

const SIDES = { BASE: ['base', 'quote'], QUOTE: ['quote', 'base'] } as const;

export const sidesOf = (amountType: AmountType) => SIDES[amountType];

const emptied = ({ currencyId }: CurrencyAmountValue): CurrencyAmountValue => ({
  currencyId,
  amount: '',
});

const swapped = (state: ConvertState): ConvertState => ({
  ...state,
  base: emptied(state.quote),
  quote: emptied(state.base),
  orderSide: state.orderSide === 'BUY' ? 'SELL' : 'BUY',
  fill: null,
});

/** Returns the form's next state. Only the latest `fill` counts, and a new currency discards it. */
export const nextConvertState = (state: ConvertState, event: ConvertEvent): ConvertState => {
  switch (event.type) {
    case 'typed': {
      const { amount, amountType } = event;
      const [own] = sidesOf(amountType);
      return { ...state, [own]: { ...state[own], amount }, fill: { amount, amountType } };
    }
    case 'currencyPicked': {
      const { currencyId } = event;
      const [own, other] = sidesOf(event.amountType);
      if (currencyId === state[own].currencyId) return state;
      if (currencyId === state[other].currencyId) return swapped(state);
      return {
        ...state,
        [own]: { currencyId, amount: '' },
        [other]: emptied(state[other]),
        fill: null,
      };
    }
    case 'sideChosen':
      return event.orderSide === state.orderSide ? state : swapped(state);
    case 'priced': {
      if (event.fill !== state.fill) return state;
      const [, other] = sidesOf(event.fill.amountType);
      return { ...state, [other]: { ...state[other], amount: event.amount }, fill: null };
    }
    case 'quoteMade':
      return { ...state, showConvertDetailModal: true };
    case 'quoteLeft':
      return { ...state, showConvertDetailModal: false };
    case 'reset':
      return event.full
        ? { ...DEFAULT_CONVERT_FORM_FIELD, fill: null }
        : {
            ...state,
            base: emptied(state.base),
            quote: emptied(state.quote),
            showConvertDetailModal: false,
            fill: null,
          };
  }
};

/** The received amount isn't compared, because it isn't part of the request. */
export const isSameTrade = (one: ConvertForm, other: ConvertForm): boolean =>
  one.base.currencyId === other.base.currencyId &&
  one.quote.currencyId === other.quote.currencyId &&
  one.base.amount === other.base.amount;

const FIAT_CURRENCIES = [RIAL_CURRENCY_ID, TETHER_CURRENCY_ID];

/** In easy trade, a buy is paid in rial or tether, and a sell is paid out in one of them. */
export const isFiatSide = (amountType: AmountType, orderSide: Side): boolean =>
  (amountType === 'BASE') === (orderSide === 'BUY');

export const offeredCurrencies = (
  available: readonly number[],
  onlyFiat: boolean,
): readonly number[] =>
  onlyFiat ? available.filter((currencyId) => FIAT_CURRENCIES.includes(currencyId)) : available;
