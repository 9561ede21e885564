import type { BotType } from '#/constants/sharedSettings';
import { roundedPercentStr } from '#/models/bots/tradingBot';
import type { UserFund } from '#/models/userFund';
import { UserFundDetail } from '#/models/userFundDetail';

export type WalletBotType = Exclude<BotType, 'ai'>;

/** The fields used from the list of running bots. */
type RunningBot = {
  id: number | string;
  profit?: number | string | null;
  profitPercent?: number | string | null;
};

/** The wallet account of a bot, with the bot's profit. */
export class UserFundBot extends UserFundDetail {
  readonly botId: string;
  readonly profit: number;
  readonly profitPercent: number;

  constructor(account: UserFundDetail, bot?: RunningBot) {
    super({ ...account, name: account.metadata?.type ?? '' });
    this.botId = String(account.metadata?.id ?? '');
    this.profit = Number(bot?.profit) || 0;
    this.profitPercent = Number(bot?.profitPercent);
  }

  /** The first part of a long id, which is enough to tell bots apart. */
  shortId() {
    return this.botId.split('-')[0]?.toUpperCase() ?? '';
  }

  profitColor() {
    if (this.profit === 0) return undefined;
    return this.profit > 0 ? 'success' : 'error';
  }

  profitPercentStr() {
    return roundedPercentStr(this.profitPercent);
  }
}

/** The accounts of one bot type, largest first, without those whose total is 0. */
export const botFundsOf = (
  accounts: readonly UserFundDetail[],
  type: WalletBotType,
  bots: readonly RunningBot[],
): UserFundBot[] =>
  accounts
    .filter(({ total, metadata }) => total !== 0 && metadata?.type === type)
    .map((account) => {
      const bot = bots.find(({ id }) => String(id) === String(account.metadata?.id));
      return new UserFundBot(account, bot);
    })
    .sort((a, b) => b.total - a.total);

export const balancesOf = (accounts: readonly UserFundDetail[]): UserFund[] =>
  accounts.flatMap(({ balances }) => balances);
