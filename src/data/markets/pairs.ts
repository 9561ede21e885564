/*
 * Gives components single values of a market, read from the dictionary in the store; nothing here
 * requests data. Private readers build a selector for the id and apply a `read` function inside
 * it, and the exported hooks mostly differ in what they read. Some wrap the record in a model,
 * others format a figure as text, with `EMPTY_STRING` for one that is unknown. Values in tether
 * are divided by the last price of the tether-rial market, so they change with that price too.
 */
import { useMemo } from 'react';
import {
  EMPTY_STRING,
  NO_PAIR_PAIR_ID,
  TETHER_CURRENCY_ID,
  TETHER_RIAL_PAIR_ID,
} from '#/constants/identifiers';
import { SearchingFunctions } from '#/models/currencyLookup';
import { DictionarySelectors, NO_STATISTICS } from '#/models/dictionarySelectors';
import { DEFAULT_PAIR, Pair } from '#/models/pair';
import { PairFunctions } from '#/models/pairFunctions';
import { Zone } from '#/models/zone';
import type { LastTradeRecord, PairFinancial, PairRecord } from '#/services/core/types';
import { useAppSelector } from '#/state/hooks';
import { textBasedOnLang } from '#/utils/languageUtils';
import { MathLib } from '#/utils/mathLib';
import { addComma, priceText } from '#/utils/numberUtils';
import { useCurrencyPrecision } from './currencies';

type Id = number | null | undefined;
/**
 * True means that both values count as equal, so the component keeps the old one and isn't
 * redrawn.
 */
type ChangeTest<Value> = (a: Value, b: Value) => boolean;

/*
 * The dictionary keeps the objects of unchanged records, so these hooks re-render a component only
 * if the value that it reads has changed.
 */

const usePairFigure = <Value>(
  pairId: Id,
  read: (pair: PairRecord) => Value,
  isSame?: ChangeTest<Value>,
): Value => {
  // `pairSelector` builds a new selector on each call, so it is kept until the id changes.
  const selectPair = useMemo(() => DictionarySelectors.pairSelector(pairId), [pairId]);
  // The result of `read` is compared, not the record: a new name doesn't redraw a component that
  // reads the logo. Without `isSame`, `read` must not build a new object, which would differ from
  // the last one after every change of the store.
  return useAppSelector((state) => read(selectPair(state)), isSame);
};

const useStatisticsFigure = <Value>(pairId: Id, read: (statistics: PairFinancial) => Value) => {
  const selectStatistics = useMemo(() => DictionarySelectors.pairOHLCSelector(pairId), [pairId]);
  return useAppSelector((state) => read(selectStatistics(state)));
};

const useLastTradeFigure = <Value>(
  pairId: Id,
  read: (trade: LastTradeRecord) => Value,
  isSame?: ChangeTest<Value>,
): Value => {
  const selectTrade = useMemo(() => DictionarySelectors.pairLastTradeSelector(pairId), [pairId]);
  return useAppSelector((state) => read(selectTrade(state)), isSame);
};

// Records

export const usePurePair = (pairId: Id, isSame?: ChangeTest<PairRecord>): PairRecord =>
  usePairFigure(pairId, (pair) => pair, isSame);

export const usePurePairSelector = <Field extends keyof PairRecord>(
  pairId: Id,
  field: Field,
  isSame?: ChangeTest<PairRecord[Field]>,
): PairRecord[Field] => usePairFigure(pairId, (pair) => pair[field], isSame);

export const usePurePairOHLC = (pairId: Id): PairFinancial =>
  useStatisticsFigure(pairId, (statistics) => statistics);

/**
 * Missing statistics give the field of `NO_STATISTICS`, which looks like a real figure.
 * `useDayFigure` tells the two apart.
 */
export const usePurePairOHLCSelector = (pairId: Id, field: keyof PairFinancial): number =>
  useStatisticsFigure(pairId, (statistics) => statistics[field]);

export const usePurePairLastTrade = (
  pairId: Id,
  isSame?: ChangeTest<LastTradeRecord>,
): LastTradeRecord => useLastTradeFigure(pairId, (trade) => trade, isSame);

export const usePurePairLastTradeSelector = <Field extends keyof LastTradeRecord>(
  pairId: Id,
  field: Field,
  isSame?: ChangeTest<LastTradeRecord[Field]>,
): LastTradeRecord[Field] => useLastTradeFigure(pairId, (trade) => trade[field], isSame);

// Models

