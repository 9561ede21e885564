/*
 * Turns leaderboard records into rows with ready-made texts and profit colours. Grid and
 * martingale rows share a base class that finds their market through the pair id, while rebalance
 * rows hold several currencies and stand alone. Percentages stay as they came and are rounded when
 * a text is asked for, unlike those of the user's own bots. LEADERBOARD_MODELS_MAP leads from the
 * kind of bot to the class to construct.
 */
import { EMPTY_STRING } from '#/constants/identifiers';
import type {
  MartingaleLeaderboardRecord,
  Numeric,
  RebalanceLeaderboardRecord,
  SpotGridLeaderboardRecord,
} from '#/services/bot/types';
import type { ColorToken } from '#/theme/tokens';
import { addComma } from '#/utils/numberUtils';
import { SearchingFunctions } from '../currencyLookup';
import { DEFAULT_PAIR } from '../pair';
import { roundedPercentStr } from './tradingBot';

/**
 * Returns undefined for 0 and also for NaN, since both comparisons fail; the caller then has no
 * profit colour to apply.
 */
const colorOf = (profit: number): ColorToken | undefined => {
  if (profit > 0) return 'textSuccess';
  return profit < 0 ? 'textError' : undefined;
};

/**
 * The part of a record that the base constructor reads. Grid and martingale records are passed to
 * it whole, so both must keep these fields with compatible types.
 */
interface MarketBotRow {
  pairId: number;
  entryPrice: Numeric;
  executedOrdersCount: number;
  profitPercent: number;
  apr: number;
  startedAt: Date;
  endedAt?: Date;
}

/** Fields and texts shared by the rows of bots that trade in a single market. */
abstract class MarketBotLeaderboard {
  readonly pairId: number;
  readonly entryPrice: Numeric;
  readonly executedOrdersCount: number;
  /**
   * Kept with all its decimals, so the colour follows the exact value: -0.001 is still a loss,
   * although its text is rounded to two decimals.
   */
  readonly profitPercent: number;
  readonly apr: number;
  readonly startedAt: Date;
  readonly endedAt?: Date;

  constructor(record: MarketBotRow) {
    this.pairId = record.pairId;
    this.entryPrice = record.entryPrice;
    this.executedOrdersCount = record.executedOrdersCount;
    this.profitPercent = record.profitPercent;
    this.apr = record.apr;
    this.startedAt = record.startedAt;
    this.endedAt = record.endedAt;
  }

  /**
   * Looked up on each access and not kept in the row. A pair that isn't found gives DEFAULT_PAIR,
   * so the texts can be built without a null check.
   */
  get pair() {
    return SearchingFunctions.findPairById(this.pairId) ?? DEFAULT_PAIR;
  }

  get profitColor() {
    return colorOf(this.profitPercent);
  }

  aprStr() {
    return roundedPercentStr(this.apr);
  }

  profitPercentStr() {
    return roundedPercentStr(this.profitPercent);
  }

  /**
   * Uses the price precision of the market's quote currency, not the precision for amounts of
   * money.
   */
  entryPriceStr() {
    return addComma(this.entryPrice, { precision: this.pair.quoteCurrency.precision });
  }
}

export class SpotGridBotLeaderboard extends MarketBotLeaderboard {
  /** Position in the list, from 0; not the id of a bot. */
  readonly id: SpotGridLeaderboardRecord['id'];
  readonly upperPrice: SpotGridLeaderboardRecord['upperPrice'];
  readonly lowerPrice: SpotGridLeaderboardRecord['lowerPrice'];
  readonly gridNumber: SpotGridLeaderboardRecord['gridNumber'];
  readonly copyAttributes: SpotGridLeaderboardRecord['copyAttributes'];

  constructor(record: SpotGridLeaderboardRecord) {
    super(record);
    this.id = record.id;
    this.upperPrice = record.upperPrice;
    this.lowerPrice = record.lowerPrice;
    this.gridNumber = record.gridNumber;
    this.copyAttributes = record.copyAttributes;
  }
}

