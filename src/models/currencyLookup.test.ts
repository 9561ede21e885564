/*
 * Checks look-ups, searches and rial values against the real store and query client, which all
 * tests share. The setup before each test therefore empties the query cache, returns to English
 * and fills the dictionary again. It holds one currency and two markets, and only the rial market,
 * 31, has a last trade.
 */
import { RIAL_CURRENCY_ID, TETHER_CURRENCY_ID } from '#/constants/identifiers';
import { GOLD_CURRENCY_ID, MINIMUM_GOLD_AMOUNT } from '#/constants/withdraw';
import { DictionarySlice } from '#/state/dictionary';
import { PrefsSlice } from '#/state/prefs';
import { queryClient } from '#/state/queryClient';
import { store } from '#/state/store';
import { currencyRecord, pairRecord } from '#/testing/dictionary';
import { DEFAULT_CURRENCY } from './currency';
import { FundFunctions, SearchingFunctions } from './currencyLookup';
import { PairFunctions } from './pairFunctions';

const BITCOIN_ID = 1;
const symbols: Record<number, { en: string; fa: string }> = {
  [BITCOIN_ID]: { en: 'btc', fa: 'بیتکوین' },
  [RIAL_CURRENCY_ID]: { en: 'irr', fa: 'ریال' },
  [TETHER_CURRENCY_ID]: { en: 'usdt', fa: 'تتر' },
  [GOLD_CURRENCY_ID]: { en: 'gld', fa: 'طلا' },
};

/**
 * Precision 0 differs on purpose from the 4 of the stored bitcoin record, which is the one that
 * valuation has to use.
 */
const pairCurrency = (currencyId: number) => ({
  currencyId,
  precision: 0,
  symbol: symbols[currencyId] ?? {},
});

const pair = (pairId: number, base: number, quote: number, en: string, fa: string) =>
  pairRecord({
    pairId,
    baseCurrency: pairCurrency(base),
    quoteCurrency: pairCurrency(quote),
    name: { en, fa },
  });

const bitcoinTether = pair(30, BITCOIN_ID, TETHER_CURRENCY_ID, 'BTC/USDT', 'بیتکوین');
const bitcoinRial = pair(31, BITCOIN_ID, RIAL_CURRENCY_ID, 'BTC/IRR', 'بیتکوین');

const speak = (language: 'EN' | 'FA') => store.dispatch(PrefsSlice.changeAppLang(language));

/**
 * Fills two fund queries and puts the gold in the second, so a check that stops at the empty BOT
 * query would miss it.
 */
const holdGold = (total: number) => {
  queryClient.setQueryData(['funds', 'BOT'], { success: true, data: { funds: [] } });
  queryClient.setQueryData(['funds', 'MAIN'], {
    success: true,
    data: { funds: [{ accountType: 'MAIN', balances: [{ currencyId: GOLD_CURRENCY_ID, total }] }] },
  });
};

beforeEach(() => {
  queryClient.clear();
  speak('EN');
  const bitcoin = currencyRecord({ currencyId: BITCOIN_ID, precision: 4 });
  store.dispatch(DictionarySlice.setCurrencies({ [BITCOIN_ID]: bitcoin }));
  store.dispatch(DictionarySlice.setPairs({ 30: bitcoinTether, 31: bitcoinRial }));
  store.dispatch(
    DictionarySlice.setLastTrades({ 31: { pairId: 31, price: 1_000_000, amount: 1, type: 'BUY' } }),
  );
});

it('values amounts in whole rials, by the price of the rial market', () => {
  const rialsOf = FundFunctions.calcRialEq;
  // The amount is cut to bitcoin's 4 decimals before the price applies: 0.1234 × 1,000,000 =
  // 123,400.
  expect(rialsOf({ currencyId: BITCOIN_ID, total: 0.123456 })).toBe(123400);
  // A given price replaces the market's: 0.5 × 3 = 1.5, cut to 1.
  expect(rialsOf({ currencyId: BITCOIN_ID, total: '0.5', pairPrice: 3 })).toBe(1);
  expect(rialsOf({ currencyId: RIAL_CURRENCY_ID, total: '12.5' })).toBe(12.5);
  // Tether has no rial market here, so there is no price and the value is 0.
  expect(rialsOf({ currencyId: TETHER_CURRENCY_ID, total: 5 })).toBe(0);
});

it('answers for what it does not know', () => {
  expect(SearchingFunctions.findCurrencyById(77)).toBe(DEFAULT_CURRENCY);
  expect(SearchingFunctions.findNullableCurrencyById(0)).toBeNull();
  expect(SearchingFunctions.findPairById(0)).toBeNull();
  // Market 30 exists but has no last trade.
  expect(SearchingFunctions.findPairPriceByPairId(30)).toBe(0);
  expect(SearchingFunctions.findTetherRialPairPrice()).toBe(0);
});

// "usd" matches only the English market name, as the quote symbol is not searched. "کوین" is in
// the middle of the Persian name, which must match from its start, so it is found only in Persian,
// through the symbol in the current language.
it.each([
  ['EN', 'btc', [30, 31]],
  ['EN', 'usd', [30]],
  ['EN', 'بیت', [30, 31]],
  ['EN', 'کوین', []],
  ['FA', 'کوین', [30, 31]],
  ['FA', '', [30, 31]],
] as const)('in %s finds by "%s" the markets %p', (language, text, ids) => {
  speak(language);
  const found = SearchingFunctions.searchInMarkets(text, [bitcoinTether, bitcoinRial]);
  expect(found.map(({ pairId }) => pairId)).toEqual(ids);
});

it('labels gold for whoever holds more than the limit, in whichever query it is', () => {
  const gold = pairCurrency(GOLD_CURRENCY_ID);
  expect(PairFunctions.symbol(gold)).toBe('GLD');
  // Holding exactly the minimum is not enough for the label.
  holdGold(MINIMUM_GOLD_AMOUNT);
  expect(PairFunctions.symbol(gold)).toBe('GLD');
  holdGold(MINIMUM_GOLD_AMOUNT + 0.5);
  expect(PairFunctions.symbol(gold)).toBe('GLD (Gold)');
  speak('FA');
  expect(PairFunctions.symbolText(gold)).toBe('طلا (گواهی طلا)');
});

it('names a market by both of its sides', () => {
  const { baseCurrency, quoteCurrency, name } = bitcoinRial;
  expect(PairFunctions.marketName(baseCurrency, quoteCurrency, name)).toBe('BTC / IRR');
  speak('FA');
  // The Persian market name holds only the base, so the quote's "ریال" has to come from its
  // symbol.
  expect(PairFunctions.fullName(quoteCurrency, name)).toBe('بیتکوین / ریال');
});
