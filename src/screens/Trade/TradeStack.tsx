/*
 * Builds the tabs for spot, cross-margin and isolated-margin trading from one list. The navigator
 * creates a screen for each entry, and the tab bar looks up the current product in the same list
 * by the navigator's index. That product selects the tutorial and, outside spot trading, a
 * disclaimer; denying it leads back to the spot tab.
 */
import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
} from '@react-navigation/material-top-tabs';
import type { ComponentType } from 'react';
import { AppbarActions, Disclaimer, TutorialButton } from '#/components';
import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import type { TradeTabParamList } from '#/constants/routes';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import { CLIPPED } from '#/kit/clipped';
import { ChosenTab } from '#/layouts/ChosenTab';
import { screenWithErrorBoundary } from '#/layouts/ScreenBoundary';
import { TopTabBar } from '#/layouts/TopTabBar';
import { useGenerateTopBarScreenOptions } from '#/layouts/topBars';
import { TradeIsolatedMarginScreen } from '#/screens/IsolatedMargin/TradeIsolatedMarginScreen';
import { TradeMarginScreen } from './TradeMarginScreen';
import { TradeSpotScreen } from './TradeSpotScreen';

const Tab = createMaterialTopTabNavigator<TradeTabParamList>();

type TradeTab = {
  name: keyof TradeTabParamList;
  title: 'spot' | 'crossMargin' | 'isolatedMargin';
  /** Identifies the tab's product for tutorials and disclaimers. */
  product: 'spot-trade' | 'cross-margin' | 'isolated-margin';
  // biome-ignore lint/suspicious/noExplicitAny: each screen has the props of its own route
  component: ComponentType<any>;
};

/**
 * The order matters: it is the order of the tabs, and TradeTabBar relies on it when it uses the
 * navigator's index here. As no initial route is named, the first entry is also the tab that opens
 * by default.
 */
const TABS: TradeTab[] = [
  { name: 'TRADE_SPOT', title: 'spot', product: 'spot-trade', component: TradeSpotScreen },
  {
    name: 'TRADE_MARGIN',
    title: 'crossMargin',
    product: 'cross-margin',
    component: TradeMarginScreen,
  },
  {
    name: 'TRADE_ISOLATED_MARGIN',
    title: 'isolatedMargin',
    product: 'isolated-margin',
    component: TradeIsolatedMarginScreen,
  },
];

/**
 * Gives each tab a market to show before a navigation has passed one.
 */
const INITIAL_PARAMS = { pairId: TETHER_RIAL_PAIR_ID };

const TradeTabBar = (props: MaterialTopTabBarProps) => {
  const { state, navigation } = props;
  // An index without an entry falls back to the spot product. The product is also the key of the
  // disclaimer, so a move from cross to isolated margin mounts a new one and no state carries over
  // between them.
  const { product } = TABS[state.index] ?? TABS[0];
  return (
    <SvView>
      <TopTabBar
        {...props}
        end={
          <AppbarActions>
            <TutorialButton product={product} />
          </AppbarActions>
        }
      />
      {product === 'spot-trade' ? null : (
        <Disclaimer
          key={product}
          product={product}
          onDeny={() => navigation.navigate('TRADE_SPOT')}
        />
      )}
    </SvView>
  );
};

export const TradeStack = () => {
  const text = useText();
  // With swiping disabled, the tabs change by a press on the bar or by navigation, and horizontal
  // gestures are left to the content of the page.
  const screenOptions = useGenerateTopBarScreenOptions(false, { disableSwipe: true });
  return (
    <Tab.Navigator
      // A link can switch the tab while a confirmation is open: `ChosenTab` hides the sheets of
      // other tabs.
      screenLayout={(screen) => <ChosenTab>{screenWithErrorBoundary(screen)}</ChosenTab>}
      style={CLIPPED}
      screenOptions={screenOptions}
      tabBar={(props) => <TradeTabBar {...props} />}
    >
      {TABS.map(({ name, title, component }) => (
        <Tab.Screen
          key={name}
          name={name}
          component={component}
          options={{ title: text(title) }}
          initialParams={INITIAL_PARAMS}
        />
      ))}
    </Tab.Navigator>
  );
};
