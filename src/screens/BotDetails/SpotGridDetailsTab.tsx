/*
 * Divides the details of a spot-grid bot into tabs and renders the scene for the selected key. The
 * profit and details tabs work on the bot that is passed in and get the loading flag. The two
 * order tabs load their own data by the bot's id.
 */
import { useMemo } from 'react';
import { useText } from '#/data/ui/useText';
import { SvTabNavigator } from '#/kit';
import type { SpotGridBot } from '#/models/bots/spotGridBot';
import { GlobalStyles } from '#/theme/globalStyles';
import { BotDetails } from './BotDetails';
import { BotHistoryOrders } from './BotHistoryOrders';
import { BotOpenOrders } from './BotOpenOrders';
import { BotProfit } from './BotProfit';

const TABS = [
  { key: 'profit', title: 'tabs.profit' },
  { key: 'open-orders', title: 'tabs.openOrders' },
  { key: 'history-orders', title: 'tabs.history' },
  { key: 'details', title: 'tabs.details' },
] as const;

const BAR = { equalWidth: true, indicatorColor: 'textTitle', variant: 'body1-regular' } as const;

type SpotGridDetailsTabProps = { bot?: SpotGridBot; loading: boolean };

export const SpotGridDetailsTab = ({ bot, loading }: SpotGridDetailsTabProps) => {
  const text = useText({ namespace: 'bot' });
  const isActive = Boolean(bot?.isActive);
  // Open orders are offered only for an active bot, so there are four tabs for an active bot and
  // three otherwise, also before the bot is loaded.
  const routes = useMemo(
    () =>
      TABS.filter(({ key }) => isActive || key !== 'open-orders').map(({ key, title }) => ({
        key,
        title: text(title),
      })),
    [isActive, text],
  );
  // The cases must match the keys in `TABS`. The details tab has no case of its own and is handled
  // by the default, where a misspelt key would end up too.
  const renderScene = (key: string) => {
    switch (key) {
      case 'profit':
        return <BotProfit bot={bot} loading={loading} />;
      case 'open-orders':
        return bot && <BotOpenOrders bot={bot} />;
      case 'history-orders':
        return <BotHistoryOrders botId={bot?.id ?? ''} market={bot?.pair} />;
      default:
        return <BotDetails bot={bot} loading={loading} />;
    }
  };
  return (
    <SvTabNavigator
      routes={routes}
      renderScene={renderScene}
      tabBarProps={BAR}
      wrapperStyle={GlobalStyles.flex1}
      sceneContainerStyle={[GlobalStyles.flex1, GlobalStyles.px4, GlobalStyles.pt4]}
    />
  );
};
