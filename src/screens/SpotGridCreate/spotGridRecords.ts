/*
 * Wraps the server's grid figures in classes that keep the raw values and format them for display.
 * The base class holds the profit and investment figures that both kinds of record share. One
 * subclass adds the grid interval, the other the complete proposal for a market. The fields are
 * readonly, so a new answer needs a new instance.
 */
import { DEFAULT_BOT_MAX_PERCENT } from '#/constants/identifiers';
import { roundedPercentStr } from '#/models/bots/tradingBot';
import type { Numeric, SpotGridAutoParameters, SpotGridInfo } from '#/services/bot/types';
import { MathLib } from '#/utils/mathLib';
import { addComma } from '#/utils/numberUtils';

/** The server's figures for a price range and a number of orders. */
abstract class GridFigures {
  /** The lowest profit of an order, in percent. */
  readonly minOrderProfit: number;
  readonly maxOrderProfit: number;
  /** In the quote currency. */
  readonly minInvestment: Numeric;

  /**
   * Asks only for the three shared fields, which lets both record types be passed to `super`.
   */
  constructor(record: Pick<SpotGridInfo, 'minOrderProfit' | 'maxOrderProfit' | 'minInvestment'>) {
    this.minOrderProfit = record.minOrderProfit;
    this.maxOrderProfit = record.maxOrderProfit;
    this.minInvestment = record.minInvestment;
  }

  /**
   * The precision is a parameter because the record doesn't contain its currency.
   */
  minInvestmentStr(precision: number) {
    return addComma(this.minInvestment, { precision });
  }

  minOrderProfitStr() {
    // Rounds for display only; calculations should use the field itself.
    return roundedPercentStr(this.minOrderProfit);
  }

  maxOrderProfitStr() {
    return roundedPercentStr(this.maxOrderProfit);
  }
}

export class SpotGridBotGridInfo extends GridFigures {
  readonly gridInterval: SpotGridInfo['gridInterval'];

  constructor(record: SpotGridInfo) {
    super(record);
    this.gridInterval = record.gridInterval;
  }
}

/** The parameters that the server proposes for a market. */
export class SpotGridBotParameters extends GridFigures {
  /**
   * The types are taken from the service's record, so a change there shows up here as a type error
   * instead of a silent mismatch.
   */
  readonly gridNumber: SpotGridAutoParameters['gridNumber'];
  readonly lowerPrice: SpotGridAutoParameters['lowerPrice'];
  readonly upperPrice: SpotGridAutoParameters['upperPrice'];
  readonly orderPriceDiff: SpotGridAutoParameters['orderPriceDiff'];
  readonly lowerHuntingPrice: SpotGridAutoParameters['lowerHuntingPrice'];
  readonly upperHuntingPrice: SpotGridAutoParameters['upperHuntingPrice'];

  constructor(record: SpotGridAutoParameters) {
    super(record);
    this.gridNumber = record.gridNumber;
    this.lowerPrice = record.lowerPrice;
    this.upperPrice = record.upperPrice;
    this.orderPriceDiff = record.orderPriceDiff;
    this.lowerHuntingPrice = record.lowerHuntingPrice;
    this.upperHuntingPrice = record.upperHuntingPrice;
  }

  /**
   * Brings the limit to the precision used for a bot's percentages. The field keeps the server's
   * value.
   */
  lowerHuntingPriceStr() {
    return MathLib.applyPrecision(this.lowerHuntingPrice, DEFAULT_BOT_MAX_PERCENT);
  }

  upperHuntingPriceStr() {
    return MathLib.applyPrecision(this.upperHuntingPrice, DEFAULT_BOT_MAX_PERCENT);
  }
}

/**
 * Both ends are included, as the check in `useGridInfo` shows.
 */
export interface SpotGridBotGridNumberRange {
  min: number;
  max: number;
}
