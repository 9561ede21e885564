import Big from 'big.js';
import type { BotType } from '../src/constants/sharedSettings';
import { refuse } from './envelope';
import { makePeople, type Person } from './people';
import type { Session } from './session';
import { makeRandom } from './walk';

export type { Session } from './session';

export type AccountType = 'MAIN' | 'BOT' | 'CROSS_MARGIN' | 'ISOLATED_MARGIN' | 'STAKING';

/** `held` is what open orders and unfinished withdrawals keep back; a total is both together. */
export type Balance = { available: Big; held: Big; debt: Big; interest: Big };

export type Account = {
  id: number;
  personId: number;
  type: AccountType;
  name: string;
  balances: Map<number, Balance>;
  bot?: { id: number; type: BotType };
};

/** Numbered as the wire numbers them. */
export const OrderStatus = {
  OPEN: 1,
  CANCELED: 2,
  EXECUTED: 3,
  PARTIALLY_EXECUTED: 4,
  PENDING: 5,
  FAILED: 6,
} as const;

export type Order = {
  id: number;
  personId: number;
  accountId: number;
  pairId: number;
  side: 'buy' | 'sell';
  type: 'limit' | 'market';
  /** For a market order the average of its trades. */
  price: Big;
  /** In the base currency. A market purchase names what it spends in `quoteAmount` instead. */
  amount: Big;
  quoteAmount: Big;
  filled: Big;
  /** Worth of the filled part, in the quote currency. */
  paid: Big;
  /** In the currency received. */
  fee: Big;
  /** What of the balance this order still holds, in the currency it spends. */
  held: Big;
  status: (typeof OrderStatus)[keyof typeof OrderStatus];
  createdAt: number;
  updatedAt: number;
  submitter: 'user' | 'liquid' | 'bot';
};

export type LedgerKind =
  'ORDER' | 'TRANSFER' | 'DEPOSIT' | 'WITHDRAW' | 'CONVERT' | 'BONUS' | 'DEBT' | 'INTEREST_ADD';

/** One change of an account's total, debt or interest. */
export type LedgerEntry = {
  id: number;
  accountId: number;
  currencyId: number;
  kind: LedgerKind;
  at: number;
  txId: string;
  total: Big;
  debt: Big;
  interest: Big;
};

export type State = {
  seed: number;
  people: Person[];
  accounts: Map<number, Account>;
  orders: Map<number, Order>;
  ledger: LedgerEntry[];
  /** By token. Ended sessions stay, so that they can be listed. */
  sessions: Map<string, Session>;
  /** What single domains keep; reach it through `shelf`. */
  shelves: Map<string, unknown>;
  lastId: number;
  random: () => number;
};

/**
 * What one domain alone keeps: made when first asked for, gone after a reset.
 * `const withdraws = shelf(state, 'withdraws', () => new Map<number, Withdraw>())`
 */
export const shelf = <T>(state: State, name: string, make: () => T): T => {
  if (!state.shelves.has(name)) state.shelves.set(name, make());
  return state.shelves.get(name) as T;
};

export const nextId = (state: State): number => {
  state.lastId += 1;
  return state.lastId;
};

export const openAccount = (
  state: State,
  personId: number,
  type: AccountType,
  name: string,
): Account => {
  const account: Account = { id: nextId(state), personId, type, name, balances: new Map() };
  state.accounts.set(account.id, account);
  return account;
};

export const accountsOf = (state: State, person: Person): Account[] =>
  [...state.accounts.values()].filter((account) => account.personId === person.id);

/** The person's account of that id; 0 or nothing means the main account. */
export const accountOf = (state: State, person: Person, id = 0): Account => {
  const account = accountsOf(state, person).find((one) =>
    id ? one.id === id : one.type === 'MAIN',
  );
  if (!account) throw refuse({ en: 'There is no such account', fa: 'این حساب وجود ندارد' });
  return account;
};

