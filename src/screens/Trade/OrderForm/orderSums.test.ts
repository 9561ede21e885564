/*
 * Checks the sums behind the order form, mostly with tables whose rows pair inputs with the result
 * they must give. Typed amounts go in as text, as a field holds them, and sums meant for display
 * are compared as text, so that cut digits and trailing zeros count too. Several rows sit just on
 * either side of a limit, such as 100 and 100.01 for a balance of 100. The tests share only
 * constants, so their order doesn't matter.
 */
import type { CommissionFees } from '#/services/user/types';
import {
  amountActionStart,
  CalculatingFunctions,
  commissionAmount,
  commissionRates,
  commissionText,
  isThinMarket,
  lowFundValidation,
  newCreditStr,
  orderValue,
  purchaseCost,
} from './orderSums';

const { total, amount } = CalculatingFunctions;

// The calls run while the table is built, so an exception in one of them stops the whole file and
// not just its row. A result of exactly 0 gives an empty text, but 0.000001 × 0.5 is not 0 and
// gives '0.00'. Digits are cut: 3 × 0.33999 = 1.01997 gives '1.01'.
test.each([
  ['whole rials', total('1500', '0.5', 0), '750'],
  ['decimals are filled up', total('1500', '0.5', 2), '750.00'],
  ['no binary remainder', total('0.1', '3', 2), '0.30'],
  ['cut, not rounded', total('3', '0.33999', 2), '1.01'],
  ['too small to be held', total('0.000001', '0.5', 2), '0.00'],
  ['nothing', total('1500', '0', 2), ''],
  ['amount is cut', amount('1000', '3', 4), '333.3333'],
  ['amount cut where rounding would go up', amount('2', '3', 2), '0.66'],
  ['no price', amount('1000', '0', 4), ''],
  ['empty price', amount('1000', '', 4), ''],
  ['empty total', amount('', '3', 4), ''],
  ['plain digits for tiny prices', total('0.00000125', '8000000', 8), '10.00000000'],
])('%s', (_, given, wanted) => expect(given).toBe(wanted));

// The limit itself still fits: with credit, 100 + 50 allows 150 but not 150.01. An undefined fund
// or debt means unknown and lets the order pass, while 0 is a known limit and does not.
test.each([
  ['BUY', '100', 100, false, 0, true],
  ['BUY', '100.01', 100, false, 0, false],
  ['BUY', '150', 100, true, 50, true],
  ['BUY', '150.01', 100, true, 50, false],
  ['BUY', '150', 100, false, 50, false],
  ['BUY', '100.01', 100, true, 0, false],
  ['SELL', '0.3', 0.1, true, 0.2, true],
  ['SELL', '1', 0, false, 0, false],
  ['SELL', '1', undefined, false, 0, true],
  ['BUY', '101', 100, true, undefined, true],
] as const)(
  '%s of %s with %s, credit %s of %s',
  (side, value, availableFund, isCreditEnable, maxAllowedDebt, isEnough) => {
    // Larger than every fund in the table, so a check that reads the wrong one of the two fields
    // fails the rows that expect enough funds.
    const other = '999999';
    const spent =
      side === 'BUY' ? { amount: other, totalValue: value } : { amount: value, totalValue: other };
    const error = lowFundValidation({
      side,
      ...spent,
      availableFund,
      isCreditEnable,
      maxAllowedDebt,
    });
    expect(error).toBe(isEnough ? undefined : 'lowFund');
  },
);

test('a purchase that costs more than its total shows does not fit a balance of that total', () => {
  // 0.89412 × 11.1 = 9.924732, which the form cuts to 9.92, exactly the balance below.
  const order = { price: '0.89412', amount: '11.1' };
  const fund = {
    side: 'BUY',
    amount: order.amount,
    availableFund: 9.92,
    isCreditEnable: false,
  } as const;
  expect(total(order.price, order.amount, 2)).toBe('9.92');
  // Has to come from `purchaseCost`: the cut total of 9.92 would pass the check, although the
  // order costs 0.004732 more than the balance.
  const totalValue = purchaseCost({ type: 'LIMIT', ...order });
  expect(lowFundValidation({ ...fund, totalValue })).toBe('lowFund');
});

// The minimum itself is enough, so exactly 2,000 is not thin. A currency without an entry has a
// minimum of 0, and so even a volume of 0 is accepted there.
test.each([
  ['rial market just too thin', 2, 1_999_999_999, true],
  ['rial market', 2, 2_000_000_000, false],
  ['tether market just too thin', 9, 1999.99, true],
  ['tether market', 9, 2000, false],
  ['statistics not there yet', 2, 0, true],
  ['another quote currency', 5, 0, false],
])('%s', (_, quoteCurrencyId, volume, isThin) =>
  expect(isThinMarket(quoteCurrencyId, volume)).toBe(isThin),
);

