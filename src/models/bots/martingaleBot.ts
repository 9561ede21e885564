/*
 * Wraps a martingale bot's record and derives its display texts from the status code and the list
 * of balances. The base class handles the market, the dates and the status groups; this class adds
 * the stop reason, the stop-loss order and the worth in a second currency. Amounts are found by
 * balance type, and a missing balance ends as the placeholder instead of an error. Nothing changes
 * after construction, so new data needs a new instance.
 */
import { BotBalanceType, BotOrderStatusEnum } from '#/constants/enums';
import { EMPTY_STRING } from '#/constants/identifiers';
import type { MartingaleBotRecord } from '#/services/bot/types';
import { MathLib } from '#/utils/mathLib';
import { addComma } from '#/utils/numberUtils';
import { MartingaleBotBalance } from './martingaleBotBalance';
import {
  MARTINGALE_STATUS_SETS,
  MARTINGALE_STOP_TYPES,
  MartingaleBotStatusEnum,
} from './martingaleStatus';
import { type TextLookup, TradingBot } from './tradingBot';

export class MartingaleBot extends TradingBot {
  readonly id: MartingaleBotRecord['id'];
  readonly slug: MartingaleBotRecord['slug'];
  readonly executedOrdersCount: MartingaleBotRecord['executedOrdersCount'];
  readonly isAlive: MartingaleBotRecord['isAlive'];
  readonly startedAt: MartingaleBotRecord['startedAt'];
  readonly targetProfit: MartingaleBotRecord['targetProfit'];
  readonly maxLosses: MartingaleBotRecord['maxLosses'];
  readonly decreasePriceStep: MartingaleBotRecord['decreasePriceStep'];
  readonly investMultiplier: MartingaleBotRecord['investMultiplier'];
  readonly maxRound: MartingaleBotRecord['maxRound'];
  readonly stopLoss: MartingaleBotRecord['stopLoss'];
  readonly currentRound: MartingaleBotRecord['currentRound'];
  readonly coolDownSeconds: MartingaleBotRecord['coolDownSeconds'];
  readonly balances: MartingaleBotBalance[];
  readonly latestAggregatedBalance: MartingaleBotBalance;

  constructor(record: MartingaleBotRecord) {
    super(record, MARTINGALE_STATUS_SETS);
    this.id = record.id;
    this.slug = record.slug;
    this.executedOrdersCount = record.executedOrdersCount;
    this.isAlive = record.isAlive;
    this.startedAt = record.startedAt;
    this.targetProfit = record.targetProfit;
    this.maxLosses = record.maxLosses;
    this.decreasePriceStep = record.decreasePriceStep;
    this.investMultiplier = record.investMultiplier;
    this.maxRound = record.maxRound;
    this.stopLoss = record.stopLoss;
    this.currentRound = record.currentRound;
    this.coolDownSeconds = record.coolDownSeconds;
    // The list must be present, though it may be empty; the totals then show the placeholder.
    this.balances = record.balances.map((balance) => new MartingaleBotBalance(balance));
    // Must be an object, as the balance's constructor reads its fields without a check.
    this.latestAggregatedBalance = new MartingaleBotBalance(record.latestAggregatedBalance);
  }

  get baseDate() {
    return this.endedAt;
  }

  /** Currency of the converted amounts: rial for tether markets, tether for rial markets. */
  get convertedQuoteSymbol() {
    return this.pair.isDollarMarket() ? 'IRR' : 'USDT';
  }

  /**
   * Derived from the bot's own status, not from an order. A bot with a stop-loss that ended in
   * another way, for example MANUALLY_STOPPED, gives NOT_EXECUTED, and a bot without a stop-loss
   * gives undefined.
   */
  get stopLossOrderStatus() {
    if (!this.hasStopLoss) return undefined;
    if (this.status === MartingaleBotStatusEnum.STOP_LOSS_STOPPING) {
      return BotOrderStatusEnum.PARTIALLY_EXECUTED_OPEN;
    }
    return this.status === MartingaleBotStatusEnum.STOP_LOSS_STOPPED
      ? BotOrderStatusEnum.EXECUTED
      : BotOrderStatusEnum.NOT_EXECUTED;
  }

