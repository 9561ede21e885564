/*
 * Building blocks that the active and history cards share, so both show labels, amounts and profit
 * in the same way. `BotRow` is the base: it turns a row name into a translated label, and the
 * profit row is built from it and `BotAmount`.
 */
import type { ComponentProps } from 'react';
import { CoinAvatar } from '#/components/CoinAvatar/CoinAvatar';
import { KeyValue } from '#/components/KeyValue/KeyValue';
import { TrendingChanges } from '#/components/TrendingChanges/TrendingChanges';
import { ValueSymbolText } from '#/components/ValueSymbolText/ValueSymbolText';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import type { SpotGridBot } from '#/models/bots/spotGridBot';
import type { Pair } from '#/models/pair';
import { GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { nanToUndefined } from '#/utils/numberUtils';

/**
 * Each name is also the end of a translation key, so a new row needs a text under `history.table`.
 */
export type Row =
  | 'createdAt'
  | 'market'
  | 'profit'
  | 'investment'
  | 'currentAssetValue'
  | 'executedOrdersCount'
  | 'stoppedTime'
  | 'status';

type BotRowProps = Omit<ComponentProps<typeof KeyValue>, 'label'> & { name: Row };

/**
 * `profit` gets the text of `history.table.profit` plus a colon. The label comes after the spread
 * props, so they can't replace it.
 */
export const BotRow = ({ name, ...row }: BotRowProps) => {
  const text = useText({ namespace: 'bot' });
  return <KeyValue {...row} label={`${text(`history.table.${name}`)}:`} />;
};

export const BotAmount = ({
  value,
  pair,
  color = 'textPrimary',
}: {
  /**
   * Already formatted; the quote symbol of the pair is added beside it in the same colour.
   */
  value: string;
  pair: Pair;
  color?: ColorToken;
}) => (
  <ValueSymbolText
    value={value}
    symbol={pair.quoteSymbol()}
    valueProps={{ color }}
    symbolProps={{ color }}
  />
);

/**
 * 12.5 gives `textSuccess` and -3 gives `textError`. Zero and NaN fail both comparisons and stay
 * `textPrimary`.
 */
const profitColor = (profit: number): ColorToken => {
  if (profit > 0) return 'textSuccess';
  return profit < 0 ? 'textError' : 'textPrimary';
};

type BotProfitRowProps = {
  bot: SpotGridBot;
  pillProps?: Partial<ComponentProps<typeof TrendingChanges>>;
};

/**
 * The amount is coloured by the sign of `profit`, not by the percentage. `pillProps` is spread
 * last and can override the pill's defaults.
 */
export const BotProfitRow = ({ bot, pillProps }: BotProfitRowProps) => (
  <BotRow
    name="profit"
    valueComponent={
      <SvView style={[GlobalStyles.flexRowEnd, GlobalStyles.gp2]}>
        <TrendingChanges highlight changes={nanToUndefined(bot.profitPercent)} {...pillProps} />
        <BotAmount
          value={bot.profitStr()}
          pair={bot.pair}
          color={profitColor(Number(bot.profit))}
        />
      </SvView>
    }
  />
);

export const BotMarket = ({ pair }: { pair: Pair }) => (
  <CoinAvatar pair={pair} variant="secondary" disableLeverage disableSymbol />
);

export const SpotGridTitle = ({ color }: { color: ColorToken }) => {
  const text = useText({ namespace: 'bot' });
  return (
    <SvText variant="body1-medium" color={color}>
      {`${text('title')} ${text('types.spot-grid.title')}`}
    </SvText>
  );
};