export class MartingaleBotLeaderboard extends MarketBotLeaderboard {
  readonly id: MartingaleLeaderboardRecord['id'];
  readonly targetProfit: MartingaleLeaderboardRecord['targetProfit'];
  readonly maxLosses: MartingaleLeaderboardRecord['maxLosses'];
  readonly decreasePriceStep: MartingaleLeaderboardRecord['decreasePriceStep'];
  readonly investMultiplier: MartingaleLeaderboardRecord['investMultiplier'];
  readonly maxRound: MartingaleLeaderboardRecord['maxRound'];
  readonly coolDownSeconds: MartingaleLeaderboardRecord['coolDownSeconds'];

  constructor(record: MartingaleLeaderboardRecord) {
    super(record);
    this.id = record.id;
    this.targetProfit = record.targetProfit;
    this.maxLosses = record.maxLosses;
    this.decreasePriceStep = record.decreasePriceStep;
    this.investMultiplier = record.investMultiplier;
    this.maxRound = record.maxRound;
    this.coolDownSeconds = record.coolDownSeconds;
  }
}

export class RebalanceBotLeaderboard {
  readonly id: RebalanceLeaderboardRecord['id'];
  readonly apr: RebalanceLeaderboardRecord['apr'];
  /**
   * Named differently from the profitPercent of the other rows. Code that handles all rows should
   * use profitPercentStr and profitColor, which all three classes have.
   */
  readonly profitPercentage: RebalanceLeaderboardRecord['profitPercentage'];
  readonly orderCount: RebalanceLeaderboardRecord['orderCount'];
  readonly createdAt: RebalanceLeaderboardRecord['createdAt'];
  readonly deletedAt: RebalanceLeaderboardRecord['deletedAt'];
  readonly rebalanceThreshold: RebalanceLeaderboardRecord['rebalanceThreshold'];
  readonly rebalancePeriod: RebalanceLeaderboardRecord['rebalancePeriod'];
  /**
   * Its keys are currency ids; the currencies getter depends on that.
   */
  readonly targetRatios: RebalanceLeaderboardRecord['targetRatios'];

  constructor(record: RebalanceLeaderboardRecord) {
    this.id = record.id;
    this.apr = record.apr;
    this.profitPercentage = record.profitPercentage;
    this.orderCount = record.orderCount;
    this.createdAt = record.createdAt;
    this.deletedAt = record.deletedAt;
    this.rebalanceThreshold = record.rebalanceThreshold;
    this.rebalancePeriod = record.rebalancePeriod;
    this.targetRatios = record.targetRatios;
  }

  /** Sorted by currency id. */
  get currencies() {
    // Object keys are texts, so they become numbers before sorting; compared as texts, 10 would
    // come before 9.
    return Object.keys(this.targetRatios)
      .map(Number)
      .sort((a, b) => a - b)
      .map((currencyId) => SearchingFunctions.findCurrencyById(currencyId));
  }

  /** What triggers a rebalance: a fixed period ("time") or a deviation from the target shares. */
  get alignment(): 'time' | 'crypto' {
    // A period wins when both a period and a threshold are set. With 0 or null as the period the
    // answer is "crypto", even if there is no threshold either.
    return this.rebalancePeriod ? 'time' : 'crypto';
  }

  /**
   * The percent sign comes first, so 5 gives %5. Null, 0 and texts that aren't numbers give the
   * placeholder.
   */
  get thresholdStr() {
    return Number(this.rebalanceThreshold) ? `%${this.rebalanceThreshold}` : EMPTY_STRING;
  }

  get profitColor() {
    // The percentage can come as a text, so it is converted before it is compared: "-0.25" gives
    // the colour of a loss.
    return colorOf(Number(this.profitPercentage));
  }

  aprStr() {
    return roundedPercentStr(this.apr);
  }

  profitPercentStr() {
    return roundedPercentStr(this.profitPercentage);
  }
}

/**
 * The keys are the kinds of bots. A kind with null has no row class, so code that looks up a class
 * here must handle null before it calls new.
 */
export const LEADERBOARD_MODELS_MAP = {
  'spot-grid': SpotGridBotLeaderboard,
  martingale: MartingaleBotLeaderboard,
  rebalance: RebalanceBotLeaderboard,
  ai: null,
} as const;

/**
 * Rebalance rows have no pair or entry price, so narrow the type before reading those.
 */
export type BotLeaderboard =
  SpotGridBotLeaderboard | MartingaleBotLeaderboard | RebalanceBotLeaderboard;
