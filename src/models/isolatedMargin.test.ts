/*
 * Tests the form calculations and the position model with worked amounts in one rial market.
 * Market and currencies are stored once, while the price returns to 9,000,000 before each test
 * because one test sets it to 0. `position` supplies an open long with a guarantee of 1,000,000,
 * and each test overrides just the fields it is about.
 */
import type { IsolatedMarginPosition as PositionRecord } from '#/services/isolatedMargin/types';
import { DictionarySlice } from '#/state/dictionary';
import { store } from '#/state/store';
import { currencyRecord, pairRecord } from '#/testing/dictionary';
import { IsolatedMarginFunctions } from './isolatedMarginFunctions';
import { IsolatedMarginPosition } from './isolatedMarginPosition';

const { calcTotalOrderValue, calcTotalOrderAmount, calcCommission, calcLiquidPrice } =
  IsolatedMarginFunctions;

const BTC = 1;
const RIAL = 2;
const PAIR = 7;

const setPrice = (price: number) =>
  store.dispatch(
    DictionarySlice.setLastTrades({ [PAIR]: { pairId: PAIR, price, amount: 1, type: 'BUY' } }),
  );

beforeAll(() => {
  const currency = (currencyId: number, precision: number) =>
    currencyRecord({ currencyId, precision, symbol: 'x' });
  store.dispatch(
    DictionarySlice.setCurrencies({ [BTC]: currency(BTC, 4), [RIAL]: currency(RIAL, 0) }),
  );
  const side = (currencyId: number, precision: number) => ({
    currencyId,
    precision,
    symbol: { en: '', fa: '' },
  });
  store.dispatch(
    DictionarySlice.setPairs({
      [PAIR]: pairRecord({
        pairId: PAIR,
        baseCurrency: side(BTC, 4),
        quoteCurrency: side(RIAL, 0),
      }),
    }),
  );
});
beforeEach(() => setPrice(9_000_000));

const balance = (currencyId: number, amounts: object) => ({
  currencyId,
  accountId: 5,
  total: 0,
  available: 0,
  debt: 0,
  interest: 0,
  inOrder: 0,
  ...amounts,
});

/**
 * At 9,000,000 the long is worth 0.5 × 9,000,000 − 4,000,000 = 500,000, and the short below
 * 6,000,000 − 4,500,000 = 1,500,000. Against the guarantee, that is a loss and a gain of 500,000.
 * Interest is not subtracted; it appears as the commission.
 */
const LONG = [balance(BTC, { total: 0.5 }), balance(RIAL, { debt: 4_000_000, interest: 1234.9 })];
const SHORT = [balance(RIAL, { total: 6_000_000 }), balance(BTC, { debt: 0.5, interest: 0.00015 })];

const position = (changes: Partial<PositionRecord>) =>
  new IsolatedMarginPosition({
    botId: 1,
    accountId: 5,
    orderSide: 'BUY',
    leverage: 5,
    pairId: PAIR,
    guarantee: 1_000_000,
    status: 'OPEN_COMPLETED',
    botStatus: 'ACTIVE',
    balances: LONG,
    closeBalances: {},
    transferredBackBalances: null,
    ...changes,
  } as PositionRecord);

test('sums of a position to be opened are decimal and cut', () => {
  expect(calcTotalOrderValue('10.1', 3)).toBe(30.3);
  // Floating-point arithmetic would give 3.3000000000000003.
  expect(calcTotalOrderValue('1.1', 3)).toBe(3.3);
  // 5 / 9 is cut to 0.5555, not rounded to 0.5556.
  expect(calcTotalOrderAmount(5_000_000, 9_000_000, 4)).toBe(0.5555);
  expect(calcTotalOrderAmount(5_000_000, 0, 4)).toBe(0);
  // A long pays its commission in the base currency, a short in the quote currency.
  expect(calcCommission(5_000_000, 0.0022, 9_000_000, 'BUY', 8)).toBe('0.00122222');
  expect(calcCommission(5_000_000, 0.00225, 9_000_000, 'SELL', 0)).toBe('11250');
});

// First row: 5 × (1.1 + 0.005) − 1 = 4.525, times 100,000 × 1.003, divided by 5, is 90,771.5, cut
// to 90,771. Second row: 6 × 99,900 / (5 × 1.101) is about 108,882.8.
test.each([
  ['BUY', 100_000, 5, 1.1, 90_771, 0],
  ['SELL', 100_000, 5, 1.1, 108_882, 0],
  // Floating-point arithmetic would return one rial less.
  ['BUY', 1_000_000, 20, 1.02, 977_925, 0],
  ['BUY', 0, 5, 1.1, 0, 0],
  // A price can be below `MINIMUM_ACCEPTABLE_NUMBER`, under which an amount counts as 0.
  ['BUY', 0.00000042, 5, 1.1, 0.00000038, 8],
] as const)(
  'a %s at %d with leverage %d is liquidated',
  (side, price, leverage, ratio, expected, precision) => {
    expect(calcLiquidPrice(side, price, leverage, ratio, precision)).toBe(expected);
  },
);

