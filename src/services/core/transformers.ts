/*
 * Converts single rows of the core endpoints into the app's records; the DTOs call these functions
 * for each row. Objects get camelCase members, and the positional arrays of order books and trades
 * get named ones. Missing names, precisions and flags are replaced by defaults, while many other
 * members pass through as they came. A row that lacks a required object throws, which `readRows`
 * answers by skipping it.
 */
import { generateUUID } from '#/utils/cryptoUtils';
import { readDate } from '#/utils/dateUtils';
import { decodeEntities } from '#/utils/htmlEntities';
import { amountDTO } from '../chapar/mappings';
import type { BilingualText } from '../chapar/types';
import type {
  BannerRecord,
  CommissionLevelRecord,
  CurrencyRecord,
  LastTradeRecord,
  NavDayRecord,
  NewsRecord,
  OldOrderbookRow,
  OrderbookRow,
  PairCurrencyRecord,
  PairRecord,
  ServerBanner,
  ServerCommissionLevel,
  ServerCurrency,
  ServerLastTrade,
  ServerNavDay,
  ServerNewsPost,
  ServerOrderbookRow,
  ServerPair,
  ServerPairCurrency,
  ServerTradeRow,
  ServerZone,
  Side,
  TradeRecord,
  ZoneRecord,
} from './types';

/** Pair id in the value history of a crypto box that has no market of its own. */
const DEFAULT_NAV_PAIR_ID = 2;

/** Used when the server sends no precision, so that no decimals are cut off. */
const ALL_DECIMALS = 8;
/**
 * `Number(null)` is 0 and would cut off all decimals, so null is first turned into undefined,
 * which gives NaN and then 8. A real 0 is kept, "2" gives 2, and 2.5 gives 8.
 */
const precisionOf = ({ precision }: { precision?: number | null }) =>
  Number.isInteger(Number(precision ?? undefined)) ? Number(precision) : ALL_DECIMALS;

/** A missing language becomes an empty text. */
const bilingual = (text?: Partial<BilingualText> | null): BilingualText => ({
  en: String(text?.en ?? ''),
  fa: String(text?.fa ?? ''),
});

/**
 * Underscores and hyphens are replaced in the English text only: "shiba_inu" becomes "shiba inu".
 */
const readableName = (name?: Partial<BilingualText> | null): BilingualText => {
  const { en, fa } = bilingual(name);
  return { en: en.replace(/[_-]/g, ' '), fa };
};

/**
 * A `rialRelatedPair` of 0 means that there is none; it can't clash with a real pair, because
 * `readById` accepts no id of 0. Missing flags become false.
 */
export const currencyTransformer = (currency: ServerCurrency): CurrencyRecord => ({
  currencyId: currency.id,
  name: readableName(currency.name),
  precision: precisionOf(currency),
  relatedPairs: currency.related_pairs ?? [],
  rialRelatedPair: currency.rial_related_pair ?? 0,
  symbol: String(currency.symbol ?? ''),
  color: currency.color ?? '',
  hasDeposit: Boolean(currency.deposit),
  hasWithdraw: Boolean(currency.withdraw),
  currencyBox: Boolean(currency.currency_box),
  logo: currency.logo,
  slug: currency.slug,
});

/**
 * Here `symbol` has two languages, whereas `currencyTransformer` yields a single text.
 */
const pairCurrencyTransformer = (currency: ServerPairCurrency): PairCurrencyRecord => ({
  currencyId: currency.id,
  precision: precisionOf(currency),
  symbol: bilingual(currency.symbol),
});

/**
 * `index` comes from `readById` and is the pair's place in the reply. A pair without its base or
 * quote currency throws and is therefore skipped there; missing chart settings only leave the
 * symbols undefined.
 */
export const pairTransformer = (pair: ServerPair, index = 0): PairRecord => ({
  pairId: pair.id,
  serverIdx: index,
  baseCurrency: pairCurrencyTransformer(pair.base_currency),
  quoteCurrency: pairCurrencyTransformer(pair.quote_currency),
  cryptoBox: Boolean(pair.crypto_box),
  name: readableName(pair.name),
  tvSymbol: {
    trendora: pair.trading_chart_settings?.charts?.trendora,
    international: pair.trading_chart_settings?.international,
    sorvena: pair.trading_chart_settings?.sorvena,
  },
  logo: pair.logo,
  slug: pair.slug,
});

