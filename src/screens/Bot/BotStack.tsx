/*
 * Puts the three bot screens into top tabs and keeps them from users who are not logged in. The
 * params of the `BOT` route are handed to each tab as initial params, which is how the active tab
 * learns its bot type. If a bot type is given, its disclaimer is rendered next to the tabs.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { Disclaimer } from '#/components';
import type { BotTabParamList, RootStackParamList } from '#/constants/routes';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { CLIPPED } from '#/kit/clipped';
import { drawTopBar } from '#/layouts/topBars';
import { BotCreateScreen } from '#/screens/SpotGridCreate/BotCreateScreen';
import { BotActiveScreen } from './BotActiveScreen';
import { BotHistoryScreen } from './BotHistoryScreen';
import { useGenerateBotTopBarScreenOptions } from './useGenerateBotTopBarScreenOptions';

const Tab = createMaterialTopTabNavigator<BotTabParamList>();

/**
 * The order here is the order of the tabs. `as const` keeps the titles literal, so that
 * `tabs.create` and the others can be checked as translation keys. The top bar options are built
 * for three tabs, so their count must change together with this list.
 */
const TABS = [
  { name: 'CREATE', title: 'create', component: BotCreateScreen },
  { name: 'ACTIVE', title: 'active', component: BotActiveScreen },
  { name: 'HISTORY', title: 'history', component: BotHistoryScreen },
] as const;

/** The tabs for spot-grid bots: a form for a new bot, the active bots and the stopped ones. */
export const BotStack = () => {
  const text = useText({ namespace: 'bot' });
  const { params } = useRoute<RouteProp<RootStackParamList, 'BOT'>>();
  const isLoggedIn = useIsLoggedIn();
  const { replace } = useAppNavigation();
  const screenOptions = useGenerateBotTopBarScreenOptions();

  // Navigation is a side effect and cannot run during rendering. The effect also covers a logout
  // while the screen is open.
  useEffect(() => {
    if (!isLoggedIn) replace('LOGIN_SIGNUP');
  }, [isLoggedIn, replace]);

  // Renders nothing until the replacement takes place, so the tabs do not mount without a login.
  // It has to stay below the hooks, whose order must not change between renders.
  if (!isLoggedIn) return null;
  return (
    <>
      <Tab.Navigator
        style={CLIPPED}
        initialRouteName="CREATE"
        keyboardDismissMode="none"
        tabBar={drawTopBar}
        screenOptions={screenOptions}
      >
        {TABS.map(({ name, title, component }) => (
          <Tab.Screen
            key={name}
            name={name}
            component={component}
            initialParams={params}
            options={{ title: text(`tabs.${title}`) }}
          />
        ))}
      </Tab.Navigator>
      {params?.botType ? <Disclaimer product={params.botType} /> : null}
    </>
  );
};
