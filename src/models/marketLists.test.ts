/*
 * Runs `pairsIdSelector` on a store that is filled once and compares the resulting pair ids,
 * including their order. Each case gives a title, the options, an optional limit and the expected
 * ids, and all cases use the balances in `HELD`. The store is not reset between cases, so a case
 * must not change it.
 */
import { MarketsTabEnum } from '#/constants/enums';
import { RIAL_CURRENCY_ID, TETHER_CURRENCY_ID } from '#/constants/identifiers';
import type { PairRecord } from '#/services/core/types';
import { DictionarySlice } from '#/state/dictionary';
import { PrefsSlice } from '#/state/prefs';
import { store } from '#/state/store';
import { currencyRecord, pairRecord } from '#/testing/dictionary';
import { type MarketsListInput, pairsIdSelector } from './marketLists';

const RIAL = { currencyId: RIAL_CURRENCY_ID, precision: 0, symbol: { en: 'irr', fa: 'ریال' } };
const TETHER = { currencyId: TETHER_CURRENCY_ID, precision: 2, symbol: { en: 'usdt', fa: 'تتر' } };

/** [pair id, base currency id, base symbols, quote, place in the server's list, change, price] */
type Row = [number, number, string, string, typeof RIAL, number, number | null, number];

/**
 * The values make the orders distinguishable: the rial pairs are 2, 3, 1, 5 in server order but 3,
 * 5, 2, 1 by rising price. Pairs 1 and 4 share a base currency with different quotes, and pairs 1
 * and 5 tie on change. Altering a row can affect many expected lists.
 */
const ROWS: Row[] = [
  [1, 101, 'btc', 'بیت‌کوین', RIAL, 3, 5, 900],
  [2, 102, 'eth', 'اتریوم', RIAL, 0, -3, 50],
  [3, 103, 'doge', 'دوج', RIAL, 2, null, 1],
  [4, 101, 'btc', 'بیت‌کوین', TETHER, 1, 9, 60],
  [5, 104, '1inch', '۱اینچ', RIAL, 4, 5, 7],
];

const toPair = ([pairId, currencyId, en, fa, quoteCurrency, serverIdx]: Row): PairRecord =>
  pairRecord({
    pairId,
    serverIdx,
    baseCurrency: { currencyId, precision: 4, symbol: { en, fa } },
    quoteCurrency,
    name: { en: `${en.toUpperCase()}/${quoteCurrency.symbol.en.toUpperCase()}`, fa },
    slug: en,
  });

const toCurrency = (currencyId: number) => currencyRecord({ currencyId, precision: 4 });

beforeAll(() => {
  const { setPairs, setCurrencies, setPairsFinancial, setLastTrades, setZones } = DictionarySlice;
  store.dispatch(setCurrencies({ 101: toCurrency(101), 103: toCurrency(103) }));
  const byPair = <T>(make: (row: Row) => T) =>
    Object.fromEntries(ROWS.map((row) => [row[0], make(row)]));
  store.dispatch(setPairs(byPair(toPair)));
  // Pair 3 has a null change and gets no entry at all, not a change of 0, so the cases also cover
  // a market without statistics.
  store.dispatch(
    setPairsFinancial(
      Object.fromEntries(
        ROWS.flatMap(([pairId, , , , , , changePercent]) =>
          changePercent === null
            ? []
            : [
                [
                  pairId,
                  {
                    changePercent,
                    quoteVolume: 0,
                    baseVolume: 0,
                    open: 0,
                    close: 0,
                    lowest: 0,
                    highest: 0,
                  },
                ],
              ],
        ),
      ),
    ),
  );
  store.dispatch(
    setLastTrades(byPair((row) => ({ pairId: row[0], price: row[7], amount: 1, type: 'BUY' }))),
  );
  // The unknown-zone case relies on no zone 120 being stored here.
  store.dispatch(setZones([{ id: 60, name: { en: '', fa: '' }, pairs: [3, 1], topPair: 1 }]));
  // The reverse of the server order, in which 3 comes before 5, so the favourites case shows that
  // the user's own order wins.
  store.dispatch(PrefsSlice.setFavMarkets([5, 3]));
});

/**
 * Currency 103 leads by units, 20 against 0.5, but 101 leads by value, 450 rials against 20. The
 * expected [3, 1] for the AMOUNT_DOWN sort thus proves that units are compared.
 */
const HELD = [
  { currencyId: 101, total: 0.5 },
  { currencyId: 103, total: 20 },
  // No market trades this currency, so its value is 0 rials.
  { currencyId: 999, total: 5 },
];

/**
 * Spread into the cases that ask for rial markets. The gainers case includes it too, to show that
 * this tab ignores the quote: pair 4, quoted in tether, still comes first.
 */
const rial = { marketQuote: RIAL_CURRENCY_ID };

// For the gainers, the changes 9, 5 and 5 belong to pairs 4, 1 and 5, so a limit of 2 keeps 4 and
// 1. Sorting those by falling price, 900 before 60, then gives [1, 4].
test.each<[string, Partial<MarketsListInput>, number | undefined, number[]]>([
  [
    'all rial markets in server order',
    { tab: MarketsTabEnum.ALL, ...rial },
    undefined,
    [2, 3, 1, 5],
  ],
  ['the first of them', { tab: MarketsTabEnum.ALL, ...rial }, 2, [2, 3]],
  ['favourites on top in their own order', { ...rial, favsOnTop: true }, undefined, [5, 3, 2, 1]],
  [
    'no favourites on top of a chosen sort',
    { ...rial, favsOnTop: true, marketSort: 'PRICE_UP' },
    undefined,
    [3, 5, 2, 1],
  ],
  [
    'gainers of both quotes, whatever the quote',
    { tab: MarketsTabEnum.GAINERS, ...rial },
    2,
    [4, 1],
  ],
  [
    'a sort only orders the chosen gainers',
    { tab: MarketsTabEnum.GAINERS, marketSort: 'PRICE_DOWN' },
    2,
    [1, 4],
  ],
  [
    'a market without statistics between gains and losses',
    { marketSort: 'CHANGE_DOWN' },
    undefined,
    [4, 1, 5, 3, 2],
  ],
  ['new markets', { tab: MarketsTabEnum.NEW }, undefined, [5, 3, 2, 1]],
  [
    'the news zone, favourites not lifted',
    { selectedZone: 2, favsOnTop: true },
    undefined,
    [5, 4, 3, 2, 1],
  ],
  [
    'what the user holds, by amount',
    { tab: MarketsTabEnum.ASSETS, marketSort: 'AMOUNT_DOWN' },
    undefined,
    [3, 1],
  ],
  ['a zone of the server', { selectedZone: 60 }, undefined, [3, 1]],
  ['every market for an unknown zone', { selectedZone: 120, ...rial }, undefined, [2, 3, 1, 5]],
  [
    'Persian names, other letters first',
    { ...rial, marketSort: 'NAME_FA_UP' },
    undefined,
    [5, 2, 1, 3],
  ],
  ['symbols the normal way round', { ...rial, marketSort: 'SYMBOL_UP' }, undefined, [5, 1, 3, 2]],
  ['a search in any case', { searchedKey: 'bTc' }, undefined, [4, 1]],
])('%s', (_, options, numberToShow, ids) => {
  // Each case creates its own selector, so no memoized list carries over from the case before.
  expect(pairsIdSelector(options, HELD, numberToShow)(store.getState())).toEqual(ids);
});
