/*
 * Checks which currencies `selectCurrencies` returns and in what order, comparing only their ids.
 * The shared store is filled first with currencies, rial pairs and last trades, so that balances
 * can be valued in rial. Each table row then gives a selection, the balances and the expected ids.
 */
import { UserFund } from '#/models/userFund';
import type { PairRecord } from '#/services/core/types';
import { DictionarySlice } from '#/state/dictionary';
import { store } from '#/state/store';
import { currencyRecord } from '#/testing/dictionary';
import { type Balances, type CurrencySelection, selectCurrencies } from './selectCurrencies';

const currency = (currencyId: number, symbol: string, en: string, fa: string) =>
  currencyRecord({ currencyId, symbol, name: { en, fa }, precision: 2 });

const CURRENCIES = [
  currency(1, 'BTC', 'Bitcoin', 'بیت‌کوین'),
  currency(2, 'IRR', 'Rial', 'ریال'),
  currency(3, 'ETH', 'Ethereum', 'اتریوم'),
  currency(9, 'USDT', 'Tether', 'تتر'),
];

/**
 * The pair id is the currency id plus 100: pair 101 prices currency 1 and pair 109 prices currency
 * 9.
 */
const rialPair = (currencyId: number) =>
  ({
    pairId: currencyId + 100,
    baseCurrency: { currencyId },
    quoteCurrency: { currencyId: 2 },
  }) as PairRecord;

beforeAll(() => {
  store.dispatch(
    DictionarySlice.setCurrencies(
      Object.fromEntries(CURRENCIES.map((record) => [record.currencyId, record])),
    ),
  );
  store.dispatch(DictionarySlice.setPairs({ 101: rialPair(1), 109: rialPair(9) }));
  store.dispatch(
    DictionarySlice.setLastTrades({
      101: { pairId: 101, price: 1000, amount: 1, type: 'BUY' },
      109: { pairId: 109, price: 10, amount: 1, type: 'BUY' },
    }),
  );
});

const fund = (currencyId: number, total: number) =>
  new UserFund({ currencyId, total, available: total });

/**
 * At the stored prices these are worth 5 × 10 = 50, 2 × 1000 = 2000 and 300 rial, hence the order
 * 1, 2, 9. Currency 3 isn't held, counts as 0 and comes last.
 */
const HELD: Balances = { funds: [fund(9, 5), fund(1, 2), fund(2, 300)], failed: false };
const UNKNOWN: Balances = { funds: [], failed: true };

// The Persian search text occurs inside two of the names but starts neither, so that case expects
// an empty list.
test.each<[string, CurrencySelection, Balances, number[]]>([
  ['all but rial, by id', {}, HELD, [1, 3, 9]],
  ['rial is dropped even when named', { currenciesId: [9, 2] }, HELD, [9]],
  ['unless it is wanted', { currenciesId: [9, 2], withRial: true }, HELD, [2, 9]],
  ['an English name anywhere', { search: 'THER' }, HELD, [3, 9]],
  ['a Persian name from its start', { search: 'تر' }, HELD, []],
  ['by worth', { listVariant: 'asset', withRial: true }, HELD, [1, 2, 9, 3]],
  ['held ones only', { listVariant: 'asset', hideEmptyAssets: true }, HELD, [1, 9]],
  [
    'unknown balances hide nothing',
    { listVariant: 'asset', hideEmptyAssets: true },
    UNKNOWN,
    [1, 3, 9],
  ],
  ['the first of them', { listVariant: 'asset', numberToShow: 2 }, HELD, [1, 9]],
])('%s', (_, selection, balances, ids) => {
  const listed = selectCurrencies(CURRENCIES, balances, selection);
  expect(listed.map(({ currencyId }) => currencyId)).toEqual(ids);
});
