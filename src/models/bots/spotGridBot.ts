/*
 * Wraps a grid bot's record and formats its amounts, prices and percentages. Amounts come in three
 * stages, entry, current and exit, each with a base, a quote and a total part; base parts use the
 * base currency's precision, quote parts and totals the quote currency's. The compound texts
 * choose between entry and exit by whether the bot is alive. The market lookup, the status groups
 * and the cutting of profit and APR come from the base class.
 */
import { EMPTY_STRING } from '#/constants/identifiers';
import type { SpotGridBotRecord } from '#/services/bot/types';
import { MathLib } from '#/utils/mathLib';
import { toFixed } from '#/utils/numberUtils';
import { SPOT_GRID_STATUS_SETS, SpotGridBotStatusEnum } from './spotGridStatus';
import {
  cutPercent,
  percentStr,
  roundedPercentStr,
  type TextLookup,
  TradingBot,
} from './tradingBot';

/** Percentage points that are added to the mean profit per order for display. */
const ORDER_PROFIT_BONUS = 0.2;

export class SpotGridBot extends TradingBot {
  readonly id: SpotGridBotRecord['id'];
  readonly accountId: SpotGridBotRecord['accountId'];
  readonly slug: SpotGridBotRecord['slug'];
  readonly startDate: SpotGridBotRecord['startDate'];
  readonly isAlive: boolean;
  readonly gridNumber: SpotGridBotRecord['gridNumber'];
  readonly upperPrice: SpotGridBotRecord['upperPrice'];
  readonly lowerPrice: SpotGridBotRecord['lowerPrice'];
  readonly startPrice: SpotGridBotRecord['startPrice'];
  readonly executedOrdersCount: number;
  /**
   * Kept with all its decimals, so that the mean in orderProfitStr is built from exact values and
   * rounded once.
   */
  readonly minOrderProfit: number;
  readonly maxOrderProfit: number;
  readonly perGridVolume: SpotGridBotRecord['perGridVolume'];
  readonly baseInvestment: SpotGridBotRecord['baseInvestment'];
  readonly quoteInvestment: SpotGridBotRecord['quoteInvestment'];
  readonly totalInvestment: SpotGridBotRecord['totalInvestment'];
  readonly entryBaseInvestment: SpotGridBotRecord['entryBaseInvestment'];
  readonly entryQuoteInvestment: SpotGridBotRecord['entryQuoteInvestment'];
  readonly entryTotalInvestment: SpotGridBotRecord['entryTotalInvestment'];
  readonly exitBaseInvestment: SpotGridBotRecord['exitBaseInvestment'];
  readonly exitQuoteInvestment: SpotGridBotRecord['exitQuoteInvestment'];
  readonly exitTotalInvestment: SpotGridBotRecord['exitTotalInvestment'];
  readonly enableHuntPrice: SpotGridBotRecord['enableHuntPrice'];
  /**
   * Price tracking: the bot restarts at the new price once the market has left the bot's price
   * range by this percentage. `null` if not set.
   */
  readonly huntPriceLower: number | null;
  readonly huntPriceUpper: number | null;

  constructor(record: SpotGridBotRecord) {
    super(record, SPOT_GRID_STATUS_SETS);
    this.id = record.id;
    this.accountId = record.accountId;
    this.slug = record.slug;
    this.startDate = record.startDate;
    // A missing value becomes false, and the compound texts then show the exit amounts.
    this.isAlive = Boolean(record.isAlive);
    this.gridNumber = record.gridNumber;
    this.upperPrice = record.upperPrice;
    this.lowerPrice = record.lowerPrice;
    this.startPrice = record.startPrice;
    // A missing count becomes 0, so readers can rely on a number.
    this.executedOrdersCount = record.executedOrdersCount || 0;
    this.minOrderProfit = record.minOrderProfit;
    this.maxOrderProfit = record.maxOrderProfit;
    this.perGridVolume = record.perGridVolume;
    this.baseInvestment = record.baseInvestment;
    this.quoteInvestment = record.quoteInvestment;
    this.totalInvestment = record.totalInvestment;
    this.entryBaseInvestment = record.entryBaseInvestment;
    this.entryQuoteInvestment = record.entryQuoteInvestment;
    this.entryTotalInvestment = record.entryTotalInvestment;
    this.exitBaseInvestment = record.exitBaseInvestment;
    this.exitQuoteInvestment = record.exitQuoteInvestment;
    this.exitTotalInvestment = record.exitTotalInvestment;
    this.enableHuntPrice = record.enableHuntPrice;
    // A percentage of 0 is treated like a missing one and becomes null. Other values are cut, not
    // rounded.
    this.huntPriceLower = record.huntPriceLower ? cutPercent(record.huntPriceLower) : null;
    this.huntPriceUpper = record.huntPriceUpper ? cutPercent(record.huntPriceUpper) : null;
  }

