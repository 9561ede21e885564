/*
 * Checks how a `Liquidation` displays amounts, rial values and missing figures for two currencies.
 * The BTC currency goes into the store before any figure is read, because its four decimals come
 * from there.
 */
import { DictionarySlice } from '#/state/dictionary';
import { store } from '#/state/store';
import { Liquidation } from './liquidation';

const BTC = 1;
const RIAL = 2;

test('tells per currency what was held and owed before and after', () => {
  store.dispatch(
    DictionarySlice.setCurrencies({ [BTC]: { currencyId: BTC, precision: 4 } } as never),
  );
  const liquidation = new Liquidation({
    accountId: 1,
    rialTotalAmount: '1234.9',
    rialDebtAmount: 0,
    ratio: '1.09',
    startedAt: new Date(),
    endedAt: null,
    balances: {
      [RIAL]: { initialTotal: 0, initialDebt: '10', finalTotal: 5, finalDebt: 0 },
      [BTC]: {
        initialTotal: '0.0019',
        initialDebt: 0.5,
        finalTotal: null,
        finalDebt: null,
        buyPrice: 900,
        sellPrice: '1000',
      },
    },
  });
  const { balances } = liquidation;
  const figures = balances.map((one) =>
    (['initial', 'final'] as const).map((type) => [
      one.totalStr(type),
      one.totalRialStr(type),
      one.debtStr(type),
      one.debtRialStr(type),
    ]),
  );
  // Balances come back by ascending currency id, although the record above names RIAL first.
  expect(balances.map(({ currencyId }) => currencyId)).toEqual([BTC, RIAL]);
  // Rial values lose their fraction: 0.0019 at a buy price of 900 is 1.71, shown as 1. The debt
  // uses the sell price: 0.5 times 1000 is 500.
  expect(figures).toEqual([
    [
      ['0.0019', '1 IRR', '0.5000', '500 IRR'],
      ['--', '--', '--', '--'],
    ],
    // Without a price the value in rials is unknown.
    [
      ['--', '--', '10', '--'],
      ['5', '--', '--', '--'],
    ],
  ]);
  expect(liquidation.endedAtStr()).toBe('--');
});
