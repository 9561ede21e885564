/*
 * Runs withdrawals from request to payout or cancellation. A request is checked, its amount moves
 * from the account's available part to its held part, and a record is stored in the state. A
 * waiting record can then be confirmed, which pays the held amount out, or canceled, which gives
 * it back. No status is stored: it follows from two timestamps and the clock, so a confirmed
 * withdrawal becomes done without a timer.
 */
import Big from 'big.js';
import { cardsOf } from './cards';
import { checkAuthenticator, checkCode, sendCode } from './codes';
import { RIAL } from './coins';
import { refuse } from './envelope';
import { NETWORKS, type Network, networkById } from './networks';
import type { Person } from './people';
import { accountOf, domainState, moveMoney, nextId, type State } from './state';

/** Status ids of the API. The app also knows 8, an error; any other id means "in progress". */
const Status = { WAITING: 1, ON_ITS_WAY: 2, DONE: 6, CANCELED: 7 } as const;

const STATUS_NAMES = {
  [Status.WAITING]: { en_name: 'Waiting for your confirmation', fa_name: 'در انتظار تایید شما' },
  [Status.ON_ITS_WAY]: { en_name: 'In progress', fa_name: 'در حال انجام' },
  [Status.DONE]: { en_name: 'Done', fa_name: 'انجام شده' },
  [Status.CANCELED]: { en_name: 'Canceled', fa_name: 'لغو شده' },
};

export type Withdraw = {
  id: number;
  personId: number;
  currencyId: number;
  /** Undefined for transfers to another user. */
  network?: Network;
  receiver?: Person;
  address: string;
  tag?: string;
  /** What is taken from the balance, including the fee. */
  amount: Big;
  createdAt: number;
  /**
   * At most one of `confirmedAt` and `canceledAt` is ever set, because both steps require a
   * withdrawal that is still waiting.
   */
  confirmedAt?: number;
  canceledAt?: number;
};

export type WithdrawRequest = Pick<Withdraw, 'currencyId' | 'address' | 'tag' | 'receiver'> & {
  networkId?: number;
  amount: Big;
};

/** Maximum per user within 24 hours, in rials. */
export const RIAL_LIMIT = 1_000_000_000;
const DAY = 24 * 60 * 60 * 1000;
/** Time from the confirmation of a withdrawal to its completion, in milliseconds. */
const TRAVEL_TIME = 20_000;

/**
 * The map keeps insertion order and records are never removed, which is why `withdrawsOf` only has
 * to reverse the list to put the newest first.
 */
const withdraws = (state: State) =>
  domainState(state, 'withdraws', () => new Map<number, Withdraw>());

/** The user's withdrawals, newest first. */
export const withdrawsOf = (state: State, person: Person): Withdraw[] =>
  [...withdraws(state).values()].filter((one) => one.personId === person.id).reverse();

/**
 * Cancellation is tested first, then a missing confirmation. After that only the elapsed time
 * counts: 19,999 ms after the confirmation the withdrawal is still on its way, at 20,000 ms it is
 * done.
 */
const statusOf = ({ confirmedAt, canceledAt }: Withdraw) => {
  if (canceledAt) return Status.CANCELED;
  if (!confirmedAt) return Status.WAITING;
  return Date.now() - confirmedAt < TRAVEL_TIME ? Status.ON_ITS_WAY : Status.DONE;
};

/**
 * Sums a sliding 24 hours, not a calendar day. Withdrawals that still wait for confirmation count
 * too, so several open requests can't exceed the limit together. Canceled ones free their share,
 * and transfers to other users, which have no network, don't count.
 */
export const rialsWithdrawn = (state: State, person: Person): number =>
  withdrawsOf(state, person)
    .filter((one) => one.currencyId === RIAL && !one.canceledAt && one.network)
    .filter((one) => one.createdAt > Date.now() - DAY)
    .reduce((sum, { amount }) => sum.plus(amount), new Big(0))
    .toNumber();

const checkNetwork = (state: State, person: Person, request: WithdrawRequest): Network => {
  const { currencyId, address, tag, amount } = request;
  // A rial request may omit the network: if the id finds nothing, the first rial network is used.
  // Other currencies get no such fallback and are refused below.
  const network =
    networkById(request.networkId ?? 0) ??
    NETWORKS.find((one) => currencyId === RIAL && one.currencyId === RIAL);
  // The currency is compared as well, because the id comes from the request and may belong to
  // another currency's network.
  if (!network?.withdraw || network.withdrawSuspended || network.currencyId !== currencyId) {
    throw refuse({
      en: 'This currency cannot be withdrawn on this network',
      fa: 'برداشت این رمزارز روی این شبکه ممکن نیست',
    });
  }
  if (amount.lt(network.withdrawMin)) {
    throw refuse({
      en: `The smallest withdrawal is ${network.withdrawMin}`,
      fa: `کمترین مقدار برداشت ${network.withdrawMin} است`,
    });
  }
  // For rials the address is the `sheba` of one of the user's own cards, so the prefix and tag
  // rules of the other branch don't apply.
  if (currencyId === RIAL) {
    if (!cardsOf(state, person).some((card) => card.status === 1 && card.sheba === address)) {
      throw refuse({
        en: 'Rials go to a verified bank card of your own',
        fa: 'برداشت ریالی فقط به کارت بانکی تاییدشده خودتان ممکن است',
      });
    }
    // The new request is not stored yet, so it is added here exactly once. Reaching the limit is
    // allowed: after 600,000,000 rials, another 400,000,000 passes and 400,000,001 is refused.
    if (amount.plus(rialsWithdrawn(state, person)).gt(RIAL_LIMIT)) {
      throw refuse({
        en: 'This is above your daily limit',
        fa: 'این مقدار از سقف برداشت روزانه شما بیشتر است',
      });
    }
  } else if (!address.startsWith(network.prefix) || (tag && !network.hasTag)) {
    throw refuse({ en: 'The address is not valid', fa: 'آدرس مقصد معتبر نیست' });
  }
  return network;
};