  /**
   * A method here but a getter in MartingaleBot, so code that handles both kinds must tell them
   * apart. Null until the bot has an end date.
   */
  baseDate() {
    return this.endedAt;
  }

  statusStr(text: TextLookup) {
    // Reads the enum backwards, from code to name, and uses the name in the translation key. A
    // code without a name, such as 99, gives the placeholder.
    const name = SpotGridBotStatusEnum[this.status];
    return name ? text(`status.${name}`) : EMPTY_STRING;
  }

  /**
   * Same text as entryTotalInvestingStr; change the formatting there and both follow.
   */
  entryInvestingStr() {
    return this.entryTotalInvestingStr();
  }

  entryTotalInvestingStr() {
    return this.quoteStr(this.entryTotalInvestment);
  }

  entryBaseInvestmentStr() {
    return this.baseStr(this.entryBaseInvestment);
  }

  entryQuoteInvestmentStr() {
    return this.quoteStr(this.entryQuoteInvestment);
  }

  exitTotalInvestingStr() {
    return this.quoteStr(this.exitTotalInvestment);
  }

  exitBaseInvestingStr() {
    return this.baseStr(this.exitBaseInvestment);
  }

  exitQuoteInvestingStr() {
    return this.quoteStr(this.exitQuoteInvestment);
  }

  totalInvestingStr() {
    return this.quoteStr(this.totalInvestment);
  }

  baseInvestmentStr() {
    return this.baseStr(this.baseInvestment);
  }

  quoteInvestmentStr() {
    return this.quoteStr(this.quoteInvestment);
  }

  /**
   * Prices use the market's price precision, which can differ from the precision for money: in one
   * market a price may read 20.0 and a profit 1,234.56.
   */
  upperPriceStr() {
    return this.priceStr(this.upperPrice);
  }

  lowerPriceStr() {
    return this.priceStr(this.lowerPrice);
  }

  startPriceStr() {
    return this.priceStr(this.startPrice);
  }

  /**
   * A volume of 0 counts as unknown and shows the placeholder, unlike the other amounts, where 0
   * is formatted as a number.
   */
  perGridVolumeStr() {
    return Number(this.perGridVolume) ? this.baseStr(this.perGridVolume) : EMPTY_STRING;
  }

  /**
   * The upper price comes first, as in "20.0 - 10.5".
   */
  priceRange() {
    return `${this.upperPriceStr()} - ${this.lowerPriceStr()}`;
  }

  /** The initial amount while the bot runs, the final amount once it has ended. */
  compoundBaseInvestmentStr() {
    return this.isAlive ? this.entryBaseInvestmentStr() : this.exitBaseInvestingStr();
  }

  /**
   * Must depend on the same flag as the base amount, or the two parts would belong to different
   * moments.
   */
  compoundQuoteInvestmentStr() {
    return this.isAlive ? this.entryQuoteInvestmentStr() : this.exitQuoteInvestingStr();
  }

  /**
   * The number without a percent sign. The base class has already cut it, so -1.239 is -1.23 here
   * and can't be rounded to -1.24.
   */
  profitPercentFixed() {
    return toFixed(this.profitPercent, 2);
  }

  profitPercentStr() {
    return percentStr(this.profitPercent);
  }

  /**
   * Shown without ORDER_PROFIT_BONUS, as is the maximum; the bonus goes into the mean alone.
   */
  minOrderProfitStr() {
    return roundedPercentStr(this.minOrderProfit);
  }

  maxOrderProfitStr() {
    return roundedPercentStr(this.maxOrderProfit);
  }

  /**
   * With 0.5 and 1.1 the mean is 0.8, plus 0.2 gives 1.00%. If the two profits are missing, the
   * result shows the placeholder.
   */
  orderProfitStr() {
    const mean = MathLib.div(MathLib.add(this.minOrderProfit, this.maxOrderProfit), 2);
    return roundedPercentStr(MathLib.add(mean, ORDER_PROFIT_BONUS));
  }
}
