/*
 * Shows swipeable pages under a tab bar and keeps the selected index itself, starting with the
 * first page. The pager passes its animated position and `jumpTo` to the bar, so a tab press goes
 * through the pager and changes the index the same way a swipe does.
 */
import { type ComponentProps, useState } from 'react';
import { TabView } from 'react-native-tab-view';
import { useWindowSize } from '#/platform/windowSize';
import { CLIPPED } from './clipped';
import { TabBarViewController } from './TabBarViewController';
import type { TabRoute } from './UnderlineTabBar';

type PagerProps = ComponentProps<typeof TabView<TabRoute>>;

/**
 * `navigationState` is excluded because the index is held here; callers supply only the routes.
 */
type SvTabBarViewProps = Partial<Omit<PagerProps, 'navigationState'>> &
  Pick<PagerProps, 'renderScene'> & { routes: TabRoute[]; isV2?: boolean };

export const SvTabBarView = ({ routes, isV2 = false, ...pagerProps }: SvTabBarViewProps) => {
  // Stands in for the real width until the pager has been laid out.
  const { width } = useWindowSize();
  const [index, setIndex] = useState(0);
  return (
    <TabView<TabRoute>
      style={CLIPPED}
      navigationState={{ index, routes }}
      onIndexChange={setIndex}
      initialLayout={{ width }}
      renderTabBar={({ layout, navigationState, position, jumpTo }) => (
        <TabBarViewController
          isV2={isV2}
          layout={layout ?? { width }}
          navigationState={navigationState}
          position={position}
          jumpTo={jumpTo}
        />
      )}
      {...pagerProps}
    />
  );
};
