/*
 * Fills the shared card frame for spot-grid and martingale bots. The running time goes from
 * `startedAt` to `endedAt`, the avatar shows the coins of the pair, and two rows add the entry
 * price and the number of executed orders. The props are passed on whole, so the type, the bot,
 * the loading flag and `external` reach the frame without being named.
 */
import { CoinAvatar } from '#/components/CoinAvatar/CoinAvatar';
import { ValueSymbolText } from '#/components/ValueSymbolText/ValueSymbolText';
import { useText } from '#/data/ui/useText';
import { SvShimmer } from '#/kit';
import type { MartingaleBotLeaderboard, SpotGridBotLeaderboard } from '#/models/bots/leaderboards';
import { LeaderboardCardFrame, type LeaderboardKind, LeaderboardRow } from './LeaderboardCardFrame';

type OtherBotsLeaderboardCardProps = {
  /**
   * Rebalance bots are excluded because they hold a list of currencies instead of one `pair`.
   */
  type: Exclude<LeaderboardKind, 'rebalance'>;
  bot?: SpotGridBotLeaderboard | MartingaleBotLeaderboard;
  isLoading: boolean;
  external?: boolean;
};

/** The leaderboard card of a bot that trades in a single market. */
export const OtherBotsLeaderboardCard = (props: OtherBotsLeaderboardCardProps) => {
  // The avatar needs both values: without a bot there is no pair to draw, and a bot that is still
  // marked as loading keeps the shimmer.
  const { bot, isLoading } = props;
  const text = useText({ namespace: 'bot' });
  return (
    <LeaderboardCardFrame
      {...props}
      start={bot?.startedAt}
      end={bot?.endedAt}
      timeHeight={28}
      avatar={
        bot && !isLoading ? (
          <CoinAvatar pair={bot.pair} variant="quaternary" size="md" disableLeverage />
        ) : (
          <SvShimmer width={100} height={40} />
        )
      }
    >
      <LeaderboardRow
        label={text('leaderboard.entryInvestment')}
        info={text('leaderboard.info.entryInvestment')}
        infoType="modal"
        valueComponent={
          <ValueSymbolText
            value={bot?.entryPriceStr()}
            symbol={bot?.pair.quoteSymbol()}
            valueProps={{ variant: 'body1-semiBold' }}
            symbolProps={{ variant: 'body1-medium' }}
          />
        }
        loading={isLoading}
      />
      <LeaderboardRow
        label={text('leaderboard.executedOrdersCount')}
        value={bot?.executedOrdersCount}
        loading={isLoading}
      />
    </LeaderboardCardFrame>
  );
};
