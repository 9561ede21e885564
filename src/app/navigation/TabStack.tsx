/*
 * Shows the five main tabs with a tab bar of its own. The bar doesn't switch tabs directly: it
 * emits `tabPress`, and navigates only if no listener has prevented it. This is how the wallet is
 * kept from users who aren't signed in. Holding the profile tab opens the sheet for changing
 * accounts, which is rendered next to the navigator and not inside a tab. The home screen is
 * available at once, while the code of the other tabs follows when a first page is in place.
 */
import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type ComponentType, useRef } from 'react';
import { Pressable, View } from 'react-native';
import { ChangeAccountModal } from '#/components/ChangeAccountModal/ChangeAccountModal';
import type { MainTabParamList } from '#/constants/routes';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { useSafeArea } from '#/data/ui/window';
import { SvIcon } from '#/kit/SvIcon';
import { SvText } from '#/kit/SvText';
import { ScreenBoundary } from '#/layouts/ScreenBoundary';
import { osName } from '#/platform/appInfo';
import type { HomeScreenProps } from '#/screens/Home/HomeAppbar';
import { HomeScreen } from '#/screens/Home/HomeScreen';
import { getState } from '#/state/access';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';
import { InPlace, lazyScreen } from './lazyScreen';
import { TabScene } from './TabScene';

/** Part of the main bundle, because it would take longer to load it separately. */
const FirstScreen = (props: HomeScreenProps) => (
  <>
    <HomeScreen {...props} />
    <InPlace />
  </>
);

/**
 * With `next` this call only registers the import. `InPlace` starts it after the first page is
 * displayed, and a tab that is opened earlier shows the placeholder until its code is there.
 */
const MarketsScreen = lazyScreen(
  () => import('#/screens/Markets/MarketsScreen'),
  'MarketsScreen',
  'next',
);
const TradeStack = lazyScreen(() => import('#/screens/Trade/TradeStack'), 'TradeStack', 'next');
const WalletStack = lazyScreen(() => import('#/screens/Wallet/WalletStack'), 'WalletStack', 'next');
const ProfileScreen = lazyScreen(
  () => import('#/screens/Profile/ProfileScreen'),
  'ProfileScreen',
  'next',
);

const Tab = createBottomTabNavigator<MainTabParamList>();

/**
 * What differs between the tabs. `TabStack` turns each record into a screen and its options, from
 * which `TabBar` draws the button.
 */
type TabRecord = {
  name: keyof MainTabParamList;
  // biome-ignore lint/suspicious/noExplicitAny: each screen has the props of its own route
  component: ComponentType<any>;
  label: 'home' | 'markets' | 'trade' | 'wallet' | 'profile';
  /**
   * Name of the outlined icon. The selected tab adds `_Fill`, as in `home_Fill`, so both icons
   * have to exist.
   */
  icon: string;
};

/**
 * The order here is the order in the bar.
 */
const TABS: TabRecord[] = [
  { name: 'HOME', component: FirstScreen, label: 'home', icon: 'home' },
  { name: 'MARKETS', component: MarketsScreen, label: 'markets', icon: 'leaderboard' },
  { name: 'TRADE', component: TradeStack, label: 'trade', icon: 'swap_vertical_circle' },
  { name: 'WALLET', component: WalletStack, label: 'wallet', icon: 'account_balance_wallet' },
  { name: 'PROFILE', component: ProfileScreen, label: 'profile', icon: 'person' },
];

/**
 * Height of the buttons alone. With a safe area of 34 at the bottom the bar takes 56 + 34 + 1 for
 * the border, which is 91.
 */
const BAR_HEIGHT = 56;

type TabBarProps = BottomTabBarProps & { onLongPressProfile: () => void };

