/*
 * Keeps deposits made through the payment gateway, in a map by id within the shared state.
 * `requestPayment` adds one as waiting, the gateway's page finds it with `findPayment`, and
 * `endPayment` moves it once to paid or refused, crediting the user's account if paid.
 */
import { randomUUID } from 'node:crypto';
import { RIAL } from './coins';
import { refuse } from './envelope';
import type { Person } from './people';
import { accountOf, domainState, moveMoney, type State } from './state';

export type Payment = {
  id: string;
  personId: number;
  /** In rials. */
  amount: number;
  state: 'waiting' | 'paid' | 'refused';
};

/**
 * 0.02 % within 1,200 to 40,000 rials: 10,000,000 costs 2,000, while 1,000,000 costs the minimum.
 */
const feeOf = (amount: number): number => Math.min(Math.max(amount * 0.0002, 1200), 40_000);

const payments = (state: State) => domainState(state, 'payments', () => new Map<string, Payment>());

/** Creates a payment and returns the path of the payment gateway's page for it. */
export const requestPayment = (state: State, person: Person, amount: number): string => {
  const payment: Payment = { id: randomUUID(), personId: person.id, amount, state: 'waiting' };
  payments(state).set(payment.id, payment);
  return `/app/pay/${payment.id}`;
};

export const findPayment = (state: State, id: string): Payment => {
  const payment = payments(state).get(id);
  if (!payment) throw refuse({ en: 'There is no such payment', fa: 'این پرداخت وجود ندارد' }, 404);
  return payment;
};

/** Completes or cancels a waiting payment; a second tap changes nothing. */
export const endPayment = (state: State, payment: Payment, isPaid: boolean) => {
  const person = state.people.find((one) => one.id === payment.personId);
  if (payment.state !== 'waiting' || !person) return;
  // Set before the money moves, so that a repeated call returns above and can't credit twice.
  payment.state = isPaid ? 'paid' : 'refused';
  if (!isPaid) return;
  const to = { account: accountOf(state, person) };
  const amount = Math.floor(payment.amount - feeOf(payment.amount));
  moveMoney(state, { currencyId: RIAL, amount, to, kind: 'DEPOSIT' });
};
