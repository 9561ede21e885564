/*
 * Adapts the navigator's tab state to `UnderlineTabBar`, and adds the top inset, a bottom border
 * and an optional slot at the end. Each route goes down as a key and a title, where the route's
 * name stands in for a missing title. A chosen tab comes back through `jumpTo` as a key, which
 * `open` turns into a navigation.
 */
import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import type { ReactNode } from 'react';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useSafeArea } from '#/data/ui/window';
import { SvView } from '#/kit/SvView';
import { UnderlineTabBar } from '#/kit/UnderlineTabBar';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Height of the tabs alone; the top inset is added as padding of the bar.
 */
const HEIGHT = 48;
const INDICATOR_WIDTH = 16;
/** Padding on each side of a label. */
const PADDING = 10;

type TopTabBarProps = MaterialTopTabBarProps & {
  /** Content after the tabs. */
  end?: ReactNode;
};

/** The tab bar of a whole page. Tabs are as wide as their labels, and scroll if they don't fit. */
export const TopTabBar = ({ state, descriptors, navigation, position, end }: TopTabBarProps) => {
  const { colors } = useAppTheme();
  const { top } = useSafeArea();

  // A custom tab bar has to emit `tabPress` itself, or listeners on the screens would never hear
  // of it. They can call `preventDefault` to stop the switch, so the event must come before the
  // navigation.
  const open = (key: string) => {
    const { defaultPrevented } = navigation.emit({
      type: 'tabPress',
      target: key,
      canPreventDefault: true,
    });
    // `navigate` needs the name, not the key. A key that is no longer in the state navigates
    // nowhere.
    const route = state.routes.find((one) => one.key === key);
    if (route && !defaultPrevented) navigation.navigate(route.name, route.params);
  };

  return (
    <SvView
      bgColor="surface"
      style={[
        GlobalStyles.flexRowBetween,
        GlobalStyles.gp2,
        {
          paddingTop: top,
          paddingStart: 6,
          paddingEnd: 8,
          borderBottomWidth: 1,
          borderBottomColor: colors.divider,
        },
      ]}
    >
      <UnderlineTabBar
        autoWidth
        variant="body1-regular"
        activeVariant="body1-medium"
        activeColor="textTitle"
        indicatorColor="primary"
        indicatorWidth={INDICATOR_WIDTH}
        labelPadding={PADDING}
        tabHeight={HEIGHT}
        navigationState={{
          index: state.index,
          routes: state.routes.map(({ key, name }) => ({
            key,
            title: descriptors[key]?.options.title ?? name,
          })),
        }}
        position={position}
        jumpTo={open}
      />
      {end}
    </SvView>
  );
};