/**
 * The position decides the meaning, and index 4 isn't read. No id is taken from the row, so each
 * conversion creates a new one: the same row converted twice has two different ids, which
 * therefore can't be used to recognise it.
 */
export const orderbookTransformer = (row: ServerOrderbookRow): OldOrderbookRow => ({
  id: generateUUID(),
  price: Number(row[0]),
  amount: Number(row[1]),
  totalPrice: Number(row[2]),
  isForCurrentUser: row[3],
  percentage: Number(row[5]),
});

/**
 * The spread must come first, or it would overwrite the boolean `isForCurrentUser` with the raw
 * value. `cumulative` starts at zero, since a single row doesn't know the rows before it.
 */
export const orderbook2Transformer = (row: ServerOrderbookRow, orderSide: Side): OrderbookRow => ({
  ...orderbookTransformer(row),
  isForCurrentUser: Boolean(row[3]),
  cumulative: { amount: 0, avePrice: 0, percent: 0 },
  orderSide,
});

/**
 * Anything but the exact text "sell" counts as a purchase. `lastTradeTransformer` has the opposite
 * default: anything but "buy" is a sale.
 */
export const tradeTransformer = (row: ServerTradeRow): TradeRecord => ({
  id: row[5],
  price: Number(row[0]),
  amount: Number(row[1]),
  date: row[2],
  orderSide: row[3] === 'sell' ? 'SELL' : 'BUY',
});

export const zoneTransformer = (zone: ServerZone): ZoneRecord => ({
  id: zone.id,
  name: zone.name,
  pairs: zone.pairs,
  topPair: zone.top_pair,
});

/**
 * The members of this reply are capitalised, so `PairId` is the key that `getLastTradesDTO` must
 * name, not `pairId`.
 */
export const lastTradeTransformer = (trade: ServerLastTrade): LastTradeRecord => ({
  amount: trade.Amount,
  pairId: trade.PairId,
  price: trade.Price,
  type: trade.Type === 'buy' ? 'BUY' : 'SELL',
});

/**
 * The server sends one title, which serves for both languages and as the description.
 * `createdAtMs` is the time of this conversion, so it changes with each load and says nothing
 * about the banner's age. Of the links, only `url` is filled.
 */
export const bannerTransformer = (banner: ServerBanner): BannerRecord => ({
  id: banner.id,
  image: banner.image,
  title: { en: banner.custom_title, fa: banner.custom_title },
  pwaLink: '',
  nativeLink: '',
  isEnabled: true,
  createdAtMs: Date.now(),
  description: banner.custom_title,
  url: banner.url,
});

/**
 * WordPress delivers the title as HTML, so its entities are decoded for display as plain text.
 * `createdAt` is in milliseconds, unlike the times in seconds of the conversion history.
 */
export const newsTransformer = (post: ServerNewsPost): NewsRecord => ({
  id: post.id,
  createdAt: readDate(post.date).getTime(),
  title: decodeEntities(post.title.rendered),
  link: post.link,
});

/**
 * A `pair_id` that is missing, 0 or not a number falls back to pair 2. `nav_in_irr` goes through
 * `amountDTO`, while the USDT value is only turned into a number.
 */
export const navHistoryTransformer = (day: ServerNavDay): NavDayRecord => ({
  currencyId: Number(day.currency_id),
  day: Number(day.day),
  pairId: Number(day.pair_id) || DEFAULT_NAV_PAIR_ID,
  amountsInUnit: day.amounts_in_unit_index,
  percents: day.percents,
  pricesInUSDT: day.prices_in_usdt,
  colors: day.colors,
  tetherMean: Number(day.tether_mean),
  navInIRR: amountDTO(day.nav_in_irr),
  navInUSDT: Number(day.nav_in_usdt),
});

/**
 * The fees and the `less_than` bound stay in the form in which the server sends them.
 */
export const commissionLevelTransformer = (
  level: ServerCommissionLevel,
): CommissionLevelRecord => ({
  description: level.description,
  id: level.id,
  lessThan: level.less_than,
  maker: level.maker,
  name: level.name,
  taker: level.taker,
});
