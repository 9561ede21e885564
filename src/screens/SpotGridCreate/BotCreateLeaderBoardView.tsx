/*
 * Shows the leading spot-grid bots as a column of cards, with separate displays for a failed, an
 * empty and a loading request.
 */
import { BotLeaderboardCard, PaginatedListFailed } from '#/components';
import { useBotsLeaderboard } from '#/data/money/botLeaderboards';
import { useSafeArea } from '#/data/ui/window';
import { SvView } from '#/kit';
import { EmptyList } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Three cards without a bot, drawn in their loading state until the list arrives.
 */
const PLACEHOLDERS = [undefined, undefined, undefined];

/** The best spot-grid bots. Not a list component, because the page around it scrolls. */
export const BotCreateLeaderBoardView = () => {
  const { bottom } = useSafeArea();
  const { leaderBoardBots, isLoading, isUnknown, refreshLeaderBoard } = useBotsLeaderboard({
    type: 'spot-grid',
    enabled: true,
  });
  // Has to come before the check for an empty list, which would otherwise hide the retry button
  // when there is no data.
  if (isUnknown) return <PaginatedListFailed onRetry={refreshLeaderBoard} />;
  if (!isLoading && !leaderBoardBots?.length) return <EmptyList />;
  return (
    <SvView style={[GlobalStyles.gp4, { paddingBottom: bottom }]}>
      {(isLoading ? PLACEHOLDERS : (leaderBoardBots ?? [])).map((bot, place) => (
        <BotLeaderboardCard key={place} type="spot-grid" bot={bot} loading={isLoading} />
      ))}
    </SvView>
  );
};
