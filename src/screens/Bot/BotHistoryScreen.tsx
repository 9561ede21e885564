/*
 * Lists the bots of the "history" query and refetches them through the screen's focus hook.
 */
import { BotHistoryCard } from '#/components';
import { useSpotGridBots } from '#/data/money/bots';
import { useFocusBlurEffect } from '#/data/ui/screenEvents';
import { TabScreenLayout } from '#/layouts';
import { BotsListView } from './BotsListView';

const BotHistorySpotGridView = () => {
  // `bots` is renamed to `data` for the list and `refetch` is held back; the rest is passed on
  // unchanged.
  const { bots, refetch, ...list } = useSpotGridBots({ type: 'history' });
  useFocusBlurEffect(() => void refetch());
  return (
    <BotsListView
      {...list}
      data={bots}
      renderBot={(bot) => <BotHistoryCard type="spot-grid" bot={bot} />}
    />
  );
};

export const BotHistoryScreen = () => (
  <TabScreenLayout withBorder withStatusBar>
    <BotHistorySpotGridView />
  </TabScreenLayout>
);
