import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import { amountText } from '#/kit/money';
import type { Numeric, SpotGridStartRequest } from '#/services/bot/types';
import { amountDTO } from '#/services/chapar/mappings';
import { MathLib } from '#/utils/mathLib';

/** Numbers are kept as the texts of their fields. */
export interface BotCreateForm {
  pairId: number;
  /** The number of orders in the price range. */
  gridNumber: string;
  price: { low: string; up: string };
  /** Price tracking: the bot restarts when the price leaves the range by this percentage. */
  huntingPrice: { active: boolean; low: string; up: string };
  invest: { base: string; quote: string; useBase: boolean };
}

export const DEFAULT_BOT_CREATE_FORM_FIELD: BotCreateForm = {
  pairId: TETHER_RIAL_PAIR_ID,
  gridNumber: '',
  price: { low: '', up: '' },
  huntingPrice: { active: false, low: '', up: '' },
  invest: { base: '', quote: '', useBase: false },
};

/** The total investment in the quote currency. */
export const totalInvestmentOf = (
  { base, quote, useBase }: BotCreateForm['invest'],
  lastPrice: number,
): number => (useBase ? MathLib.add(MathLib.mul(lastPrice, base || 0), quote || 0) : Number(quote));

/** A bot from the leaderboard, or one of the user's own. */
export interface CopiedBot {
  pairId: number;
  gridNumber: Numeric;
  lowerPrice: Numeric;
  upperPrice: Numeric;
  copyAttributes?: { gridNumber: Numeric; lowerPrice: Numeric; upperPrice: Numeric };
  enableHuntPrice?: boolean;
  huntPriceLower?: Numeric | null;
  huntPriceUpper?: Numeric | null;
}

/** Plain digits without trailing zeros, also for "1035000.0000000000"; empty for an unknown value. */
export const toFieldText = (value: Numeric | null | undefined): string =>
  amountText(amountDTO(value));

/** The form values of a copied bot. Without price tracking, `huntingPrice` is omitted. */
export const copiedFields = (bot: CopiedBot): Partial<BotCreateForm> => {
  const { gridNumber, lowerPrice, upperPrice } = bot.copyAttributes ?? bot;
  return {
    pairId: bot.pairId,
    gridNumber: toFieldText(gridNumber),
    price: { low: toFieldText(lowerPrice), up: toFieldText(upperPrice) },
    ...(bot.enableHuntPrice && {
      huntingPrice: {
        active: true,
        low: toFieldText(bot.huntPriceLower),
        up: toFieldText(bot.huntPriceUpper),
      },
    }),
  };
};

const given = (text: string) => (text === '' ? undefined : Number(text));

/** The request for a new bot. The confirmation displays the same object that is sent. */
export const startRequestOf = ({
  pairId,
  gridNumber,
  price,
  huntingPrice,
  invest,
}: BotCreateForm): SpotGridStartRequest => ({
  pairId,
  gridNumber: Number(gridNumber),
  lowerPrice: Number(price.low),
  upperPrice: Number(price.up),
  baseInvestment: invest.useBase ? Number(invest.base) : 0,
  quoteInvestment: Number(invest.quote),
  ...(huntingPrice.active && {
    lowerHuntingPrice: given(huntingPrice.low),
    upperHuntingPrice: given(huntingPrice.up),
  }),
});
