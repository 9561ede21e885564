/*
 * Lists the active bots of the type given in the route, with spot-grid as the default. A bot that
 * is stopping stays in this list but gets the history card, which is passed no `onStop`. For
 * another bot type, the layout stays empty.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { BotActiveCard, BotHistoryCard } from '#/components';
import { BOT_CHANGING_STATUS_INTERVAL, BOT_OPEN_ORDERS } from '#/constants/env';
import type { BotTabParamList } from '#/constants/routes';
import { refetchMoney } from '#/data/requests/invalidate';
import { useUserBotsFocusJob } from '#/jobs';
import { TabScreenLayout } from '#/layouts';
import { BotsListView } from './BotsListView';

const BotActiveSpotGridView = () => {
  const list = useUserBotsFocusJob({
    bot: 'spot-grid',
    cacheInterval: { interval: BOT_OPEN_ORDERS },
  });
  /** Refetches twice, because the server needs some seconds to stop a bot. */
  const onStop = () => {
    void refetchMoney();
    // The constant is in seconds and `setTimeout` takes milliseconds: a value of 5 would give
    // 5000.
    setTimeout(() => void refetchMoney(), BOT_CHANGING_STATUS_INTERVAL * 1000);
  };
  return (
    <BotsListView
      {...list}
      renderBot={(bot) =>
        bot.isStopping ? (
          <BotHistoryCard type="spot-grid" bot={bot} />
        ) : (
          <BotActiveCard type="spot-grid" bot={bot} onStop={onStop} />
        )
      }
    />
  );
};

export const BotActiveScreen = () => {
  const { params } = useRoute<RouteProp<BotTabParamList, 'ACTIVE'>>();
  // The tab can be opened without params, so both the object and its `botType` need a fallback.
  const { botType = 'spot-grid' } = params ?? {};
  return (
    <TabScreenLayout withBorder withStatusBar>
      {botType === 'spot-grid' ? <BotActiveSpotGridView /> : null}
    </TabScreenLayout>
  );
};
