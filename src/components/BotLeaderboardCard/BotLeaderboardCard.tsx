import type { BotType } from '#/constants/sharedSettings';
import {
  type BotLeaderboard,
  MartingaleBotLeaderboard,
  RebalanceBotLeaderboard,
  SpotGridBotLeaderboard,
} from '#/models/bots/leaderboards';
import { OtherBotsLeaderboardCard } from './OtherBotsLeaderboardCard';
import { RebalanceLeaderboardCard } from './RebalanceLeaderboardCard';

type BotLeaderboardCardProps = {
  /** Absent in the placeholders that are shown while the bots load. */
  bot?: BotLeaderboard;
  type: BotType;
  loading?: boolean;
  /** Set if the card is rendered outside the bot stack. */
  external?: boolean;
};

/** A top bot of the leaderboard, with a button to copy its settings. */
export const BotLeaderboardCard = ({ bot, type, loading, external }: BotLeaderboardCardProps) => {
  if (type === 'ai') return null;
  const frame = { external, isLoading: loading || !bot };
  if (type === 'rebalance') {
    return (
      <RebalanceLeaderboardCard
        {...frame}
        bot={bot instanceof RebalanceBotLeaderboard ? bot : undefined}
      />
    );
  }
  const isOfMarket =
    bot instanceof SpotGridBotLeaderboard || bot instanceof MartingaleBotLeaderboard;
  return <OtherBotsLeaderboardCard {...frame} type={type} bot={isOfMarket ? bot : undefined} />;
};