export const balanceOf = (account: Account, currencyId: number): Balance => {
  const known = account.balances.get(currencyId);
  if (known) return known;
  const zero = new Big(0);
  const balance = { available: zero, held: zero, debt: zero, interest: zero };
  account.balances.set(currencyId, balance);
  return balance;
};

type Purse = { account: Account; part?: 'available' | 'held' };

export type Move = {
  currencyId: number;
  amount: Big | number | string;
  /** Left out: money comes from outside, or goes there. */
  from?: Purse;
  to?: Purse;
  kind: LedgerKind;
  txId?: string;
};

/**
 * The one way money moves: between accounts, in and out of the exchange, and between the available
 * and the held part of one balance. Refuses to overdraw, and then changes nothing.
 */
export const moveMoney = (state: State, { currencyId, from, to, kind, txId, ...rest }: Move) => {
  const amount = new Big(rest.amount);
  if (amount.lt(0)) throw refuse({ en: 'The amount is not valid', fa: 'مقدار معتبر نیست' });
  if (from) {
    const balance = balanceOf(from.account, currencyId);
    const part = from.part ?? 'available';
    if (balance[part].lt(amount)) {
      throw refuse({ en: 'Your balance is not enough', fa: 'موجودی شما کافی نیست' });
    }
    balance[part] = balance[part].minus(amount);
  }
  if (to) {
    const balance = balanceOf(to.account, currencyId);
    const part = to.part ?? 'available';
    balance[part] = balance[part].plus(amount);
  }
  if (from?.account !== to?.account) {
    const tx = txId ?? `${kind}_${nextId(state)}`;
    if (from) write(state, from.account, currencyId, kind, tx, { total: amount.neg() });
    if (to) write(state, to.account, currencyId, kind, tx, { total: amount });
  }
};

/** Lends to a margin account (or takes back, with a negative amount, out of what is available). */
export const changeDebt = (
  state: State,
  account: Account,
  currencyId: number,
  change: Big,
  txId = `DEBT_${nextId(state)}`,
) => {
  const balance = balanceOf(account, currencyId);
  if (balance.debt.plus(change).lt(0) || balance.available.plus(change).lt(0)) {
    throw refuse({ en: 'Your balance is not enough', fa: 'موجودی شما کافی نیست' });
  }
  balance.debt = balance.debt.plus(change);
  balance.available = balance.available.plus(change);
  write(state, account, currencyId, 'DEBT', txId, { total: change, debt: change });
};

const write = (
  state: State,
  account: Account,
  currencyId: number,
  kind: LedgerKind,
  txId: string,
  change: { total?: Big; debt?: Big; interest?: Big },
) => {
  const zero = new Big(0);
  state.ledger.push({
    id: nextId(state),
    accountId: account.id,
    currencyId,
    kind,
    at: Date.now(),
    txId,
    total: zero,
    debt: zero,
    interest: zero,
    ...change,
  });
};

/** Gives a new person the accounts and the money that belong to them. */
export const settle = (state: State, person: Person) => {
  state.people.push(person);
  const main = openAccount(state, person.id, 'MAIN', 'main');
  const fill = (account: Account, money: Record<string, string>) => {
    for (const [currencyId, amount] of Object.entries(money)) {
      const deposit = { currencyId: Number(currencyId), amount, to: { account } };
      moveMoney(state, { ...deposit, kind: 'DEPOSIT' });
    }
  };
  fill(main, person.money);
  if (person.marginMoney) {
    fill(openAccount(state, person.id, 'CROSS_MARGIN', 'margin'), person.marginMoney);
  }
};

export const makeState = (seed: number): State => {
  const state: State = {
    seed,
    people: [],
    accounts: new Map(),
    orders: new Map(),
    ledger: [],
    sessions: new Map(),
    shelves: new Map(),
    lastId: 1000,
    random: makeRandom(seed),
  };
  for (const person of makePeople()) settle(state, person);
  return state;
};