/** Holds the amount until the user confirms the withdrawal with codes or cancels it. */
export const requestWithdraw = (
  state: State,
  person: Person,
  request: WithdrawRequest,
): Withdraw => {
  if (person.kycLevel < 2) {
    throw refuse({ en: 'Please verify your identity first', fa: 'ابتدا هویت خود را تایید کنید' });
  }
  // A transfer to another user uses no network, so the minimum, the address rules and the rial
  // limit are not applied to it.
  const network = request.receiver ? undefined : checkNetwork(state, person, request);
  const { currencyId, amount, address, tag, receiver } = request;
  const account = accountOf(state, person);
  const kind = 'WITHDRAW' as const;
  // The money moves before the record is stored, so if this throws, no withdrawal is left behind
  // without a held amount.
  moveMoney(state, { currencyId, amount, from: { account }, to: { account, part: 'held' }, kind });
  const withdraw: Withdraw = {
    id: nextId(state),
    personId: person.id,
    currencyId,
    network,
    receiver,
    address,
    tag,
    amount,
    createdAt: Date.now(),
  };
  withdraws(state).set(withdraw.id, withdraw);
  return withdraw;
};

const waitingWithdraw = (state: State, person: Person, id: number): Withdraw => {
  const withdraw = withdraws(state).get(id);
  // An unknown id gives `undefined` here, which equals no person's id. Unknown, foreign and
  // already settled withdrawals therefore all get the same refusal.
  if (withdraw?.personId !== person.id || statusOf(withdraw) !== Status.WAITING) {
    throw refuse({
      en: 'There is no such withdrawal to confirm or cancel',
      fa: 'چنین درخواست برداشتی برای تایید یا لغو وجود ندارد',
    });
  }
  return withdraw;
};

/**
 * The key under which a code is sent and later checked. It contains the id, so each withdrawal has
 * its own code.
 */
const codeOf = (withdraw: Withdraw) => `withdraw:${withdraw.id}`;

/**
 * Sends a code and returns the response to a withdrawal request. The response to a resend request
 * is `verification_status` alone.
 */
export const sendWithdrawCode = (state: State, person: Person, id: number) => {
  const withdraw = waitingWithdraw(state, person, id);
  return {
    withdraw_id: withdraw.id,
    sms_verification: true,
    verification_status: {
      cell_number: person.cellNumber,
      remained: sendCode(state, codeOf(withdraw)),
      verified: false,
    },
  };
};

/** Pays out the held amount, either out of the exchange or to the receiving user. */
const release = (state: State, person: Person, withdraw: Withdraw) => {
  const { currencyId, amount, receiver, id } = withdraw;
  moveMoney(state, {
    currencyId,
    amount,
    from: { account: accountOf(state, person), part: 'held' },
    to: receiver && { account: accountOf(state, receiver) },
    kind: 'WITHDRAW',
    txId: `WITHDRAW_${id}`,
  });
  // Ends the waiting state, so a second confirmation or a late cancellation is refused and the
  // held amount is paid out once.
  withdraw.confirmedAt = Date.now();
};

export const confirmWithdraw = (
  state: State,
  person: Person,
  id: number,
  codes: { code?: string; gaCode?: string },
) => {
  const withdraw = waitingWithdraw(state, person, id);
  // The results of both checks are ignored, so they can stop the payout only by throwing. The
  // withdrawal then stays waiting and can be tried again.
  if (person.authenticator) checkAuthenticator(codes.gaCode);
  checkCode(state, codeOf(withdraw), codes.code, person.code);
  release(state, person, withdraw);
};

/** Withdraws without codes: the user has already confirmed the whitelist address with codes. */
export const withdrawAtOnce = (state: State, person: Person, request: WithdrawRequest) => {
  // The request's own checks still run, and the amount passes through the held part because
  // `release` takes it from there.
  const withdraw = requestWithdraw(state, person, request);
  release(state, person, withdraw);
  return withdraw;
};

export const cancelWithdraw = (state: State, person: Person, id: number) => {
  const withdraw = waitingWithdraw(state, person, id);
  const account = accountOf(state, person);
  const { currencyId, amount } = withdraw;
  // The exact reverse of the move in `requestWithdraw`: the whole amount returns, fee included.
  moveMoney(state, {
    currencyId,
    amount,
    from: { account, part: 'held' },
    to: { account },
    kind: 'WITHDRAW',
  });
  withdraw.canceledAt = Date.now();
};

export const withdrawToWire = (withdraw: Withdraw) => {
  // Read once, so that all fields agree even if the travel time ends while the response is being
  // built.
  const status = statusOf(withdraw);
  const isWaiting = status === Status.WAITING;
  return {
    id: withdraw.id,
    can_be_canceled: isWaiting,
    created_at: new Date(withdraw.createdAt).toISOString(),
    // In seconds, despite the name.
    created_at_ms: Math.floor(withdraw.createdAt / 1000),
    has_tag: Boolean(withdraw.tag),
    is_created: true,
    network_id: withdraw.network?.id ?? 0,
    network_name: withdraw.network?.name ?? 'Sorvena',
    status: STATUS_NAMES[status],
    status_id: status,
    verifiable: isWaiting,
    verification_status: { verified: Boolean(withdraw.confirmedAt) },
    address: withdraw.address,
    amount_nr: withdraw.amount.toNumber(),
    currency_id: withdraw.currencyId,
    link: null,
    txid: status === Status.DONE ? `sandbox-${withdraw.id}` : null,
  };
};
