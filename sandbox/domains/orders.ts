/*
 * Lets users place, list, cancel and export spot and margin orders, and shows their turnover and
 * fees. Matching and cancelling are left to the shared market, while the listings read the orders
 * held in the sandbox state. An order belongs to the person whose id it carries, and the routes
 * use that id to select orders or refuse access to them.
 */
import Big from 'big.js';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { auth, fields, ok, page, refuse } from '../envelope';
import { FEE_LEVELS, levelOf, turnover } from '../feeLevels';
import { pairById, utcText } from '../market';
import { FEES } from '../orderMoney';
import { MAIN, MAIN_V2 } from '../paths';
import type { Person } from '../people';
import { type AccountType, accountOf, type Order, OrderStatus } from '../state';
import { maxDebt } from '../worth';

/**
 * A market name that is missing from this table gives undefined, which the order list treats as no
 * filter.
 */
const MARKET_ACCOUNTS: Record<string, AccountType> = {
  spot: 'MAIN',
  cross_margin: 'CROSS_MARGIN',
  isolated_margin: 'ISOLATED_MARGIN',
  bot: 'BOT',
};

const TYPE_NAMES = {
  limit: { en: 'limit', fa: 'محدود' },
  market: { en: 'market', fa: 'بازار' },
};

/** An open order that is partially filled counts both as `OPEN` and as `PARTIALLY_EXECUTED`. */
const wireStatuses = ({ status, filled }: Order): number[] =>
  status === OrderStatus.OPEN && filled.gt(0)
    ? [OrderStatus.OPEN, OrderStatus.PARTIALLY_EXECUTED]
    : [status];

const orderToWire = (order: Order) => {
  const isBuy = order.side === 'buy';
  // With 600 paid for 3 filled, the average is 200. It stays 0 until something is filled, since
  // Big cannot divide by zero.
  const average = order.filled.gt(0) ? order.paid.div(order.filled) : new Big(0);
  // The fee is taken from what the order brings in: base currency for a buy, quote currency for a
  // sale. A buy that filled 2 with a fee of 0.01 nets 1.99.
  const received = isBuy ? order.filled : order.paid;
  // Only the first status is sent, so a partially filled open order appears as open. The quote
  // amount falls back to price times amount when none was set: 200 times 3 gives 600.
  return {
    id: order.id,
    pair_id: order.pairId,
    account_id: order.accountId,
    type_en: order.side,
    type_v2_all_lang: TYPE_NAMES[order.type],
    status: { id: wireStatuses(order)[0] },
    // In seconds, despite the name.
    created_at_ms: Math.floor(order.createdAt / 1000),
    stop_price: null,
    limit_price: null,
    stop_limit_price: null,
    amount_nr: order.amount.toNumber(),
    amount_quote_nr: (order.quoteAmount.gt(0)
      ? order.quoteAmount
      : order.price.times(order.amount)
    ).toNumber(),
    order_price_nr: order.price.toNumber(),
    average_price_nr: average.toNumber(),
    filled_nr: order.filled.toNumber(),
    commission_nr: order.fee.toNumber(),
    net_received_nr: received.minus(order.fee).toNumber(),
    total_payment_nr: order.paid.toNumber(),
    percent_num: order.amount.gt(0) ? order.filled.div(order.amount).times(100).toNumber() : 0,
  };
};

