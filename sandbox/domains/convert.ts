/*
 * Converts one currency into another at a quoted price. A user first asks for a price, then
 * creates a conversion that fixes both amounts for a short time, and finally verifies it, which
 * moves the money. The price and the creation share `quote`, so they follow the same rules, but
 * each works from the market price of its own moment. Conversions stay in one map in the sandbox
 * state, which also supplies the history and the daily total.
 */
import Big from 'big.js';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { CURRENCIES, type Currency } from '../dictionary';
import { auth, fields, ok, page, refuse } from '../envelope';
import { MAIN } from '../paths';
import { accountOf, domainState, moveMoney, nextId } from '../state';
import { rialPrice } from '../worth';

/**
 * A quote and, once `doneAt` is set, a finished conversion. The amounts are final and are not
 * calculated again at verification.
 */
type Conversion = {
  id: number;
  personId: number;
  from: Currency;
  to: Currency;
  fromAmount: Big;
  toAmount: Big;
  /** In milliseconds. */
  expiresAt: number;
  /**
   * In milliseconds. Missing until the money has moved, which is how open and finished conversions
   * are told apart.
   */
  doneAt?: number;
};

const LIFETIME = 30_000;
/** Part of each conversion that the exchange keeps. */
const SPREAD = 0.003;
/** In rials. */
const LIMITS = { least: 100_000, per_convert: 5_000_000_000, daily: 20_000_000_000 };
const DAY = 86_400_000;

/**
 * Calculated once when the module loads. Savings boxes are left out, so they are neither listed
 * nor accepted as a side.
 */
const convertible = [...CURRENCIES.values()].filter((currency) => !currency.isBox);