const TabBar = ({ state, descriptors, navigation, onLongPressProfile }: TabBarProps) => {
  const { colors } = useAppTheme();
  const { bottom } = useSafeArea();
  // One ref is enough for all tabs. It isn't state, because nothing has to be drawn again when it
  // changes.
  const isLongPress = useRef(false);

  return (
    <View
      accessibilityRole="tablist"
      style={[
        GlobalStyles.flexRow,
        {
          backgroundColor: colors.surface,
          borderTopWidth: 1,
          borderTopColor: colors.border,
          paddingBottom: bottom,
        },
      ]}
    >
      {state.routes.map((route, index) => {
        const focused = state.index === index;
        const { tabBarIcon, tabBarLabel, title } = descriptors[route.key].options;
        // React Navigation also allows a function as `tabBarLabel`. The title is used then, or
        // else the name of the route.
        const label = typeof tabBarLabel === 'string' ? tabBarLabel : (title ?? route.name);
        // Long presses emit `tabPress` too, so that the listeners of the tab are called.
        const announce = () =>
          navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true })
            .defaultPrevented;

        return (
          <Pressable
            key={route.key}
            accessibilityRole="tab"
            aria-selected={focused}
            accessibilityLabel={label}
            testID={`tab-${route.name}`}
            onPress={() => {
              if (!announce()) navigation.navigate(route.name, route.params);
            }}
            onTouchStart={() => {
              // Without this reset the tap after a long press would be swallowed too.
              isLongPress.current = false;
            }}
            onTouchEnd={(event) => {
              // Browsers would click what is under the finger by now: a row of the accounts' sheet.
              if (isLongPress.current) event.preventDefault();
            }}
            onLongPress={() => {
              isLongPress.current = true;
              // `announce` has to come first, so that it runs for every tab that is held. Holding
              // the wallet tab while signed out therefore opens the sign-in screen, just like a
              // tap.
              if (!announce() && route.name === 'PROFILE') onLongPressProfile();
            }}
            style={[GlobalStyles.flex1, GlobalStyles.center, { height: BAR_HEIGHT, gap: 2 }]}
          >
            {tabBarIcon?.({ focused, color: colors.iconPrimary, size: 24 })}
            <SvText
              variant="caption-medium"
              color={focused ? 'textPrimary' : 'textSecondary'}
              textAlign="center"
              numberOfLines={1}
            >
              {label}
            </SvText>
          </Pressable>
        );
      })}
    </View>
  );
};

export const TabStack = () => {
  const text = useText();
  const isLoggedIn = useIsLoggedIn();
  const { replace } = useAppNavigation();
  const accounts = useOpenClose();
  // Read once per render without a subscription, which is enough: the navigator uses its initial
  // route only when it mounts.
  const defaultTab = getState().Prefs.defaultTab;

  // Signed-out users start at home whatever their default tab is, because the check of the wallet
  // tab reacts to presses only. The back button leads to the initial tab first.
  return (
    <>
      <Tab.Navigator
        initialRouteName={isLoggedIn ? defaultTab || 'HOME' : 'HOME'}
        backBehavior="initialRoute"
        screenLayout={({ children }) => (
          <TabScene>
            <ScreenBoundary>{children}</ScreenBoundary>
          </TabScene>
        )}
        // No `freezeOnBlur`: with two frozen tabs React retries them in an endless loop, and is
        // never idle.
        screenOptions={{ headerShown: false, lazy: true, animation: 'none' }}
        tabBar={(props) => (
          <TabBar
            {...props}
            onLongPressProfile={() => {
              DeviceFunction.haptic('longPress');
              accounts.onOpen();
            }}
          />
        )}
        screenListeners={{
          // Called for each tab, in addition to the tab's own listener.
          tabPress: () => {
            if (osName === 'ios') DeviceFunction.pressHaptic();
          },
        }}
      >
        {TABS.map(({ name, component, label, icon }) => (
          <Tab.Screen
            key={name}
            name={name}
            component={component}
            options={{
              tabBarLabel: text(label),
              tabBarIcon: ({ focused }) => <SvIcon name={focused ? `${icon}_Fill` : icon} />,
            }}
            listeners={
              name === 'WALLET'
                ? {
                    tabPress: (event) => {
                      if (isLoggedIn) return;
                      // Makes `announce` return true, so that `TabBar` doesn't navigate to the
                      // wallet.
                      event.preventDefault();
                      // The current page is replaced, not covered. Going back still works, since
                      // `BackExitProvider` resets the stack to the tabs from LOGIN_SIGNUP.
                      replace('LOGIN_SIGNUP');
                    },
                  }
                : undefined
            }
          />
        ))}
      </Tab.Navigator>
      <ChangeAccountModal open={accounts.open} onClose={accounts.onClose} />
    </>
  );
};