// Both limits are themselves rejected: a stop at the liquidation price or at the price is an
// error. The object keys reach the validator as strings, as text from an input would.
test.each([
  ['BUY', 80, { 90: undefined, 80: 'errors.longLiquidPriceSl', 100: 'errors.longOpenPriceSl' }],
  [
    'SELL',
    120,
    { 110: undefined, 120: 'errors.shortLiquidPriceSl', 100: 'errors.shortOpenPriceSl' },
  ],
] as const)('the stop loss of a %s at 100 lies before its liquidation', (side, liquid, cases) => {
  for (const [value, error] of Object.entries(cases)) {
    const validate = (active: boolean) =>
      IsolatedMarginFunctions.validateStopLoss(active, side, liquid, 100, value);
    // The value is part of the comparison so that a failure shows which case broke. An inactive
    // stop loss gives no error, whatever its value.
    expect([value, validate(true), validate(false)]).toEqual([value, error, undefined]);
  }
});

// Unlike a stop loss, a target equal to the price is accepted. Empty text has to be caught before
// the conversion, since `Number('')` is 0 and would give a short the wrong error.
test.each([
  ['BUY', { 100: undefined, 99: 'errors.longOpenPriceTp', '': 'errors.required' }],
  ['SELL', { 100: undefined, 101: 'errors.shortOpenPriceTp', 0: 'errors.shortMinTp' }],
] as const)('the take profit of a %s at 100 lies where it gains', (side, cases) => {
  for (const [value, error] of Object.entries(cases)) {
    const found = IsolatedMarginFunctions.validateTakeProfit(true, side, 100, value);
    expect([value, found]).toEqual([value, error]);
  }
});

test('an open position is worth what it holds less what it owes', () => {
  const long = position({});
  expect([long.currentFundStr(), long.pnl, long.pnlPercent]).toEqual([
    '500,000',
    -500_000,
    '-50.00',
  ]);
  expect([long.currentAssetStr(), long.debtStr()]).toEqual(['0.5000', '4,000,000']);
  expect([long.totalOrderValueStr(), long.totalOrderAmountStr()]).toEqual(['5,000,000', '0.5000']);
  expect(long.commissionStr()).toBe('1,234');

  const short = position({ orderSide: 'SELL', balances: SHORT });
  expect([short.pnl, short.pnlPercent]).toEqual([500_000, '50.00']);
  expect([short.currentAssetStr(), short.debtStr()]).toEqual(['6,000,000', '0.5000']);
  expect(short.commissionStr()).toBe('0.000100');
});

test('margin that is added later leaves the value of the order as it was', () => {
  // The order value comes from the initial fund, 1,000,000 × 5; the current guarantee would give
  // 7,500,000.
  const added = position({ initialFund: 1_000_000, guarantee: 1_500_000 });
  expect([added.guaranteeStr(), added.totalOrderValueStr()]).toEqual(['1,500,000', '5,000,000']);
});

test('nobody is told of a loss because a balance or a price is not known', () => {
  // Without balances the result must be unknown. Counting them as 0 would show the whole guarantee
  // as lost.
  const unread = position({ balances: [] });
  expect([unread.pnl, unread.currentFundStr(), unread.debtStr()]).toEqual([null, '--', '--']);
  setPrice(0);
  expect(position({}).pnl).toBeNull();
  // A position that has not bought anything yet needs no price.
  const waiting = position({ balances: [balance(RIAL, { total: 1_000_000 })] });
  // It still holds just its guarantee in rials, so the profit is 0 even though the price is 0
  // here.
  expect([waiting.pnl, waiting.debtStr()]).toEqual([0, '0']);
});

test('a closed position has brought what came back of it', () => {
  const closed = position({
    botStatus: 'DELETED',
    balances: [],
    closePrice: 9_500_000,
    transferredBackBalances: { [RIAL]: 650_000, [BTC]: 0.1 },
    closeBalances: { [BTC]: balance(BTC, { total: 0.5 }), [RIAL]: balance(RIAL, { interest: 99 }) },
  });
  // 650,000 + 0.1 × 9,500,000 − 1,000,000 = 600,000. The closing price applies; the market's
  // 9,000,000 would give 550,000.
  expect([closed.pnl, closed.pnlPercent]).toEqual([600_000, '60.00']);
  // The account is empty by now, so amount and interest come from `closeBalances`.
  expect([closed.totalOrderAmountStr(), closed.commissionStr()]).toEqual(['0.5000', '99']);
  expect([closed.closedAtStr(), closed.openPriceStr(), closed.stopLossPriceStr()]).toEqual([
    '--',
    '-',
    '--',
  ]);
});

test('a position that waits for its closing price still holds its account', () => {
  const closing = position({ botStatus: 'DELETING' });
  // `closeBalances` is empty in this state, so the amount must still come from `balances`.
  expect(closing.totalOrderAmountStr()).toBe('0.5000');
});

// A pending or closing position can be edited only if the user set the entry or closing price; an
// open one needs neither, and a closed one cannot be edited.
test.each<[Partial<PositionRecord>, boolean]>([
  [{ status: 'OPEN_PENDING', botStatus: 'PENDING' }, false],
  [{ status: 'OPEN_PENDING', botStatus: 'PENDING', userEntryPrice: 5 }, true],
  [{}, true],
  [{ botStatus: 'DELETING' }, false],
  [{ botStatus: 'DELETING', userClosePrice: 5 }, true],
  [{ botStatus: 'DELETED' }, false],
])('whether %j can be edited', (changes, expected) => {
  expect(position(changes).showEditButton()).toBe(expected);
});
