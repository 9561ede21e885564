/*
 * Pins down the arithmetic and rules behind the order form by calling plain functions, without
 * rendering a form. The cases sit on the edges: amounts exactly at a limit, settings that are off,
 * and the same stop loss on both sides. The last test covers the file name of a shared picture.
 */
import { DEFAULT_ISOLATED_MARGIN_FORM_FIELD, NO_PRICE } from '../constants';
import { pictureName } from '../Share/sharePicture';
import {
  findWrongOptional,
  limitedPrice,
  lowFundValidation,
  maxPositionValidation,
  minInvestmentValidation,
  openRequest,
} from './positionSums';

test('a guarantee at its limit passes, one more does not', () => {
  // An empty amount fails even when the minimum is 0, so it is not treated as zero.
  expect(minInvestmentValidation('', 0)).toBe('errors.minimumInvestment');
  expect([minInvestmentValidation('2', 2), minInvestmentValidation('1.99', 2)]).toEqual([
    undefined,
    'errors.minimumInvestment',
  ]);
  // In floating point 1.1 * 3 gives 3.3000000000000003, so a bare comparison with 3.3 would
  // wrongly reject this amount.
  expect(maxPositionValidation('1.1', 3, 3.3)).toBeUndefined();
  expect(maxPositionValidation('20000001', 5, 100_000_000)).toBe('errors.maximumInvestment');
  expect([lowFundValidation('12.3', 12.3), lowFundValidation('12.31', 12.3)]).toEqual([
    undefined,
    'errors.notEnoughFund',
  ]);
});

// A buy takes the lower of limit and book price, a sell the higher. Without a limit the book price
// stands.
test.each([
  ['BUY', 90, 90],
  ['BUY', 110, 100],
  ['SELL', 90, 100],
  ['SELL', 110, 110],
  ['SELL', undefined, 100],
] as const)('a %s limited to %s, where the book offers 100', (side, limit, expected) => {
  expect(limitedPrice(side, 100, limit)).toBe(expected);
});

test('only settings that are on go to the exchange', () => {
  const order = { pairId: 11, quoteCurrencyId: 2, side: 'BUY' as const, leverage: 5 };
  const request = openRequest(order, {
    guarantee: '20000000',
    margin: '5',
    optionals: {
      stopLoss: { active: false, value: '90' },
      takeProfit: { active: true, value: '120.5' },
    },
  });
  expect(request).toMatchObject({ funds: { 2: '20000000' }, takeProfit: 120.5 });
  // The stop loss still holds "90" but is off, and no price limit is given at all. Both must end
  // up undefined.
  expect([request.stopLoss, request.userEntryPrice]).toEqual([undefined, undefined]);
});

test('a stop loss set for a long does not fit a short', () => {
  const optionals = {
    ...DEFAULT_ISOLATED_MARGIN_FORM_FIELD.optionals,
    stopLoss: { active: true, value: '95' },
    takeProfit: NO_PRICE,
  };
  // For a long, 95 lies between liquidation at 90 and the price of 100. For the short, liquidation
  // is above the price, so 95 is on the wrong side.
  const long = { side: 'BUY', price: 100, liquidPrice: 90 } as const;
  const short = { side: 'SELL', price: 100, liquidPrice: 110 } as const;
  expect(findWrongOptional(optionals, long)).toBeUndefined();
  expect(findWrongOptional(optionals, short)).toEqual({
    name: 'stopLoss',
    error: 'errors.shortOpenPriceSl',
  });
});

test("a market's name stays a file name", () => {
  expect(pictureName('BTC/IRR')).toBe('isolated-margin-BTC-IRR.png');
  // Each dot and slash becomes a dash, so `../` turns into three and no path separator survives.
  expect(pictureName('../a/b\\c')).toBe('isolated-margin---a-b-c.png');
});
