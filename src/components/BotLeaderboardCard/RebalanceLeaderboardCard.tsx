/*
 * Fills the shared card frame for rebalance bots. The running time goes from the creation date to
 * the deletion date, the avatar lists the currencies, and two rows add the order count and the
 * rule by which the bot rebalances. The frame's `type` is fixed here, so callers do not pass one.
 */
import { BotHourText } from '#/components/BotExecTime/BotHourText';
import { CoinAvatar } from '#/components/CoinAvatar/CoinAvatar';
import { useText } from '#/data/ui/useText';
import { SvShimmer, SvText } from '#/kit';
import type { RebalanceBotLeaderboard } from '#/models/bots/leaderboards';
import { LeaderboardCardFrame, LeaderboardRow } from './LeaderboardCardFrame';

const VALUE_PROPS = { variant: 'body1-semiBold' } as const;

/** When the bot rebalances its currencies: after a fixed period or at a threshold. */
const Alignment = ({ bot }: { bot: RebalanceBotLeaderboard }) => {
  const text = useText({ namespace: 'bot' });
  const reason = `${text(`alignment.${bot.alignment}`)} - `;
  // The period wins over the threshold if both are set. A period of 0 counts as none, like a
  // missing one, and shows the threshold.
  return bot.rebalancePeriod ? (
    <BotHourText
      hour={bot.rebalancePeriod}
      prefix={reason}
      textProps={VALUE_PROPS}
      valueProps={VALUE_PROPS}
    />
  ) : (
    <SvText {...VALUE_PROPS}>
      {reason}
      <SvText ltr {...VALUE_PROPS}>
        {bot.thresholdStr}
      </SvText>
    </SvText>
  );
};

type RebalanceLeaderboardCardProps = {
  bot?: RebalanceBotLeaderboard;
  isLoading: boolean;
  external?: boolean;
};

export const RebalanceLeaderboardCard = (props: RebalanceLeaderboardCardProps) => {
  const { bot, isLoading } = props;
  const text = useText({ namespace: 'bot' });
  // The currencies are copied first because `reverse()` works in place and would change the array
  // behind `bot.currencies`: [A, B, C] is drawn as [C, B, A], and the bot still holds [A, B, C].
  // `Alignment` reads its bot without checks, hence the `bot &&` in front of it.
  return (
    <LeaderboardCardFrame
      {...props}
      type="rebalance"
      start={bot?.createdAt}
      end={bot?.deletedAt}
      avatar={
        bot && !isLoading ? (
          <CoinAvatar currencyList={[...bot.currencies].reverse()} size="xl" />
        ) : (
          <SvShimmer width={100} height={30} />
        )
      }
    >
      <LeaderboardRow
        label={text('leaderboard.executedOrdersCount')}
        value={bot?.orderCount}
        loading={isLoading}
      />
      <LeaderboardRow
        label={text('leaderboard.autoAlignment')}
        valueComponent={bot && <Alignment bot={bot} />}
        loading={isLoading}
      />
    </LeaderboardCardFrame>
  );
};