export const usePair = (pairId?: Id): Pair => {
  // Null, undefined and 0 become the tether market here. An unknown id passes through, and the
  // selector decides what it gets.
  const record = usePurePair(pairId || TETHER_RIAL_PAIR_ID);
  // The selector may return a ready model, which is used as it is. The memo keeps one `Pair` per
  // record, so it can serve as a dependency.
  return useMemo(() => (record instanceof Pair ? record : new Pair(record)), [record]);
};

export const useZones = (): Zone[] => {
  const zones = useAppSelector(DictionarySelectors.zonesSelector);
  // Mapping inside the selector would return a new array each time and redraw the component after
  // every change of the store.
  return useMemo(() => zones.map((zone) => new Zone(zone)), [zones]);
};

/**
 * Null until the market is in the dictionary. It is then looked up once per id: later changes of the
 * dictionary don't reach the component.
 */
export const useSearchPairById = (pairId: Id): Pair | null => {
  // Selects only whether the market exists, so the component is redrawn when it arrives but not
  // when its record changes.
  const isKnown = useAppSelector(({ Dictionary }) => Boolean(Dictionary.pairs[Number(pairId)]));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the lookup reads the dictionary
  return useMemo(() => SearchingFunctions.findPairById(pairId), [pairId, isKnown]);
};

/**
 * A caller can't tell `DEFAULT_PAIR` from a market that was found; `useSearchPairById` returns
 * null instead.
 */
export const useUnSafeSearchPairById = (pairId?: Id): Pair =>
  useSearchPairById(pairId || TETHER_RIAL_PAIR_ID) ?? DEFAULT_PAIR;

// Names and other constant values of a market

const {
  symbol: symbolOf,
  pureSymbol,
  symbolText,
  currencyName,
  marketName,
  fullName,
} = PairFunctions;

export const usePairIcon = (pairId: Id) => usePairFigure(pairId, ({ logo }) => logo);

export const usePairBaseCurrencyId = (pairId: Id) =>
  usePairFigure(pairId, ({ baseCurrency }) => baseCurrency.currencyId);

export const usePairQuoteCurrencyId = (pairId: Id) =>
  usePairFigure(pairId, ({ quoteCurrency }) => quoteCurrency.currencyId);

export const usePairBaseCurrencyPrecision = (pairId: Id) =>
  usePairFigure(pairId, ({ baseCurrency }) => baseCurrency.precision);

export const usePairQuoteCurrencyPrecision = (pairId: Id) =>
  usePairFigure(pairId, ({ quoteCurrency }) => quoteCurrency.precision);

export const usePairBaseSymbol = (pairId: Id) =>
  usePairFigure(pairId, ({ baseCurrency }) => symbolOf(baseCurrency));

export const usePairQuoteSymbol = (pairId: Id) =>
  usePairFigure(pairId, ({ quoteCurrency }) => symbolOf(quoteCurrency));

export const usePairBasePureSymbol = (pairId: Id) =>
  usePairFigure(pairId, ({ baseCurrency }) => pureSymbol(baseCurrency));

export const usePairQuoteSymbolText = (pairId: Id) =>
  usePairFigure(pairId, ({ quoteCurrency }) => symbolText(quoteCurrency));

/**
 * The language is applied inside the selector, which runs again when the store changes. A
 * dispatched change of language thus reaches the component without a subscription of its own.
 */
export const usePairNameText = (pairId: Id) =>
  usePairFigure(pairId, ({ name }) => textBasedOnLang(name));

export const usePairBaseCurrencyName = (pairId: Id) =>
  usePairFigure(pairId, ({ baseCurrency, name }) => currencyName(baseCurrency, name));

/**
 * In English, 'quote' picks 'Rial' out of 'Bitcoin/Rial', although the currency's symbol may be
 * 'irr'.
 */
export const usePairQuoteCurrencyName = (pairId: Id) =>
  usePairFigure(pairId, ({ quoteCurrency, name }) => currencyName(quoteCurrency, name, 'quote'));

export const usePairMarketName = (pairId: Id) =>
  usePairFigure(pairId, ({ baseCurrency, quoteCurrency, name }) =>
    marketName(baseCurrency, quoteCurrency, name),
  );

export const usePairFullName = (pairId: Id) =>
  usePairFigure(pairId, ({ quoteCurrency, name }) => fullName(quoteCurrency, name));

// Prices and statistics

/** One of the 24-hour statistics; undefined, not 0, if they are missing. */
const useDayFigure = (pairId: Id, field: keyof PairFinancial): number | undefined =>
  useStatisticsFigure(pairId, (day) => (day === NO_STATISTICS ? undefined : day[field]));

