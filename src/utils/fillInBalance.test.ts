import { fillInBalance } from './fillInBalance';

test.each([
  [12.3456, 2, ['12.34']],
  [850_000_000, 0, ['850000000']],
  [0.00001234, 8, ['0.00001234']],
  [0, 2, ['0.00']],
  [undefined, 2, []],
  [null, 2, []],
  [Number.NaN, 2, []],
])('all of %p with %p decimals fills in %p', (balance, precision, filled) => {
  const amounts: string[] = [];
  fillInBalance(balance, precision, (amount) => amounts.push(amount));
  expect(amounts).toEqual(filled);
});