test.each([
  ['a typed amount', 'LIMIT', 'BUY', '1,250.5', 2_000_000, 4, 1250.5],
  ['least order, rounded', 'LIMIT', 'BUY', '', 2_000_000, 4, 0.05],
  ['least order of a sale at market', 'MARKET', 'SELL', '', 3_000_000, 4, 0.0333],
  ['an amount to spend', 'MARKET', 'BUY', '', 2450, 0, 2450],
  ['no price known', 'LIMIT', 'BUY', '', 0, 4, 0],
] as const)('plus and minus start from %s', (_, type, side, typed, lastPrice, precision, wanted) =>
  expect(
    amountActionStart({ type, side, amount: typed, lastPrice, leastValue: 100_000, precision }),
  ).toBe(wanted),
);

/**
 * Unless given, the sale rate equals the purchase rate and `bot_percent` is twice `percent`. The
 * distinct values show which field a rate was read from.
 */
const role = (percent: number, ofSales = percent, bot_percent = percent * 2) => ({
  buy: { percent, bot_percent },
  sell: { percent: ofSales, bot_percent },
});
const FEES: CommissionFees = {
  quotes: {
    rial: { maker: role(0.1), taker: role(0.2, 0.6) },
    tether: { maker: role(0.05), taker: role(0.07) },
  },
  specialMarkets: { 7: { maker: role(0), taker: role(0.01) } },
};

// The fees are percentages and the results are fractions. For a limit buy, (0.1 + 0.2) / 200 =
// 0.0015; isolated margin reads `bot_percent` instead, (0.2 + 0.4) / 200 = 0.003. The entry for
// pair 7 wins over the rates of its quote currency.
test.each([
  ['a limit order is given the middle', 11, 2, 'BUY', 'LIMIT', 0.0015],
  ['a market order takes', 11, 2, 'BUY', 'MARKET', 0.002],
  ['sales have rates of their own', 11, 2, 'SELL', 'MARKET', 0.006],
  ['tether market', 12, 9, 'BUY', 'LIMIT', 0.0006],
  ['another quote currency', 12, 5, 'BUY', 'MARKET', 0.002],
  ['special market', 7, 9, 'BUY', 'MARKET', 0.0001],
  ['isolated margin', 11, 2, 'BUY', 'ISOLATED_MARGIN', 0.003],
] as const)('rate: %s', (_, pairId, quoteCurrencyId, side, tag, wanted) =>
  expect(commissionRates(FEES, { pairId, quoteCurrencyId }, side, tag).commissionFee).toBe(wanted),
);

test('there is no commission while the rates are unknown', () =>
  expect(commissionRates(null, { pairId: 11, quoteCurrencyId: 2 }, 'BUY', 'LIMIT')).toEqual({
    takerFee: 0,
    averageFee: 0,
    commissionFee: 0,
  }));

// The fee applies to what the user receives. A market buy that spends 1,000,000 at 50,000,000
// receives 0.02, of which 0.0025 is 0.00005. A price of 0 gives no commission instead of a
// division by 0.
test.each([
  ['LIMIT', 'BUY', 1, '2', '2', 0.0015, 6, '0.00300000'],
  ['MARKET', 'SELL', 2_000_000, '1', '', 0.0025, 0, '5,000.00'],
  ['MARKET', 'BUY', 50_000_000, '1000000', '', 0.0025, 6, '0.00005000'],
  ['LIMIT', 'SELL', 2450, '2', '4900', 0.002, 0, '9.00'],
  ['MARKET', 'BUY', 0, '1000000', '', 0.0025, 6, '0.000000'],
  ['LIMIT', 'BUY', 5, '', '', 0.0025, 0, '0'],
] as const)(
  'commission: %s %s at %d of %s',
  (type, side, price, typed, sum, fee, precision, wanted) =>
    expect(
      commissionText(
        commissionAmount({ type, side, price, amount: typed, total: sum, fee }),
        precision,
      ),
    ).toBe(wanted),
);

// The value 9999 marks the field that must be ignored. Credit never goes below 0: a total of 80
// with a fund of 100 needs none.
test.each([
  ['LIMIT', 'BUY', '3', '150', 100, '50.0'],
  ['LIMIT', 'BUY', '300', '80', 100, '0.0'],
  ['MARKET', 'BUY', '150', '9999', 100, '50.0'],
  ['LIMIT', 'SELL', '150', '9999', 100, '50.0'],
  ['LIMIT', 'BUY', '', '', 100, '0.0'],
  ['LIMIT', 'BUY', '3', '150', undefined, '--'],
] as const)('new credit: %s %s', (type, side, typed, sum, fund, wanted) =>
  expect(newCreditStr(orderValue({ type, side, amount: typed, total: sum }), fund, 1)).toBe(wanted),
);
