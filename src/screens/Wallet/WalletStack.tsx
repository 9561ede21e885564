/*
 * Sets up the top tabs of the wallet section. `TABS` fixes the order, titles and screens, and the
 * store decides through `hasWallet` which of them the user gets. The tabs are filtered on each
 * render, so one can appear or vanish while the section is open.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import type { ComponentType } from 'react';
import { HelpModal } from '#/components';
import type { WalletTabParamList } from '#/constants/routes';
import { hasWallet } from '#/data/money/ownWallets';
import { useText } from '#/data/ui/useText';
import { CLIPPED } from '#/kit/clipped';
import { screenWithErrorBoundary } from '#/layouts/ScreenBoundary';
import { TopTabBar } from '#/layouts/TopTabBar';
import { useGenerateTopBarScreenOptions } from '#/layouts/topBars';
import { useAppSelector } from '#/state/hooks';
import { WalletBotScreen } from './Bot/WalletBotScreen';
import { WalletMarginScreen } from './Margin/WalletMarginScreen';
import { WalletScreen } from './Overview/WalletScreen';
import { WalletSpotScreen } from './Spot/WalletSpotScreen';

const Tab = createMaterialTopTabNavigator<WalletTabParamList>();

/**
 * `title` is the last part of the translation key, so `'spot'` is looked up as `walletTypes.spot`.
 */
type WalletTab = {
  name: keyof WalletTabParamList;
  title: 'overview' | 'spot' | 'cross_margin' | 'bot';
  component: ComponentType;
};

/**
 * Defined outside the component to keep each screen's component the same between renders; a new
 * one each time would remount the screen and lose its state.
 */
const TABS: WalletTab[] = [
  {
    name: 'WALLET_OVERVIEW',
    title: 'overview',
    component: WalletScreen,
  },
  { name: 'WALLET_SPOT', title: 'spot', component: WalletSpotScreen },
  {
    name: 'WALLET_MARGIN',
    title: 'cross_margin',
    component: WalletMarginScreen,
  },
  { name: 'WALLET_BOT', title: 'bot', component: WalletBotScreen },
];

export const WalletStack = () => {
  const text = useText();
  // The selector returns text such as `WALLET_OVERVIEW,WALLET_SPOT`, because equal strings compare
  // as equal. A filtered array would be new on each run and cause a render after every store
  // change. Splitting restores the names, so they must not contain a comma.
  const shown = useAppSelector((state) =>
    TABS.filter(({ name }) => hasWallet(state, name))
      .map(({ name }) => name)
      .join(),
  ).split(',');
  const screenOptions = useGenerateTopBarScreenOptions();
  return (
    <Tab.Navigator
      screenLayout={screenWithErrorBoundary}
      style={CLIPPED}
      initialRouteName="WALLET_SPOT"
      screenOptions={screenOptions}
      tabBar={(props) => <TopTabBar {...props} end={<HelpModal />} />}
    >
      {TABS.filter(({ name }) => shown.includes(name)).map(({ name, title, component }) => (
        <Tab.Screen
          key={name}
          name={name}
          component={component}
          options={{ title: text(`walletTypes.${title}`) }}
        />
      ))}
    </Tab.Navigator>
  );
};
