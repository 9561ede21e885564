import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { PERSIAN_CHARS } from '#/constants/persianChars';
import type { LastTradeRecord, PairFinancial, PairRecord } from '#/services/core/types';
import { getState } from '#/state/access';
import { SearchingFunctions } from './currencyLookup';
import { UserConfig } from './userConfig';
import type { UserFund } from './userFund';

/** A pair in a market list; `userAsset` is the user's balance of its base currency. */
export type MarketEntry = PairRecord & { userAsset?: number };

interface MarketFigures {
  ohlc: Record<number, PairFinancial>;
  lastTrades: Record<number, LastTradeRecord>;
}

type Order = (a: MarketEntry, b: MarketEntry) => number;

const compareText = (a = '', b = '') => (a === b ? 0 : a < b ? -1 : 1);

const farsiRank = (text: string) => PERSIAN_CHARS.indexOf(text.charAt(0));

/** Compares the first letters only. Texts that don't start with a Persian letter are the lowest. */
const farsiCompare = (a: string, b: string, descending = false) => {
  const order = farsiRank(a) - farsiRank(b);
  return descending ? -order : order;
};

const byNumber =
  (figure: (pair: MarketEntry) => number | undefined): Order =>
  (a, b) =>
    (figure(a) || 0) - (figure(b) || 0);

const marketOrders = ({ ohlc, lastTrades }: MarketFigures) => {
  const price = byNumber(({ pairId }) => lastTrades[pairId]?.price);
  const asset = byNumber(({ userAsset }) => userAsset);
  return {
    NAME_FA: (a, b) => farsiCompare(a.baseCurrency.symbol.fa, b.baseCurrency.symbol.fa),
    NAME_EN: (a, b) => compareText(a.name.en, b.name.en),
    SYMBOL: (a, b) => compareText(a.baseCurrency.symbol.en, b.baseCurrency.symbol.en),
    CHANGE: byNumber(({ pairId }) => ohlc[pairId]?.changePercent),
    VOL: byNumber(({ pairId }) => ohlc[pairId]?.quoteVolume),
    BUY: price,
    PRICE: price,
    ID: byNumber(({ pairId }) => pairId),
    ASSET_AMOUNT: asset,
    AMOUNT: asset,
  } satisfies Record<string, Order>;
};

export type MarketSortKey = keyof ReturnType<typeof marketOrders>;
export type MarketSortType = `${MarketSortKey}_${'UP' | 'DOWN'}`;

/**
 * Sorts markets ascending (`_UP`) or descending (`_DOWN`). Without `sort`, the server's order
 * applies; `favsOnTop` then lists the favourites first.
 */
const sortMarkets = (
  sort: MarketSortType | null | undefined,
  entries: readonly MarketEntry[],
  ohlc: MarketFigures['ohlc'] = {},
  lastTrades: MarketFigures['lastTrades'] = {},
  favsOnTop = false,
  favMarkets: readonly number[] = [],
): MarketEntry[] => {
  const [, key = '', direction] = /^(.+)_(UP|DOWN)$/.exec(sort ?? '') ?? [];
  const orders: Partial<Record<string, Order>> = marketOrders({ ohlc, lastTrades });
  const order = orders[key];
  const inServerOrder = () => [...entries].sort((a, b) => a.serverIdx - b.serverIdx);
  if (order) {
    const sorted = key === 'AMOUNT' ? inServerOrder() : [...entries];
    return sorted.sort(direction === 'DOWN' ? (a, b) => order(b, a) : order);
  }
  const sorted = inServerOrder();
  if (sort || !favsOnTop) return sorted;
  const rank = ({ pairId }: MarketEntry) => {
    const position = favMarkets.indexOf(pairId);
    return position === -1 ? favMarkets.length : position;
  };
  return sorted.sort((a, b) => rank(a) - rank(b));
};

export interface WalletSortOptions {
  searchKey?: string;
  hideSmallFunds?: boolean;
  showRialCurrencyFirst?: boolean;
}

const matchesSearch = ({ getCurrency: currency }: UserFund, text: string) => {
  const lowerCased = text.toLowerCase();
  return (
    currency.name.en.toLowerCase().includes(lowerCased) ||
    currency.currencySymbol.toLowerCase().includes(lowerCased) ||
    currency.name.fa.includes(text)
  );
};

/**
 * Whether a balance has no value in rial because its currency has no rial market. A missing price
 * doesn't show that: at start-up, markets and prices are loaded one after the other.
 */
const hasNoRialMarket = ({ currencyId, total, debt }: UserFund) =>
  (total !== 0 || debt !== 0) &&
  currencyId !== RIAL_CURRENCY_ID &&
  Object.keys(getState().Dictionary.pairs).length > 0 &&
  SearchingFunctions.findNullableCurrencyById(currencyId) !== null &&
  !SearchingFunctions.findPairByCurrencyId(currencyId);

/**
 * Filters the balances of a wallet list and sorts them by value, largest first; by default the rial
 * balance precedes them. `hideSmallFunds` keeps small balances that have a debt, and those whose
 * currency has no rial market.
 */
const sortWallet = (
  funds: readonly UserFund[],
  { searchKey, hideSmallFunds, showRialCurrencyFirst = true }: WalletSortOptions = {},
): UserFund[] => {
  const limit = new UserConfig(getState().Dictionary.userConfig).smallFundsLimit;
  return (
    funds
      // An unknown amount has the value NaN, which is not `<= limit`, so its balance is not hidden.
      .filter(
        (fund) =>
          !hideSmallFunds ||
          !(fund.rialEq <= limit && fund.debtRialEq() <= 0) ||
          hasNoRialMarket(fund),
      )
      .filter((fund) => !searchKey || matchesSearch(fund, searchKey))
      .map((fund) => ({
        fund,
        isFirst: showRialCurrencyFirst && fund.currencyId === RIAL_CURRENCY_ID,
        size: Math.abs(fund.pureAssetRialEq()) || 0,
      }))
      .sort((a, b) => Number(b.isFirst) - Number(a.isFirst) || b.size - a.size)
      .map(({ fund }) => fund)
  );
};

export const SortingFunctions = { sortMarkets, farsiCompare, sortWallet };
