import {
  createMaterialTopTabNavigator,
  MaterialTopTabBar,
  type MaterialTopTabBarProps,
} from '@react-navigation/material-top-tabs';
import { type ComponentType, useMemo } from 'react';
import { HelpModal } from '#/components';
import type { WalletTabParamList } from '#/constants/routes';
import { useWindowSize } from '#/data/device/device';
import { useText } from '#/data/device/useText';
import { SvView } from '#/kit';
import { CLIPPED } from '#/kit/clipped';
import { boundedScreen } from '#/layouts/ScreenBoundary';
import { labelOfWidth, TAB_WIDTH, useGenerateTopBarScreenOptions } from '#/layouts/topBars';
import { AccountSelectors } from '#/state/account';
import { useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/rootReducer';
import { WalletBotScreen } from './Bot/WalletBotScreen';
import { WalletMarginScreen } from './Margin/WalletMarginScreen';
import { WalletScreen } from './Overview/WalletScreen';
import { WalletSpotScreen } from './Spot/WalletSpotScreen';

const Tab = createMaterialTopTabNavigator<WalletTabParamList>();

type WalletTab = {
  name: keyof WalletTabParamList;
  title: 'overview' | 'spot' | 'cross_margin' | 'bot';
  component: ComponentType;
  /** Whose wallets are apart, or who has this one; everybody when absent. */
  isFor?: (state: RootState) => boolean;
};

const { isSubAccountUserSelector, isMarginUserSelector } = AccountSelectors;

const TABS: WalletTab[] = [
  {
    name: 'WALLET_OVERVIEW',
    title: 'overview',
    component: WalletScreen,
    isFor: isSubAccountUserSelector,
  },
  { name: 'WALLET_SPOT', title: 'spot', component: WalletSpotScreen },
  {
    name: 'WALLET_MARGIN',
    title: 'cross_margin',
    component: WalletMarginScreen,
    isFor: isMarginUserSelector,
  },
  { name: 'WALLET_BOT', title: 'bot', component: WalletBotScreen, isFor: isSubAccountUserSelector },
];

const HELP_PLACE = { position: 'absolute', zIndex: 1000, bottom: 14, end: 16 } as const;

const WalletTabBar = (props: MaterialTopTabBarProps) => (
  <SvView>
    <MaterialTopTabBar {...props} />
    <SvView style={HELP_PLACE}>
      <HelpModal />
    </SvView>
  </SvView>
);

const HELP_ROOM = 48;
const INDICATOR_WIDTH = 16;

/** On a narrow phone all tabs move together, so that the help button hides none. */
const useScreenOptions = (tabCount: number) => {
  const options = useGenerateTopBarScreenOptions();
  const { width: windowWidth } = useWindowSize();
  const width = Math.min(TAB_WIDTH, Math.floor((windowWidth - HELP_ROOM) / tabCount));
  return useMemo(
    () => ({
      ...options,
      tabBarLabel: labelOfWidth(width),
      tabBarItemStyle: [options.tabBarItemStyle, { width }],
      tabBarIndicatorStyle: [
        options.tabBarIndicatorStyle,
        { marginStart: (width - INDICATOR_WIDTH) / 2 },
      ],
    }),
    [options, width],
  );
};

export const WalletStack = () => {
  const text = useText();
  const shown = useAppSelector((state) =>
    TABS.filter(({ isFor }) => isFor?.(state) ?? true)
      .map(({ name }) => name)
      .join(),
  ).split(',');
  const screenOptions = useScreenOptions(shown.length);
  return (
    <Tab.Navigator
      screenLayout={boundedScreen}
      style={CLIPPED}
      initialRouteName="WALLET_SPOT"
      screenOptions={screenOptions}
      tabBar={(props) => <WalletTabBar {...props} />}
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