  /**
   * Undefined while the bot runs or is still stopping, as the table has entries just for ended
   * states.
   */
  get stopType() {
    return MARTINGALE_STOP_TYPES[this.status];
  }

  statusStr(text: TextLookup) {
    // Reads the enum backwards, from code to name: 4 gives RUNNING and the key
    // martingaleBot.status.RUNNING. A code without a name, such as 9, gives the placeholder.
    const name = MartingaleBotStatusEnum[this.status];
    return name ? text(`martingaleBot.status.${name}`) : EMPTY_STRING;
  }

  totalInvestment() {
    return this.balanceOf(BotBalanceType.AGGREGATED_ENTRY);
  }

  assetValue() {
    return this.balanceOf(BotBalanceType.AGGREGATED_LIVE);
  }

  stoppedAssetValue() {
    return this.balanceOf(BotBalanceType.AGGREGATED_EXIT);
  }

  /**
   * Returns a list, unlike the aggregated balances, because a bot can hold several live balances;
   * it is empty if there are none.
   */
  currentAssets() {
    return this.balances.filter(({ type }) => type === BotBalanceType.LIVE);
  }

  totalInvestmentStr() {
    return this.totalInvestment()?.totalStr() ?? EMPTY_STRING;
  }

  assetValueStr() {
    return this.assetValue()?.totalStr() ?? EMPTY_STRING;
  }

  stoppedAssetValueStr() {
    return this.stoppedAssetValue()?.totalStr() ?? EMPTY_STRING;
  }

  /**
   * The rate is the number of rials for one tether, in both kinds of markets.
   */
  convertedAssetStr(rate: number) {
    return this.convertedStr(this.assetValue(), rate);
  }

  convertedStoppedAssetStr(rate: number) {
    return this.convertedStr(this.stoppedAssetValue(), rate);
  }

  stopLossStr() {
    return this.hasStopLoss ? this.priceStr(this.stopLoss) : EMPTY_STRING;
  }

  coolDownSecondsStr() {
    // Tests for null and undefined, not for falsy values, so 0 seconds shows as "0".
    return this.coolDownSeconds?.toString() ?? EMPTY_STRING;
  }

  stopTypeStr(text: TextLookup) {
    return this.stopType ? text(`martingaleBot.history.stopTypes.${this.stopType}`) : EMPTY_STRING;
  }

  stopLossOrderStatusText(text: TextLookup) {
    const status = this.stopLossOrderStatus;
    // Compared with undefined because a status code of 0 would be falsy too.
    return status === undefined
      ? EMPTY_STRING
      : text(`bots.orderStatus.${BotOrderStatusEnum[status]}`);
  }

  /**
   * Null, undefined, 0 and the text "0" all mean that no stop-loss is set. The conversion is
   * needed because a text such as "0" is truthy by itself.
   */
  private get hasStopLoss() {
    return Boolean(Number(this.stopLoss));
  }

  /**
   * Takes the first balance of the type, so the aggregated types are expected once per bot.
   */
  private balanceOf(wanted: BotBalanceType) {
    return this.balances.find(({ type }) => type === wanted);
  }

  private convertedStr(balance: MartingaleBotBalance | undefined, rate: number) {
    if (!balance) return EMPTY_STRING;
    // Tether to rial multiplies and shows no decimals: 10 at a rate of 50 is 500. Rial to tether
    // divides and shows two: 10 at 50 is 0.20. This choice must match convertedQuoteSymbol, or the
    // amount gets the wrong currency.
    return this.pair.isDollarMarket()
      ? addComma(MathLib.mul(balance.total, rate), { precision: 0 })
      : addComma(MathLib.div(balance.total, rate), { precision: 2 });
  }
}
