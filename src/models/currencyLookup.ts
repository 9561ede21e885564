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

/** Cache of `rialMarketsOf`. The inner maps are keyed by the id of the market's base currency. */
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

/** A Persian name must start with the search text, an English name may contain it anywhere. */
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

/** Look-ups in the market dictionary. Each call reads the current state of the store. */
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
  /** In rials. Defaults to the last price of the currency's rial market. */
  pairPrice?: number;
  quotePrecision?: number;
};

export const FundFunctions = {
  /**
   * Decimals of an amount in this currency. In a market record, the `precision` of the quote
   * currency is that of the market's price, which can have fewer decimals than an amount.
   */
  moneyPrecision: ({ currencyId, precision }: { currencyId: number; precision: number }): number =>
    findNullableCurrencyById(currencyId)?.precision ?? precision,

  /** Value in whole rials; 0 without a price. Amounts in rial are returned unchanged. */
  calcRialEq({ currencyId, total, pairPrice, quotePrecision }: RialValueOf): number {
    if (currencyId === RIAL_CURRENCY_ID) return Number(total);
    const price = pairPrice || findPairPriceByCurrencyId(currencyId);
    if (!price) return 0;
    const precision = quotePrecision || findCurrencyById(currencyId).precision;
    return MathLib.cut(MathLib.mul(MathLib.cut(total, precision), price));
  },
};
