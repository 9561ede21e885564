/*
 * Mounts the market hooks with `renderHook` and checks what they return and how often they redraw
 * as the shared store changes. Each test starts from the same language, markets, currencies and
 * last prices, then dispatches its own changes. Dispatches to a mounted component go through
 * `owner.run`, and each component is unmounted at the end of its test, before the next setup
 * changes the store.
 */
import type { PairRecord } from '#/services/core/types';
import { DictionarySlice } from '#/state/dictionary';
import { PrefsSlice } from '#/state/prefs';
import { store } from '#/state/store';
import { currencyRecord, pairRecord } from '#/testing/dictionary';
import { renderHook } from '#/testing/renderHook';
import { useCurrencies, useCurrencyPrecision } from './currencies';
import * as hooks from './pairs';
import {
  usePair,
  usePairBaseCurrencyName,
  usePairFullName,
  usePairLastTradePriceWithType,
  usePairMarketName,
  usePairQuoteCurrencyName,
  usePairQuoteValueStr,
  useSearchPairById,
  useTetherPairPrice,
  useTetherPrice,
} from './pairs';

const BTC_RIAL = 1;
const TETHER_RIAL = 11;
const UNKNOWN = 404;

const RIAL = { currencyId: 2, precision: 0, symbol: { en: 'irr', fa: 'ریال' } };

/**
 * The English name holds both currencies, the Persian one only the base. The expected texts thus
 * show whether a name comes from the record's name or from a currency's symbol.
 */
const pair = (pairId: number, base: string, persian: string, precision: number): PairRecord =>
  pairRecord({
    pairId,
    name: { en: `${base}/Rial`, fa: persian },
    baseCurrency: { currencyId: pairId + 100, precision, symbol: { en: base, fa: persian } },
    quoteCurrency: RIAL,
  });

const trade = (pairId: number, price: number) =>
  ({ pairId, price, amount: 1, type: 'SELL' }) as const;

const setPrices = (bitcoin: number, tether: number) =>
  store.dispatch(
    DictionarySlice.setLastTrades({
      [BTC_RIAL]: trade(BTC_RIAL, bitcoin),
      [TETHER_RIAL]: trade(TETHER_RIAL, tether),
    }),
  );

const pairs = {
  [BTC_RIAL]: pair(BTC_RIAL, 'Bitcoin', 'بیت کوین', 8),
  [TETHER_RIAL]: pair(TETHER_RIAL, 'Tether', 'تتر', 2),
};

beforeEach(() => {
  store.dispatch(PrefsSlice.changeAppLang('FA'));
  store.dispatch(DictionarySlice.setPairs(pairs));
  store.dispatch(
    DictionarySlice.setCurrencies({
      9: currencyRecord({ currencyId: 9, precision: 2 }),
      2: currencyRecord({ currencyId: 2 }),
    }),
  );
  setPrices(3, 0.1);
});

test('a refresh redraws a price only where it has changed', async () => {
  const owner = renderHook(() => usePairLastTradePriceWithType(BTC_RIAL));
  await owner.draw();
  const drawings = owner.drawings();

  // The copy holds equal markets in new objects, and only the tether price moves, from 0.1 to 7.
  // What the hook reads of market 1 is unchanged, so the count must stay.
  await owner.run(() => {
    store.dispatch(DictionarySlice.setPairs(JSON.parse(JSON.stringify(pairs))));
    setPrices(3, 7);
  });
  expect(owner.drawings()).toBe(drawings);

  await owner.run(() => setPrices(1234567, 7));
  expect(owner.drawings()).toBe(drawings + 1);
  expect(owner.current()).toEqual({
    pairLastTradeType: 'SELL',
    pairLastTradePrice: 1234567,
    pairLastTradePriceStr: '1,234,567',
  });
  await owner.unmount();
});

