import Big from 'big.js';
import type { BotType } from '../src/constants/sharedSettings';
import { refuse } from './envelope';
import { makePeople, type Person } from './people';
import type { Session } from './session';
import { makeRandom } from './walk';

export type { Session } from './session';

export type AccountType = 'MAIN' | 'BOT' | 'CROSS_MARGIN' | 'ISOLATED_MARGIN' | 'STAKING';

/** Open orders and pending withdrawals move money from `available` to `held`. The total is both. */
export type Balance = { available: Big; held: Big; debt: Big; interest: Big };

export type Account = {
  id: number;
  personId: number;
  type: AccountType;
  name: string;
  balances: Map<number, Balance>;
  bot?: { id: number; type: BotType };
};

/** Status ids of the API. */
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
  /** For a market order, the average price of its trades. */
  price: Big;
  /** In the base currency. For a market buy order, the amount bought. */
  amount: Big;
  /** The amount that a market buy order may spend, in the quote currency; 0 for other orders. */
  quoteAmount: Big;
  filled: Big;
  /** Value of the filled part, in the quote currency. */
  paid: Big;
  /** In the currency received. */
  fee: Big;
  /** Balance that is still locked for this order, in the currency that it spends. */
  held: Big;
  status: (typeof OrderStatus)[keyof typeof OrderStatus];
  createdAt: number;
  updatedAt: number;
  submitter: 'user' | 'liquid' | 'bot';
};

export type LedgerKind =
  'ORDER' | 'TRANSFER' | 'DEPOSIT' | 'WITHDRAW' | 'CONVERT' | 'BONUS' | 'DEBT' | 'INTEREST_ADD';

/** One change to the total, the debt or the interest of an account. */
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
  /** By token. Ended sessions are kept for the login history. */
  sessions: Map<string, Session>;
  /** State that belongs to a single domain; accessed through `domainState`. */
  domainStates: Map<string, unknown>;
  lastId: number;
  random: () => number;
};

/**
 * State that only one domain uses. It is created on first access and discarded by a reset.
 * `const withdraws = domainState(state, 'withdraws', () => new Map<number, Withdraw>())`
 */
export const domainState = <T>(state: State, name: string, make: () => T): T => {
  if (!state.domainStates.has(name)) state.domainStates.set(name, make());
  return state.domainStates.get(name) as T;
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

/** The user's account with this id; 0 or undefined means the main account. */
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
  /** Without `from` the money enters the exchange from outside; without `to` it leaves it. */
  from?: Purse;
  to?: Purse;
  kind: LedgerKind;
  txId?: string;
};

/**
 * Moves money between accounts, into or out of the exchange, or between the available and the held
 * part of a balance. Throws without changing anything if the balance is too low.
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

/** Lends to a margin account. A negative `change` repays debt from the available balance. */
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

/** Adds a user with their accounts and starting balances. */
export const addPerson = (state: State, person: Person) => {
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
    domainStates: new Map(),
    lastId: 1000,
    random: makeRandom(seed),
  };
  for (const person of makePeople()) addPerson(state, person);
  return state;
};
