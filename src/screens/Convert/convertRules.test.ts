/*
 * Checks the arithmetic of quotes, their remaining time and the amount limits, mostly at the
 * boundaries where a result changes.
 */
import {
  heldUntil,
  maxAmountBaseOnFundValidation,
  maxAmountPerConvertValidation,
  maxAmountPerDayValidation,
  quoteFigures,
  secondsLeft,
} from './convertRules';

const RIAL = { currencyId: 2, precision: 0 };
const TETHER = { currencyId: 9, precision: 2 };

test('a quote tells its rates for a million rials and for one of anything else', () => {
  // The 4.567 tethers must become 4.56, which proves truncation, as rounding would give 4.57.
  const rialToTether = quoteFigures({ fromAmount: 3_000_000, toAmount: 4.567 }, RIAL, TETHER);
  expect(rialToTether).toEqual({
    conversionRate: { base: '656886', quote: '1.52' },
    conversionRateBaseOnAmount: { base: '3000000', quote: '4.56' },
  });
  // Without a quote both amounts are 0, and the division of 0 by 0 must still yield a displayable
  // zero.
  expect(quoteFigures(null, RIAL, TETHER).conversionRate).toEqual({ base: '0', quote: '0.00' });
});

// A result of 0 means that less than a second is left, and null that the quote is over, so callers
// must not treat the two alike.
test.each([
  ['whole seconds', 100, 70_500, 29],
  ['the last second', 100, 99_999, 0],
  ['at its end', 100, 100_000, null],
  ['long over', 100, 200_000, null],
  ['without a quote', null, 0, null],
])('time left: %s', (_, expiresAt, now, left) => {
  expect(secondsLeft(expiresAt, now)).toBe(left);
});

// Only the fast clock changes the end: at 3600 the quote is held until 3610, while at 70 the later
// of 100 and 80 is kept.
test.each([
  ['right', 70, 100],
  ['behind', 0, 100],
  ['ahead', 3600, 3610],
])('a quote that has just come, by a clock that is %s', (_, now, end) => {
  expect(heldUntil(100, now * 1000)).toBe(end);
});

test.each([
  maxAmountBaseOnFundValidation,
  maxAmountPerConvertValidation,
  maxAmountPerDayValidation,
])('a limit is only broken from above', (validate) => {
  expect(validate('10', 10)).toBeUndefined();
  expect(validate('10.01', 10)).toMatch(/^convert\./);
});

// A limit of "" or 0 means no limit. For the balance only undefined does, so a balance of 0 still
// rejects an amount of 10.
test('a limit that is not set and a balance that is not known hold nobody back', () => {
  expect(maxAmountPerConvertValidation('10', '')).toBeUndefined();
  expect(maxAmountPerDayValidation('10', 0)).toBeUndefined();
  expect(maxAmountBaseOnFundValidation('10', undefined)).toBeUndefined();
});
