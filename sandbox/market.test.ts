/** @jest-environment node */
import Big from 'big.js';
import { RIAL, TETHER } from './coins';
import { makeMarket } from './market';
import { FEES } from './orderMoney';
import { accountOf, balanceOf, makeState, OrderStatus } from './state';

const open = () => {
  const state = makeState(7);
  const market = makeMarket(state, () => undefined);
  const [buyer, seller] = [state.people[1], state.people[4]];
  // Returns a snapshot in a new object, so a purse read before an order can be compared with one
  // read after it.
  const purse = (person: typeof buyer, currencyId: number) => {
    const { available, held } = balanceOf(accountOf(state, person), currencyId);
    return { available, held, total: available.plus(held) };
  };
  /** Total balance of all users in one currency. */
  const sum = (currencyId: number) =>
    [...state.accounts.values()].reduce((total, account) => {
      // Held money counts too, so placing or cancelling an order leaves the sum unchanged. The
      // generated book has no account, so a trade with it would change the sum.
      const { available, held } = balanceOf(account, currencyId);
      return total.plus(available).plus(held);
    }, new Big(0));
  return { state, market, buyer, seller, purse, sum };
};

test('two people trade: a waiting order is held, then filled, and only the fee leaves', () => {
  const { state, market, buyer, seller, purse, sum } = open();
  // `book` sorts both sides by falling price, so the best sell is the last row and the best buy
  // the first. A price between them crosses neither, so the order waits.
  const best = market.book(11).sells.at(-1)?.[0] ?? 0;
  const bid = market.book(11).buys[0][0];
  const price = new Big(Math.floor((best + bid) / 2));
  const before = { rial: sum(RIAL), tether: sum(TETHER), purse: purse(buyer, RIAL) };

  const order = { pairId: 11, type: 'limit' as const, price };
  const buy = market.place(buyer, {
    ...order,
    account: accountOf(state, buyer),
    side: 'buy',
    amount: new Big('30.5'),
  });
  expect(buy.status).toBe(OrderStatus.OPEN);
  expect(purse(buyer, RIAL).held.eq(price.times('30.5'))).toBe(true);
  expect(market.book(11, buyer).buys[0].slice(0, 4)).toEqual([
    price.toNumber(),
    30.5,
    price.times('30.5').round(0).toNumber(),
    1,
  ]);

  // The buyer's order is above the best generated bid, so it is matched first. The seller arrives
  // second and is the taker.
  const sell = market.place(seller, {
    ...order,
    account: accountOf(state, seller),
    side: 'sell',
    amount: new Big(10),
  });
  expect(sell.status).toBe(OrderStatus.EXECUTED);
  // With 10 of 30.5 filled the purchase is still `OPEN`, which `cancel` requires.
  expect(buy.filled.toNumber()).toBe(10);
  expect(market.lastTrade(11).slice(0, 2)).toEqual([price.toNumber(), 10]);

  market.cancel(buy);
  expect(buy.status).toBe(OrderStatus.PARTIALLY_EXECUTED);
  const spent = before.purse.total.minus(purse(buyer, RIAL).total);
  // The buyer's fee is taken from the tether received, so the rials fall by exactly the price of
  // 10.
  expect(spent.eq(price.times(10))).toBe(true);
  expect(purse(buyer, RIAL).held.toNumber()).toBe(0);

  const fee = (amount: Big, percent: number) => amount.times(percent).div(100);
  // The seller's fee is 0.25% of the rials received; the buyer's is 0.2% of 10 tether, which is
  // 0.02.
  const lost = { rial: before.rial.minus(sum(RIAL)), tether: before.tether.minus(sum(TETHER)) };
  expect(lost.rial.eq(fee(price.times(10), FEES.rial.taker))).toBe(true);
  expect(lost.tether.eq(fee(new Big(10), FEES.rial.maker))).toBe(true);
});

test('the price reaches a waiting order; a purchase at market spends what it names', () => {
  const { state, market, buyer, purse } = open();
  const account = accountOf(state, buyer);
  const price = new Big(Math.floor(market.price(11) * 0.97));
  const waiting = market.place(buyer, {
    account,
    pairId: 11,
    side: 'buy',
    type: 'limit',
    price,
    amount: new Big(20),
  });
  // A chance of 0 refreshes the book and checks waiting orders without generating a trade.
  market.beat(11, 0);
  expect(waiting.status).toBe(OrderStatus.OPEN);
  // `setPrice` runs a beat at once. The sell rows now start below the limit, but a waiting order
  // is filled at its own price, so `paid` is exactly the price times 20.
  market.setPrice(11, price.toNumber() * 0.98);
  expect(waiting.status).toBe(OrderStatus.EXECUTED);
  expect(waiting.paid.eq(price.times(20))).toBe(true);

  const before = purse(buyer, RIAL).total;
  const bought = market.place(buyer, {
    account,
    pairId: 11,
    side: 'buy',
    type: 'market',
    amount: new Big(50_000_000),
  });
  const spent = before.minus(purse(buyer, RIAL).total);
  expect(spent.eq(bought.paid)).toBe(true);
  // The amount bought is rounded down to the precision of the base currency, so a small remainder
  // can stay unspent. It is released, which leaves nothing held.
  expect(spent.gt(49_900_000) && spent.lte(50_000_000)).toBe(true);
  expect(purse(buyer, RIAL).held.toNumber()).toBe(0);
});

test('nobody spends more than they have, and a refused order leaves no trace', () => {
  const { state, market, buyer, purse } = open();
  const before = purse(buyer, TETHER);
  // Without `credit`, `borrow` adds nothing, so moving the amount to the held part is refused.
  // That step comes before the order is stored.
  const place = () =>
    market.place(buyer, {
      account: accountOf(state, buyer),
      pairId: 11,
      side: 'sell',
      type: 'limit',
      price: new Big(1_100_000),
      amount: before.available.plus('0.01'),
    });
  expect(place).toThrow('balance is not enough');
  expect(purse(buyer, TETHER)).toEqual(before);
  expect(state.orders.size).toBe(0);
});
