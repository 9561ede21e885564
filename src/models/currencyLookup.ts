import { RIAL_CURRENCY_ID, TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import type { PairRecord } from '#/services/core/types';
import { getState } from '#/state/access';
import { type BilingualText, textBasedOnLang } from '#/utils/languageUtils';
import { MathLib } from '#/utils/mathLib';
import { Currency, DEFAULT_CURRENCY } from './currency';
import { Pair } from './pair';

type Id = number | string | null | undefined;
type NamedMarket = { name: BilingualText; baseCurrency: { symbol: BilingualText } };
type NamedCurrency = { name: BilingualText; symbol: string };

const dictionary = () => getState().Dictionary;

const recordOf = <Item>(records: Record<number, Item>, id: Id): Item | undefined =>
  id ? records[Number(id)] : undefined;

/** For each set of pairs, the rial markets by the currency that they trade. */
const rialMarkets = new WeakMap<Record<number, PairRecord>, Map<number, PairRecord>>();

const rialMarketsOf = (pairs: Record<number, PairRecord>): Map<number, PairRecord> => {
  const known = rialMarkets.get(pairs);
  if (known) return known;
  const markets = new Map<number, PairRecord>();
  for (const pair of Object.values(pairs)) {
    const { baseCurrency, quoteCurrency } = pair;
    if (quoteCurrency.currencyId === RIAL_CURRENCY_ID && !markets.has(baseCurrency.currencyId)) {
      markets.set(baseCurrency.currencyId, pair);
    }
  }
  rialMarkets.set(pairs, markets);
  return markets;
};

const findNullableCurrencyById = (id: Id): Currency | null => {
  const record = recordOf(dictionary().currencies, id);
  return record ? new Currency(record) : null;
};

const findCurrencyById = (id: Id): Currency => findNullableCurrencyById(id) ?? DEFAULT_CURRENCY;

const findPairById = (id: Id): Pair | null => {
  const record = recordOf(dictionary().pairs, id);
  return record ? new Pair(record) : null;
};

const lastPrice = (pairId: number): number => dictionary().lastTrades[pairId]?.price ?? 0;

const findPairByCurrencyId = (currencyId: Id): PairRecord | null =>
  rialMarketsOf(dictionary().pairs).get(Number(currencyId)) ?? null;

const findPairPriceByCurrencyId = (currencyId: Id): number => {
  const pair = findPairByCurrencyId(currencyId);
  return pair ? lastPrice(pair.pairId) : 0;
};

const findPairPriceByPairId = (pairId: Id): number => {
  const pair = recordOf(dictionary().pairs, pairId);
  return pair ? lastPrice(pair.pairId) : 0;
};

const contains = (text: string | null | undefined, search: string): boolean =>
  (text ?? '').toLowerCase().includes(search);

/** Persian names match from their start only, everything else anywhere. */
const nameMatches = (name: BilingualText, search: string): boolean =>
  (name.fa ?? '').toLowerCase().startsWith(search) || contains(name.en, search);

const searchInMarkets = <Market extends NamedMarket>(
  text: string,
  markets: readonly Market[],
): readonly Market[] => {
  if (!text) return markets;
  const search = text.toLowerCase();
  return markets.filter(
    ({ name, baseCurrency: { symbol } }) =>
      nameMatches(name, search) ||
      contains(symbol.en, search) ||
      contains(textBasedOnLang(symbol), search),
  );
};

const searchInCurrencies = <Item extends NamedCurrency>(
  text?: string,
  currencies: readonly Item[] = [],
): readonly Item[] => {
  if (!text) return currencies;
  const search = text.toLowerCase();
  return currencies.filter(
    ({ name, symbol }) => nameMatches(name, search) || contains(symbol, search),
  );
};

/** The market dictionary as it is at the moment of each call. */
export const SearchingFunctions = {
  findNullableCurrencyById,
  findCurrencyById,
  findPairById,
  findTetherRialPairPrice: (): number => lastPrice(TETHER_RIAL_PAIR_ID),
  findPairByCurrencyId,
  findPairPriceByCurrencyId,
  findPairPriceByPairId,
  searchInMarkets,
  searchInCurrencies,
};

type RialValueOf = {
  currencyId: number;
  total: number | string;
  /** The last price of the currency's rial market when absent. */
  pairPrice?: number;
  quotePrecision?: number;
};

export const FundFunctions = {
  /**
   * The decimals of an amount of money. A market counts the quote currency in the decimals of its
   * price, which for an expensive coin are fewer.
   */
  moneyPrecision: ({ currencyId, precision }: { currencyId: number; precision: number }): number =>
    findNullableCurrencyById(currencyId)?.precision ?? precision,

  /** What an amount is worth in whole rials; 0 without a price. */
  calcRialEq({ currencyId, total, pairPrice, quotePrecision }: RialValueOf): number {
    if (currencyId === RIAL_CURRENCY_ID) return Number(total);
    const price = pairPrice || findPairPriceByCurrencyId(currencyId);
    if (!price) return 0;
    const precision = quotePrecision || findCurrencyById(currencyId).precision;
    return MathLib.cut(MathLib.mul(MathLib.cut(total, precision), price));
  },
};
