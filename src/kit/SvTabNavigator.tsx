/*
 * Combines a swipeable pager with an underlined tab header. The selection is remembered by key and
 * index, and the page to show is derived from it on each render, so a changed list needs no
 * separate update. Swipes and tab presses both reach the selection through the pager's
 * `onIndexChange`. The header highlights by the pager's animated position, which runs ahead of the
 * index during a swipe.
 */
import { type ReactNode, useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { useWindowSize } from '#/platform/windowSize';
import { GlobalStyles } from '#/theme/globalStyles';
import type { TextVariant } from '#/theme/textVariants';
import type { ColorToken } from '#/theme/tokens';
import { CLIPPED } from './clipped';
import { SvView } from './SvView';
import { TabLine } from './TabBarViewController';
import { isPagerMirrored } from './tabPosition';
import { type TabBarState, type TabRoute, UnderlineTabBar } from './UnderlineTabBar';

/**
 * A pager updates its index only after the swipe. The tab is highlighted earlier, once more than
 * half of its page is visible.
 */
const useTabInFront = ({ position, navigationState: { index } }: TabBarState): number => {
  const [front, setFront] = useState(index);
  // Brings the highlight back in line whenever the index itself changes, for example after a
  // changed list moves the selected page.
  useEffect(() => setFront(index), [index]);
  useEffect(() => {
    // With a mirrored pager the position is not listened to, and the highlight follows the index
    // alone.
    if (isPagerMirrored()) return;
    // Between pages 0 and 1, a position of 0.4 rounds to 0 and 0.6 to 1. Most frames set the
    // number already stored, which React ignores, so listening to every frame stays cheap.
    const id = position.addListener(({ value }) => setFront(Math.round(value)));
    return () => position.removeListener(id);
  }, [position]);
  return front;
};

type TabViewTabBarProps = {
  variant?: TextVariant;
  autoWidth?: boolean;
  /**
   * Gives each tab at least an equal share of the width, such as 360 / 3 = 120, with tighter label
   * padding. Longer titles may still make a tab wider.
   */
  equalWidth?: boolean;
  indicatorColor?: ColorToken;
  action?: ReactNode;
  scrollEnabled?: boolean;
  tabsContainerStyle?: StyleProp<ViewStyle>;
};

const TabViewTabBar = ({
  variant = 'subtitle2-medium',
  autoWidth = true,
  equalWidth,
  indicatorColor = 'primary800',
  action,
  scrollEnabled,
  tabsContainerStyle,
  layoutWidth,
  ...bar
}: TabViewTabBarProps & TabBarState & { layoutWidth: number }) => {
  // The routes are taken from the pager's state and paired with the index in front. That pair must
  // come after the `bar` spread below, or the pager's later index would win.
  const { routes } = bar.navigationState;
  const index = useTabInFront(bar);
  return (
    <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, tabsContainerStyle]}>
      <TabLine />
      <UnderlineTabBar
        {...bar}
        navigationState={{ index, routes }}
        variant={variant}
        activeColor="textTitle"
        indicatorColor={indicatorColor}
        indicatorWidth={16}
        tabHeight={variant === 'subtitle1-medium' ? 50 : 40}
        autoWidth={autoWidth}
        labelPadding={equalWidth ? 6 : 8}
        scrollEnabled={scrollEnabled}
        tabStyle={equalWidth && { minWidth: layoutWidth / routes.length }}
      />
      {action}
    </SvView>
  );
};

/** Keeps the selected page when the list changes; if it is gone, selects the page at its index. */
const useSelection = (routes: TabRoute[]) => {
  // The key finds the page again after a reorder, and the index is the fallback when the key is
  // gone. An empty list leaves the key undefined.
  const [selected, setSelected] = useState({ index: 0, key: routes[0]?.key });
  const place = routes.findIndex(({ key }) => key === selected.key);
  // If the page at index 2 disappears and two pages remain, min(2, 1) selects index 1. For an
  // empty list the length minus one is -1, and the outer `max` keeps the index at 0.
  const index = place >= 0 ? place : Math.max(0, Math.min(selected.index, routes.length - 1));
  // The fallback index is not written back to the state, so a page that vanishes and returns
  // before another selection is selected again.
  return {
    index,
    setIndex: (wanted: number) => setSelected({ index: wanted, key: routes[wanted]?.key }),
  };
};

type SvTabNavigatorProps = {
  routes: TabRoute[];
  /** Called with the page's key and the index of the selected page. */
  renderScene: (key: string, index: number) => ReactNode;
  /**
   * Spread before the pager's own values, so these options cannot replace the position, the routes
   * or `jumpTo`.
   */
  tabBarProps?: TabViewTabBarProps;
  sceneContainerStyle?: StyleProp<ViewStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
};

/** Pages that the user changes by swipe or tab. They mount when first shown and stay mounted. */
export const SvTabNavigator = ({
  routes,
  renderScene,
  tabBarProps,
  sceneContainerStyle,
  wrapperStyle,
}: SvTabNavigatorProps) => {
  // Used for the first layout, and for the tab widths as long as the measured width is missing or
  // zero.
  const { width } = useWindowSize();
  const { index, setIndex } = useSelection(routes);
  return (
    <SvView style={wrapperStyle}>
      <TabView
        lazy
        style={CLIPPED}
        navigationState={{ index, routes }}
        onIndexChange={setIndex}
        initialLayout={{ width }}
        renderScene={({ route }) => (
          <SvView style={[GlobalStyles.flexGrow, GlobalStyles.px2, sceneContainerStyle]}>
            {renderScene(route.key, index)}
          </SvView>
        )}
        renderTabBar={({ layout, navigationState, position, jumpTo }) => (
          <TabViewTabBar
            {...tabBarProps}
            layoutWidth={layout?.width || width}
            navigationState={navigationState}
            position={position}
            jumpTo={jumpTo}
          />
        )}
      />
    </SvView>
  );
};