export default function register(app: FastifyInstance) {
  const { state, market } = app.sandbox;

  // A map iterates in insertion order, so reversing puts the latest added orders first. `filter`
  // has already made a new array, which leaves the state untouched.
  const ordersOf = (person: Person): Order[] =>
    [...state.orders.values()].filter((order) => order.personId === person.id).reverse();

  const accountType = (order: Order) => state.accounts.get(order.accountId)?.type;

  app.post(`${MAIN}/users/me/main-orders3`, async (request) => {
    const body = fields(request.body);
    // Builds a test for one list in the body. An empty list accepts everything; otherwise one
    // matching value is enough, so currency 5 finds pairs that have it as base or as quote.
    const listed = (name: string) => {
      const wanted = body.numbers(name);
      return (...values: number[]) => !wanted.length || values.some((one) => wanted.includes(one));
    };
    const [states, pairs, currencies, accounts] = [
      listed('states'),
      listed('pairs'),
      listed('currencies'),
      listed('account_ids'),
    ];
    const [isBuy, submitters] = [body.raw('isBuy'), body.raw('submitter_types')];
    const type = MARKET_ACCOUNTS[body.optionalText('market_type') ?? ''];
    const found = ordersOf(auth(request)).filter((order) => {
      const { base, quote } = pairById(order.pairId);
      // The extra 0 makes a request for state 0 match every order, whatever its status.
      return (
        states(0, ...wireStatuses(order)) &&
        pairs(order.pairId) &&
        currencies(base.id, quote.id) &&
        accounts(order.accountId) &&
        (!Array.isArray(isBuy) || isBuy.includes(order.side === 'buy')) &&
        (!Array.isArray(submitters) || submitters.includes(order.submitter)) &&
        (!type || accountType(order) === type)
      );
    });
    // Paging options come from the body here, because this listing is a POST request.
    return page(found, request.body, orderToWire);
  });

  // Makes the handler for one order type. Whether the order is limit or market depends on the
  // route, while the body's `type` holds the side.
  const place = (type: 'limit' | 'market') => async (request: FastifyRequest) => {
    const person = auth(request);
    const body = fields(request.body);
    const side = body.text('type');
    if (side !== 'buy' && side !== 'sell') {
      throw refuse({ en: 'An order buys or sells', fa: 'نوع سفارش معتبر نیست' });
    }
    const account = accountOf(state, person, body.optionalNumber('account_id'));
    const { id: pairId, base, quote } = pairById(body.number('pair_id'));
    // A market order is passed on without a price. With `allow_debt`, the credit is the debt limit
    // in the currency being spent: quote for a buy, base for a sale.
    const order = market.place(person, {
      account,
      pairId,
      side,
      type,
      price: type === 'limit' ? body.amount('price') : undefined,
      amount: body.amount('amount'),
      credit: body.flag('allow_debt')
        ? maxDebt(market, account, side === 'buy' ? quote.id : base.id)
        : undefined,
    });
    return ok({ orderId: order.id });
  };
  app.post(`${MAIN}/users/me/orders/limit`, place('limit'));
  app.post(`${MAIN}/users/me/orders/market`, place('market'));
  app.post(`${MAIN_V2}/users/me/orders/market`, place('market'));

  app.post(`${MAIN}/users/me/orders/:id/cancel`, async (request) => {
    const person = auth(request);
    const order = state.orders.get(fields(request.params).number('id'));
    // An unknown id gives undefined here, so it gets the same refusal as another person's order.
    if (order?.personId !== person.id) {
      throw refuse({ en: 'There is no such order', fa: 'این سفارش وجود ندارد' });
    }
    market.cancel(order);
    return ok();
  });

  app.post(`${MAIN_V2}/orders/spot/cancel/all`, async (request) => {
    const pairId = fields(request.body).optionalNumber('pair_id');
    // Collects the matching orders into a list before cancelling any of them. Only main accounts
    // are covered, and leaving out `pair_id` means all pairs.
    const open = ordersOf(auth(request)).filter(
      (order) =>
        market.isOpen(order) &&
        accountType(order) === 'MAIN' &&
        (pairId === undefined || order.pairId === pairId),
    );
    for (const order of open) market.cancel(order);
    return ok();
  });

  app.get(`${MAIN}/users/me/export_user_transactions`, async (request) => {
    const rows = ordersOf(auth(request))
      .filter((order) => order.filled.gt(0))
      .map((order) => {
        const { base, quote } = pairById(order.pairId);
        // `toFixed` without an argument writes plain decimals, where `toString` would turn
        // 0.00000001 into "1e-8".
        const figures = [order.filled, order.paid, order.fee].map((one) => one.toFixed());
        const head = [order.id, utcText(order.updatedAt), `${base.symbol}/${quote.symbol}`];
        return [...head, order.side, ...figures].join(',');
      });
    // The column names must follow the order of the values in each row. A user without filled
    // orders gets the header alone.
    return ok(['Id,Time,Market,Side,Amount,Total,Fee', ...rows].join('\n'));
  });

  app.get(`${MAIN}/users/me/orders/turnover`, async (request) => {
    const person = auth(request);
    const days = fields(request.query).optionalNumber('days') ?? 30;
    // The fee level always rests on ninety days; `days` changes only the `volume` figure.
    const ninetyDayTurnover = turnover(state, market, person, 90);
    return ok({
      volume: turnover(state, market, person, days),
      nextLevelTurnover: FEE_LEVELS[levelOf(ninetyDayTurnover)].lessThan,
      ninetyDayTurnover,
    });
  });

  app.get(`${MAIN_V2}/user/fee`, async (request) => {
    auth(request);
    // Buying, selling and bot trading share one percentage, so the answer differs only between
    // maker and taker and between the two quote currencies.
    const both = (percent: number) => {
      const fee = { percent, bot_percent: percent };
      return { buy: fee, sell: fee };
    };
    const quote = ({ maker, taker }: { maker: number; taker: number }) => ({
      maker: both(maker),
      taker: both(taker),
    });
    return ok({
      quotes: { rial: quote(FEES.rial), tether: quote(FEES.tether) },
      special_markets: {},
    });
  });
}
