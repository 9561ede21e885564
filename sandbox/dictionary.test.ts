/** @jest-environment node */
test('every coin keeps its rial market, however many coins are generated', () => {
  // Must precede the `require` calls, which load the modules here; static imports would be hoisted
  // above this assignment.
  process.env.MORE_COINS = '420';
  const { COINS, RIAL } = require('./coins') as typeof import('./coins');
  const { findPair } = require('./dictionary') as typeof import('./dictionary');
  expect(COINS.filter(([id]) => !findPair(id, RIAL))).toEqual([]);
});