/**
 * 0 counts as unknown, just like undefined. This suits prices but not volumes, where 0 is a real
 * figure. `write` never receives 0, so it may divide by its argument.
 */
const textOr = (value: number | undefined, write: (value: number) => string): string =>
  value ? write(value) : EMPTY_STRING;

export const usePairChangePercent = (pairId: Id) => useDayFigure(pairId, 'changePercent');

export const usePairQuoteValueStr = (pairId: Id, withPrecision = true): string => {
  const quotePrecision = usePairQuoteCurrencyPrecision(pairId);
  const volume = useDayFigure(pairId, 'quoteVolume');
  // Compared with undefined because a volume of 0 has to be shown as '0'.
  return volume === undefined
    ? EMPTY_STRING
    : addComma(volume, { precision: withPrecision ? quotePrecision : 0 });
};

export const usePairLowestStr = (pairId: Id) => textOr(useDayFigure(pairId, 'lowest'), addComma);

export const usePairHighestStr = (pairId: Id) => textOr(useDayFigure(pairId, 'highest'), addComma);

/**
 * Without an id there is no fallback to the tether market, unlike in `usePair`: its price would
 * pass for that of the absent market.
 */
export const usePairLastTradePrice = (pairId?: Id): number =>
  usePurePairLastTradeSelector(pairId || NO_PAIR_PAIR_ID, 'price');

export const usePairLastTradePriceStr = (pairId?: Id): string => {
  const precision = usePairQuoteCurrencyPrecision(pairId);
  return textOr(usePairLastTradePrice(pairId), (price) => priceText(price, precision));
};

/**
 * The object is new in each drawing, so use its fields as dependencies, not the object. The fields
 * are selected one by one, and only a change of one of them causes a redraw.
 */
export const usePairLastTradePriceWithType = (pairId: Id) => ({
  pairLastTradeType: usePurePairLastTradeSelector(pairId, 'type'),
  pairLastTradePrice: usePurePairLastTradeSelector(pairId, 'price'),
  pairLastTradePriceStr: usePairLastTradePriceStr(pairId),
});

// Margin

export const useMaxLeverage = () => useAppSelector(DictionarySelectors.maxLeverageSelector);

/**
 * The whole list may change without a redraw as long as this market stays in it or out of it. An
 * empty list gives false.
 */
export const useIsMarginPair = (pairId: number): boolean =>
  useAppSelector((state) =>
    DictionarySelectors.allowedTradingPairsSelector(state).includes(pairId),
  );

export const useLeveragePairConfig = (pairId?: number | string | null) => {
  // '11' and 11 become the same number, so they share one memoized selector.
  const id = Number(pairId || TETHER_RIAL_PAIR_ID);
  return useAppSelector(useMemo(() => DictionarySelectors.pairLeverageConfigSelector(id), [id]));
};

// Values in tether

export const useTetherRialPairPrice = (): number => usePairLastTradePrice(TETHER_RIAL_PAIR_ID);

/**
 * Keeps the unit away from the text for an unknown value.
 */
const withUnit = (text: string, withSymbol: boolean) =>
  withSymbol && text !== EMPTY_STRING ? `${text} USDT` : text;

export const useTetherPrice = (
  rialValue: number,
  withSymbol = true,
  negativeStandard = false,
  skipLeadingZeros = true,
): string => {
  const tetherPrice = useTetherRialPairPrice();
  const precision = useCurrencyPrecision(TETHER_CURRENCY_ID);
  // The test is on the tether price, not on `rialValue`: without a price nothing is divided and
  // the value is unknown, while a `rialValue` of 0 is still written as a number. At a price of
  // 0.1, -0.3 becomes '(3.00)' with `negativeStandard`.
  const text = textOr(tetherPrice, (price) =>
    addComma(MathLib.div(rialValue, price), { precision, negativeStandard, skipLeadingZeros }),
  );
  return withUnit(text, withSymbol);
};

/** A market's last price, converted from rial to tether. */
export const useTetherPairPrice = (pairId: Id, withSymbol = true): string => {
  const tetherPrice = useTetherRialPairPrice();
  const price = usePairLastTradePrice(pairId);
  const precision = usePairBaseCurrencyPrecision(TETHER_RIAL_PAIR_ID);
  // A price of 3 with tether at 0.1 gives 30. If either price is 0 the value is 0, which `textOr`
  // treats as unknown.
  const value = tetherPrice ? MathLib.div(price, tetherPrice) : 0;
  return withUnit(
    textOr(value, () => addComma(value, { precision, skipLeadingZeros: true })),
    withSymbol,
  );
};
