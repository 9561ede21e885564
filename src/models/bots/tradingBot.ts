/*
 * Gives grid and martingale bots their common fields, status checks and number formats. A subclass
 * passes its record and its own status sets to the constructor, since the codes differ between the
 * kinds of bots. Public text methods go through three formatters, for base money, quote money and
 * prices, which take their precision from the pair. The pair is looked up by id on each access and
 * isn't stored.
 */
import { DEFAULT_BOT_MAX_PERCENT, EMPTY_STRING } from '#/constants/identifiers';
import type { Numeric } from '#/services/bot/types';
import { formatDate } from '#/utils/dateUtils';
import { MathLib } from '#/utils/mathLib';
import { addComma, toFixed } from '#/utils/numberUtils';
import { FundFunctions, SearchingFunctions } from '../currencyLookup';
import { DEFAULT_PAIR } from '../pair';

/** The translation function of the calling screen. */
export type TextLookup = (key: string) => string;

/** "date" or "time"; any other value shows both. */
export type DateKind = 'date' | 'time' | (string & {});

/**
 * Null and undefined are allowed because records can lack amounts; the formatters pass them on to
 * addComma without a check of their own.
 */
type Amount = Numeric | null | undefined;

const DATE_PATTERNS: Partial<Record<string, string>> = { date: 'YYYY/MM/DD', time: 'HH:mm:ss' };

/** The profit and APR of the user's own bots are truncated, not rounded. */
export const cutPercent = (value: Numeric) => MathLib.cut(value, DEFAULT_BOT_MAX_PERCENT);

/**
 * Expects a value that is already cut or rounded, because toFixed would round any further
 * decimals. What it adds is padding: 5 becomes 5.00%. NaN, which a missing percentage leads to,
 * gives the placeholder.
 */
export const percentStr = (value: number) =>
  Number.isNaN(value) ? EMPTY_STRING : `${value.toFixed(DEFAULT_BOT_MAX_PERCENT)}%`;

/** For leaderboards and the profit per order, which are rounded. */
export const roundedPercentStr = (value: Numeric) =>
  percentStr(toFixed(value, DEFAULT_BOT_MAX_PERCENT));

/**
 * The fields that both kinds of records must have; subclasses pass their whole record.
 */
interface TradingBotRecord {
  pairId: number;
  status: number;
  profit: Numeric;
  profitPercent: Numeric;
  apr: Numeric;
  entryPrice: Numeric;
  createdAt: Date;
  endedAt: Date | null;
}

/**
 * The groups may overlap, and a status may be in none of them, as with a bot that has ended.
 */
interface StatusSets {
  creating: ReadonlySet<number>;
  stopping: ReadonlySet<number>;
  active: ReadonlySet<number>;
}

/** Fields and texts shared by all trading bots. */
export abstract class TradingBot {
  readonly pairId: number;
  readonly status: number;
  readonly isActive: boolean;
  readonly profit: Numeric;
  readonly profitPercent: number;
  readonly apr: number;
  readonly entryPrice: Numeric;
  readonly createdAt: Date;
  readonly endedAt: Date | null;

  constructor(
    record: TradingBotRecord,
    private readonly statusSets: StatusSets,
  ) {
    this.pairId = record.pairId;
    this.status = record.status;
    // Computed once, which is enough because the status is read-only.
    this.isActive = statusSets.active.has(record.status);
    this.profit = record.profit;
    // Cut here and not when shown, so texts and calculations use the same value: -1.239 is kept as
    // -1.23.
    this.profitPercent = cutPercent(record.profitPercent);
    this.apr = cutPercent(record.apr);
    this.entryPrice = record.entryPrice;
    this.createdAt = record.createdAt;
    this.endedAt = record.endedAt;
  }

  /**
   * Falls back to DEFAULT_PAIR, so the precisions and symbols can be read without a null check.
   */
  get pair() {
    return SearchingFunctions.findPairById(this.pairId) ?? DEFAULT_PAIR;
  }

  get isCreating() {
    return this.statusSets.creating.has(this.status);
  }

  get isStopping() {
    return this.statusSets.stopping.has(this.status);
  }

  get statusColor() {
    // Has to come first: a grid bot that is PROCESSING is active too and would otherwise be shown
    // as a success.
    if (this.isCreating) return 'info';
    return this.isActive ? 'success' : 'error';
  }

  marketName() {
    const { pair } = this;
    return {
      faName: `${pair.baseCurrency.symbol.fa} / ${pair.quoteCurrency.symbol.fa}`,
      enName: pair.fullSymbol(),
    };
  }

  aprStr() {
    return percentStr(this.apr);
  }

  profitStr() {
    return this.quoteStr(this.profit);
  }

  entryPriceStr() {
    return this.priceStr(this.entryPrice);
  }

  endDateStr(kind?: DateKind) {
    return this.endedAt ? this.dateStr(this.endedAt, kind) : EMPTY_STRING;
  }

  createdAtStr(kind?: DateKind) {
    return this.dateStr(this.createdAt, kind);
  }

  /**
   * For amounts of the base currency. The precision is the one for money, not the decimals of the
   * market's prices.
   */
  protected baseStr(amount: Amount) {
    return addComma(amount, {
      precision: FundFunctions.moneyPrecision(this.pair.baseCurrency),
    });
  }

  protected quoteStr(amount: Amount) {
    return addComma(amount, {
      precision: FundFunctions.moneyPrecision(this.pair.quoteCurrency),
    });
  }

  /**
   * For prices, which follow the quote currency's precision as given in the pair. With 1 there and
   * 2 for the currency itself, a price reads 20.0 while a profit reads 1,234.56.
   */
  protected priceStr(price: Amount) {
    return addComma(price, { precision: this.pair.quoteCurrency.precision });
  }

  /**
   * Without a kind, or with one that has no pattern, the text has both date and time.
   */
  private dateStr(date: Date, kind = '') {
    return formatDate(date, DATE_PATTERNS[kind] ?? 'YYYY/MM/DD HH:mm:ss');
  }
}