export default function register(app: FastifyInstance) {
  const { state, market } = app.sandbox;
  const conversions = () => domainState(state, 'conversions', () => new Map<number, Conversion>());

  // Refuses an unknown currency, a savings box, and a conversion of a currency into itself.
  const sidesOf = (request: FastifyRequest) => {
    const params = fields(request.params);
    const [from, to] = ['from', 'to'].map((side) =>
      convertible.find((currency) => currency.id === params.number(side)),
    );
    if (!from || !to || from === to) {
      throw refuse({
        en: 'These currencies cannot be converted',
        fa: 'تبدیل این دو ارز ممکن نیست',
      });
    }
    return { from, to };
  };

  const quote = (request: FastifyRequest) => {
    const { from, to } = sidesOf(request);
    const query = fields(request.query);
    // Units of `to` for one unit of `from`, after the spread. From a currency worth 600,000 rials
    // into rials the rate is 600,000 × 0.997 = 598,200.
    const rate = rialPrice(market, from.id)
      .div(rialPrice(market, to.id))
      .times(1 - SPREAD);
    // The user gives one side and the other is calculated. If both are sent, `from_amount` wins.
    const isFrom = query.has('from_amount');
    const given = query.amount(isFrom ? 'from_amount' : 'to_amount');
    // Rounds up what the user pays, while the next line rounds down what the user gets, so
    // rounding never favours the user. At a rate of 598,200 and two decimals, 1,000,000 rials cost
    // 1.6717, which becomes 1.68.
    const fromAmount = isFrom ? given : given.div(rate).round(from.precision, Big.roundUp);
    const toAmount = isFrom ? given.times(rate).round(to.precision, Big.roundDown) : given;
    return { from, to, fromAmount, toAmount };
  };

  // Expresses the rial limits in units of a currency. At 600,000 rials and two decimals,
  // 5,000,000,000 becomes 8,333.33; rounding down keeps the shown limit within the real one.
  const limitOf = (currency: Currency) => {
    const inUnits = (rials: number) =>
      new Big(rials)
        .div(rialPrice(market, currency.id))
        .round(currency.precision, Big.roundDown)
        .toNumber();
    return { per_convert: inUnits(LIMITS.per_convert), daily: inUnits(LIMITS.daily) };
  };

  // Covers the last 24 hours, not a calendar day. Open conversions have no `doneAt`, count as 0
  // and drop out. Earlier amounts are valued at the current price, so the total can shift with the
  // market.
  const convertedToday = (personId: number): Big =>
    [...conversions().values()]
      .filter((one) => one.personId === personId && (one.doneAt ?? 0) > Date.now() - DAY)
      .reduce(
        (sum, { from, fromAmount }) => sum.plus(fromAmount.times(rialPrice(market, from.id))),
        new Big(0),
      );

  app.get(`${MAIN}/conversion/currencies`, async () => ok(convertible.map(({ id }) => id)));

  app.get(`${MAIN}/conversion/price/:from/:to`, async (request) => {
    const { from, to, fromAmount, toAmount } = quote(request);
    return ok({
      from_amount: fromAmount.toNumber(),
      to_amount: toAmount.toNumber(),
      from_currency_limit: limitOf(from),
      to_currency_limit: limitOf(to),
    });
  });

  app.post(`${MAIN}/conversion/convert/:from/:to`, async (request) => {
    const person = auth(request);
    const quoted = quote(request);
    const rials = quoted.fromAmount.times(rialPrice(market, quoted.from.id));
    // The second test catches a result that rounds down to nothing, which can happen when one unit
    // of the target currency is worth a lot and has few decimals.
    if (rials.lt(LIMITS.least) || quoted.toAmount.lte(0)) {
      throw refuse({ en: 'This amount is too small', fa: 'این مقدار برای تبدیل کم است' });
    }
    // The new amount is added to the total before the comparison, so reaching the daily limit
    // exactly is still allowed.
    if (rials.gt(LIMITS.per_convert) || rials.plus(convertedToday(person.id)).gt(LIMITS.daily)) {
      throw refuse({ en: 'This amount is above the limit', fa: 'این مقدار بیش از سقف تبدیل است' });
    }
    const id = nextId(state);
    const expiresAt = Date.now() + LIFETIME;
    // No money moves yet. The stored copy holds the amounts the user has seen, whatever the market
    // does until verification.
    conversions().set(id, { id, personId: person.id, ...quoted, expiresAt });
    return ok({
      id,
      from_amount: quoted.fromAmount.toNumber(),
      to_amount: quoted.toAmount.toNumber(),
      expires_at_timestamp: Math.floor(expiresAt / 1000),
    });
  });

  app.post(`${MAIN}/conversion/verify/:id`, async (request) => {
    const person = auth(request);
    const conversion = conversions().get(fields(request.params).number('id'));
    // An unknown id, another person's conversion and a finished one get the same answer. The test
    // of `doneAt` keeps a repeated request from moving the money twice.
    if (conversion?.personId !== person.id || conversion.doneAt) {
      throw refuse({ en: 'There is no such conversion', fa: 'چنین تبدیلی وجود ندارد' });
    }
    if (conversion.expiresAt < Date.now()) {
      throw refuse({
        en: 'This price has expired. Please ask for a new one.',
        fa: 'اعتبار این قیمت تمام شده است. دوباره قیمت بگیرید.',
      });
    }
    const account = accountOf(state, person);
    const { from, to, fromAmount, toAmount, id } = conversion;
    const move = { kind: 'CONVERT' as const, txId: `CONVERT_${id}` };
    // The debit comes first: if it throws, there is no credit and the conversion stays open. Both
    // moves carry the same `txId`, such as `CONVERT_57`, which links them.
    moveMoney(state, { ...move, currencyId: from.id, amount: fromAmount, from: { account } });
    moveMoney(state, { ...move, currencyId: to.id, amount: toAmount, to: { account } });
    conversion.doneAt = Date.now();
    return ok();
  });

  app.get(`${MAIN}/conversion/history`, async (request) => {
    const person = auth(request);
    // A map keeps its insertion order, so reversing lists the most recently created conversion
    // first, even if an older one was verified later.
    const done = [...conversions().values()]
      .filter((one) => one.personId === person.id && one.doneAt)
      .reverse();
    // The filter above leaves only finished conversions, so the default of 0 for `doneAt` just
    // satisfies the type.
    return page(done, request.query, ({ id, from, to, fromAmount, toAmount, doneAt = 0 }) => ({
      id,
      from_currency_symbol: from.symbol,
      to_currency_symbol: to.symbol,
      from_currency_id: from.id,
      to_currency_id: to.id,
      amount: fromAmount.toNumber(),
      to_amount: toAmount.toNumber(),
      created_at: Math.floor(doneAt / 1000),
    }));
  });
}
