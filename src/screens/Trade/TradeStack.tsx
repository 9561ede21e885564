import {
  createMaterialTopTabNavigator,
  MaterialTopTabBar,
  type MaterialTopTabBarProps,
  type MaterialTopTabNavigationOptions,
} from '@react-navigation/material-top-tabs';
import type { ComponentType } from 'react';
import { AppbarActions, Disclaimer, TutorialButton } from '#/components';
import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import type { TradeTabParamList } from '#/constants/routes';
import { useSafeArea, useWindowSize } from '#/data/device/device';
import { useLang, useText } from '#/data/device/useText';
import { SvText, SvView } from '#/kit';
import { CLIPPED } from '#/kit/clipped';
import { boundedScreen } from '#/layouts/ScreenBoundary';
import { useGenerateTopBarScreenOptions } from '#/layouts/topBars';
import { TradeIsolatedMarginScreen } from '#/screens/IsolatedMargin/TradeIsolatedMarginScreen';
import { GlobalStyles } from '#/theme/globalStyles';
import { TradeMarginScreen } from './TradeMarginScreen';
import { TradeSpotScreen } from './TradeSpotScreen';

const Tab = createMaterialTopTabNavigator<TradeTabParamList>();

type TradeTab = {
  name: keyof TradeTabParamList;
  title: 'spot' | 'crossMargin' | 'isolatedMargin';
  /** Under this name tutorials and disclaimers know what is traded here. */
  product: 'spot-trade' | 'cross-margin' | 'isolated-margin';
  // biome-ignore lint/suspicious/noExplicitAny: each screen takes the properties of its own route
  component: ComponentType<any>;
};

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

/** The English names need more room than a top bar gives its tabs, and a smaller size to look alike. */
const WIDEST_TAB = 100;
const ACTIONS_WIDTH = 84;
const INDICATOR_WIDTH = 16;

/** On small phones the tabs share what the actions beside them leave. */
const useTabWidth = () =>
  Math.min(WIDEST_TAB, (useWindowSize().width - ACTIONS_WIDTH) / TABS.length);

const TabLabel = ({ focused, children }: { focused: boolean; children: string }) => {
  const { isEn } = useLang();
  const width = useTabWidth();
  return (
    <SvText
      fitView
      variant={`${isEn ? 'body2' : 'body1'}-${focused ? 'medium' : 'regular'}`}
      color={focused ? 'textTitle' : 'textSecondary'}
      textAlign="center"
      style={{ width }}
    >
      {children}
    </SvText>
  );
};

const INITIAL_PARAMS = { pairId: TETHER_RIAL_PAIR_ID };

const TradeTabBar = (props: MaterialTopTabBarProps) => {
  const { top } = useSafeArea();
  const { state, navigation } = props;
  const { product } = TABS[state.index] ?? TABS[0];
  return (
    <SvView>
      <MaterialTopTabBar {...props} />
      <SvView
        style={[
          GlobalStyles.px2,
          { position: 'absolute', zIndex: 2, end: 0, top, bottom: 0, justifyContent: 'center' },
        ]}
      >
        <AppbarActions>
          <TutorialButton product={product} />
        </AppbarActions>
      </SvView>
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
  const width = useTabWidth();
  const barOptions = useGenerateTopBarScreenOptions(false, { disableSwipe: true });
  const screenOptions: MaterialTopTabNavigationOptions = {
    ...barOptions,
    tabBarLabel: TabLabel,
    tabBarItemStyle: [barOptions.tabBarItemStyle, { width }],
    tabBarIndicatorStyle: [
      barOptions.tabBarIndicatorStyle,
      { marginStart: (width - INDICATOR_WIDTH) / 2 },
    ],
  };
  return (
    <Tab.Navigator
      screenLayout={boundedScreen}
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
