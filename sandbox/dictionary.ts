import { COINS, GOLD, QUORREL, RIAL, SILVER, TESSALY, TETHER, TETHER_IN_RIAL } from './coins';

export type Bilingual = { en: string; fa: string };

export type Currency = {
  id: number;
  symbol: string;
  name: Bilingual;
  color: string;
  slug: string;
  precision: number;
  /** In tether, when the sandbox starts. */
  price: number;
  swing: number;
  /** A savings box: the app displays its net asset value over time instead of a price chart. */
  isBox: boolean;
};

export type Pair = {
  id: number;
  base: Currency;
  quote: Currency;
  /** Decimals of a price. The API sends them as the precision of the pair's quote currency. */
  priceDecimals: number;
  /** Daily trading volume, in the quote currency. */
  dayVolume: number;
  /** Highest leverage for isolated margin; 0 if the pair is not available there. */
  leverage: number;
  crossMargin: boolean;
  hasRiskStatement: boolean;
  /** The text "null" marks a pair without an international chart. */
  international: string;
};

export type Zone = { id: number; name: Bilingual; pairs: number[]; top_pair: number };

const rial: Currency = {
  id: RIAL,
  symbol: 'IRR',
  name: { en: 'Rial', fa: 'ریال' },
  color: '2E7D5B',
  slug: 'rial',
  precision: 0,
  price: 1 / TETHER_IN_RIAL,
  swing: 0,
  isBox: false,
};

export const CURRENCIES = new Map<number, Currency>([
  [RIAL, rial],
  ...COINS.map(([id, symbol, en, fa, price, color, precision, swing]): [number, Currency] => [
    id,
    {
      id,
      symbol,
      name: { en, fa },
      color,
      slug: en.toLowerCase().replaceAll('_', '-'),
      precision,
      price,
      swing,
      isBox: id === TESSALY || id === QUORREL,
    },
  ]),
]);

export const currencyById = (id: number): Currency => {
  const currency = CURRENCIES.get(id);
  if (!currency) throw new Error(`No currency ${id}`);
  return currency;
};

/** Enough decimals for five significant digits, so none for prices from 10,000. */
const decimalsFor = (price: number): number =>
  Math.min(10, Math.max(0, 4 - Math.floor(Math.log10(price))));

const FIXED_PAIR_IDS: Record<string, number> = {
  [`${TETHER}/${RIAL}`]: 11,
  [`1/${RIAL}`]: 2,
  [`1/${TETHER}`]: 3,
  [`${QUORREL}/${RIAL}`]: 309,
  [`${TESSALY}/${RIAL}`]: 614,
};

const LEVERAGE: Record<string, number> = {
  USDT: 20,
  BTC: 10,
  ETH: 10,
  XRP: 5,
  SOL: 5,
  DOGE: 5,
  TRX: 3,
};
const CROSS_MARGIN = ['BTC', 'ETH', 'USDT', 'XRP', 'SOL', 'ADA', 'DOGE', 'TRX', 'TON', 'LTC'];
const WITHOUT_INTERNATIONAL_CHART = ['KESTRO', 'SLV', 'TSL', 'QRL', 'FLOKI'];
const WITHOUT_TETHER_MARKET = [TETHER, GOLD, SILVER, TESSALY, QUORREL];

const makePair = (base: Currency, quote: Currency, id: number, dayVolume: number): Pair => ({
  id,
  base,
  quote,
  priceDecimals: decimalsFor(base.price / quote.price),
  dayVolume: dayVolume / quote.price,
  leverage: LEVERAGE[base.symbol] ?? 0,
  crossMargin: CROSS_MARGIN.includes(base.symbol),
  hasRiskStatement: base.symbol === 'FLOKI',
  international: WITHOUT_INTERNATIONAL_CHART.includes(base.symbol) ? 'null' : `${base.symbol}USDT`,
});

const makePairs = (): Pair[] => {
  const fixedIds = Object.values(FIXED_PAIR_IDS);
  let nextId = 20;
  const freeId = () => {
    while (fixedIds.includes(nextId)) nextId += 1;
    return nextId++;
  };
  return COINS.flatMap(([id, , , , , , , , dayVolume]) => {
    const base = currencyById(id);
    const quotes = WITHOUT_TETHER_MARKET.includes(id) ? [rial] : [rial, currencyById(TETHER)];
    return quotes.map((quote) => {
      const pairId = FIXED_PAIR_IDS[`${id}/${quote.id}`] ?? freeId();
      // Tether markets have a quarter of the volume of rial markets.
      return makePair(base, quote, pairId, quote.id === RIAL ? dayVolume : dayVolume / 4);
    });
  });
};

export const PAIRS = new Map<number, Pair>(makePairs().map((pair) => [pair.id, pair]));

export const findPair = (baseId: number, quoteId: number): Pair | undefined =>
  [...PAIRS.values()].find((pair) => pair.base.id === baseId && pair.quote.id === quoteId);

const zone = (id: number, en: string, fa: string, symbols: string[]): Zone => {
  const pairs = [...PAIRS.values()].filter((pair) => symbols.includes(pair.base.symbol));
  return { id, name: { en, fa }, pairs: pairs.map((pair) => pair.id), top_pair: pairs[0]?.id ?? 0 };
};

export const ZONES: Zone[] = [
  zone(2, 'New', 'جدیدها', ['MASK', 'BLUR', 'FLOW', 'CELO', 'HBAR', 'FET', 'RNDR', 'NOT']),
  zone(3, 'Layer 1', 'لایه یک', ['BTC', 'ETH', 'SOL', 'ADA', 'AVAX', 'DOT', 'NEAR', 'TON', 'SUI']),
  zone(4, 'DeFi', 'دیفای', ['UNI', 'AAVE', 'MKR', 'CRV', 'LDO', 'SNX', 'COMP', 'LINK', 'INJ']),
  zone(5, 'Meme', 'میم', ['DOGE', 'SHIB', 'PEPE', 'FLOKI', 'NOT']),
  zone(6, 'Metaverse', 'متاورس', ['SAND', 'MANA', 'AXS', 'GALA', 'ENJ', 'IMX']),
  zone(7, 'Commodity', 'کالایی', ['KESTRO', 'SLV']),
];