test('after a change of market, no hook returns values of the former one', async () => {
  // Calls every exported hook with an id, so a new one is tested without being listed here. It has
  // to accept a number as its first argument and work without others. Exports are listed
  // alphabetically, which keeps the order of hooks the same in each drawing.
  const readAll = (id: number) =>
    Object.entries(hooks)
      .filter(([name]) => name.startsWith('use'))
      .map(([name, useValue]) => [name, (useValue as (id: number) => unknown)(id)]);
  let pairId = BTC_RIAL;
  const owner = renderHook(() => readAll(pairId));
  await owner.draw();
  // The component stays mounted, so its memoized selectors survive. A hook that left the id out of
  // its dependencies would still return market 1 here, unlike the fresh component below.
  pairId = TETHER_RIAL;
  await owner.draw();
  const other = renderHook(() => readAll(TETHER_RIAL));
  await other.draw();
  expect(owner.current()).toEqual(other.current());
  await owner.unmount();
  await other.unmount();
});

test('names of a market in both languages', async () => {
  const owner = renderHook(() => [
    usePairBaseCurrencyName(BTC_RIAL),
    usePairQuoteCurrencyName(BTC_RIAL),
    usePairMarketName(BTC_RIAL),
    usePairFullName(BTC_RIAL),
    usePairQuoteCurrencyName(UNKNOWN),
  ]);
  await owner.draw();
  expect(owner.current()).toEqual(['بیت کوین', 'ریال', 'بیت کوین / ریال', 'بیت کوین / ریال', '']);
  await owner.run(() => store.dispatch(PrefsSlice.changeAppLang('EN')));
  // 'Rial' is taken from the market's name, as the symbol would give 'irr'. Only the full name
  // keeps the record's slash without spaces.
  expect(owner.current()).toEqual(['Bitcoin', 'Rial', 'Bitcoin / Rial', 'Bitcoin/Rial', '-']);
  await owner.unmount();
});

test('values in tether are divided as decimals, and are unknown without a price', async () => {
  const owner = renderHook(() => [
    useTetherPrice(0.3),
    useTetherPrice(-0.3, false, true),
    useTetherPairPrice(BTC_RIAL),
    useTetherPairPrice(UNKNOWN, false),
  ]);
  await owner.draw();
  // Plain JavaScript numbers give 2.9999999999999996 for 0.3 / 0.1. The unknown market has no last
  // price to convert.
  expect(owner.current()).toEqual(['3.00 USDT', '(3.00)', '30.00 USDT', '--']);
  await owner.run(() => store.dispatch(DictionarySlice.setLastTrades({})));
  expect(owner.current()).toEqual(['--', '--', '--', '--']);
  await owner.unmount();
});

test('a quiet day has a volume of 0, one that nobody knows has none', async () => {
  const day = { open: 0, close: 0, highest: 0, lowest: 0, changePercent: 0, baseVolume: 0 };
  // Only market 1 gets statistics. Its zeros are known figures, whereas market 11 has no entry at
  // all.
  store.dispatch(DictionarySlice.setPairsFinancial({ [BTC_RIAL]: { ...day, quoteVolume: 0 } }));
  const owner = renderHook(() => [BTC_RIAL, TETHER_RIAL].map((id) => usePairQuoteValueStr(id)));
  await owner.draw();
  expect(owner.current()).toEqual(['0', '--']);
  await owner.unmount();
});

test('what stands in for an absent id, until the market arrives', async () => {
  const owner = renderHook(() => ({
    pairIds: [usePair().pairId, usePair(UNKNOWN).pairId],
    isFound: useSearchPairById(UNKNOWN) !== null,
    currencyIds: useCurrencies().map(({ currencyId }) => currencyId),
    precisions: [useCurrencyPrecision(9), useCurrencyPrecision(0)],
  }));
  await owner.draw();
  // For an unknown id `usePair` gives the tether market but `useSearchPairById` gives null, so
  // only the latter tells a caller that the market is missing.
  const expected = {
    pairIds: [TETHER_RIAL, TETHER_RIAL],
    isFound: false,
    currencyIds: [2, 9],
    precisions: [2, 0],
  };
  expect(owner.current()).toEqual(expected);
  await owner.run(() =>
    store.dispatch(
      DictionarySlice.setPairs({ ...pairs, [UNKNOWN]: pair(UNKNOWN, 'X', 'ایکس', 1) }),
    ),
  );
  const arrived = { isFound: true, pairIds: [TETHER_RIAL, UNKNOWN] };
  expect(owner.current()).toEqual({ ...expected, ...arrived });
  await owner.unmount();
});
