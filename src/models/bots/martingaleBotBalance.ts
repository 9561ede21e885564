/*
 * Holds one balance of a martingale bot and formats its total. The type tells the bot which
 * balance is its entry, live or exit amount.
 */
import type { MartingaleBotBalanceRecord } from '#/services/bot/types';
import { addComma } from '#/utils/numberUtils';
import { SearchingFunctions } from '../currencyLookup';

export class MartingaleBotBalance {
  readonly id: MartingaleBotBalanceRecord['id'];
  readonly bot: MartingaleBotBalanceRecord['bot'];
  readonly type: MartingaleBotBalanceRecord['type'];
  readonly currencyId: MartingaleBotBalanceRecord['currencyId'];
  readonly total: MartingaleBotBalanceRecord['total'];
  readonly available: MartingaleBotBalanceRecord['available'];

  constructor(record: MartingaleBotBalanceRecord) {
    this.id = record.id;
    this.bot = record.bot;
    this.type = record.type;
    this.currencyId = record.currencyId;
    this.total = record.total;
    this.available = record.available;
  }

  get currency() {
    return SearchingFunctions.findCurrencyById(this.currencyId);
  }

  /**
   * Uses the precision of the balance's own currency, which need not be the quote currency of the
   * bot's market.
   */
  totalStr() {
    return addComma(this.total, { precision: this.currency.precision });
  }
}
