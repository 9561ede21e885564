import {
  MaterialTopTabBar,
  type MaterialTopTabBarProps,
  type MaterialTopTabNavigationOptions,
} from '@react-navigation/material-top-tabs';
import { useMemo } from 'react';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useSafeArea } from '#/data/ui/window';
import { SvText } from '#/kit/SvText';
import { usePagerPosition } from '#/kit/tabPosition';
import { TabLazyPlaceholder } from '#/layouts/TabLazyPlaceholder';
import { useWindowSize } from '#/platform/windowSize';

type LabelProps = { focused: boolean; children: string };

export const TAB_WIDTH = 84;
const SEGMENTS_MARGIN = 8;
/** Space on each side of a segment's label. */
const SEGMENT_SPACE = 8;

export const labelOfWidth =
  (width: number) =>
  ({ focused, children }: LabelProps) => (
    <SvText
      variant={focused ? 'body1-medium' : 'body1-regular'}
      color={focused ? 'textTitle' : 'textSecondary'}
      fitView
      textAlign="center"
      style={{ width }}
    >
      {children}
    </SvText>
  );

export const generateLabel = labelOfWidth(TAB_WIDTH);

const NO_SHADOW = { elevation: 0, shadowOpacity: 0 } as const;

const SHARED: MaterialTopTabNavigationOptions = {
  animationEnabled: true,
  tabBarPressColor: 'transparent',
  lazy: true,
  // The placeholder stays mounted until its tab is first opened, but is only visible during a
  // swipe: an animation would waste work.
  lazyPlaceholder: () => <TabLazyPlaceholder still />,
};

const TopBar = (props: MaterialTopTabBarProps) => (
  <MaterialTopTabBar {...props} position={usePagerPosition(props.position, props.state.index)} />
);

/** `tabBar` for navigators that use the options below. */
export const drawTopBar = (props: MaterialTopTabBarProps) => <TopBar {...props} />;

/** Options for a top tab bar with a short line under the selected tab. */
export const useGenerateTopBarScreenOptions = (
  noTopInset = false,
  { disableSwipe = false }: { disableSwipe?: boolean } = {},
): MaterialTopTabNavigationOptions => {
  const { colors } = useAppTheme();
  const { top } = useSafeArea();
  return useMemo(
    () => ({
      ...SHARED,
      swipeEnabled: !disableSwipe,
      tabBarLabel: generateLabel,
      tabBarStyle: {
        ...NO_SHADOW,
        backgroundColor: colors.surface,
        borderBottomWidth: 1,
        borderBottomColor: colors.divider,
        paddingTop: noTopInset ? 0 : top,
      },
      tabBarIndicatorStyle: {
        width: 16,
        height: 3,
        borderRadius: 13,
        backgroundColor: colors.primary,
        marginStart: 34,
        bottom: -1.5,
      },
      tabBarItemStyle: { width: TAB_WIDTH, height: noTopInset ? 42 : 48 },
    }),
    [colors, top, noTopInset, disableSwipe],
  );
};

/** Options for a top tab bar of equal segments; the selected one is joined to the page below. */
export const useGenerateTabScreenTopBarScreenOptions = (
  tabCount: number,
): MaterialTopTabNavigationOptions => {
  const { colors } = useAppTheme();
  const { width } = useWindowSize();
  return useMemo(
    () => ({
      ...SHARED,
      swipeEnabled: true,
      tabBarLabel: labelOfWidth((width - 2 * SEGMENTS_MARGIN) / tabCount - 2 * SEGMENT_SPACE),
      tabBarStyle: {
        ...NO_SHADOW,
        backgroundColor: colors.background,
        marginHorizontal: SEGMENTS_MARGIN,
      },
      tabBarIndicatorContainerStyle: { width: '100%' },
      tabBarIndicatorStyle: {
        // Relative to one segment, not to the whole bar.
        width: '100%',
        height: '100%',
        bottom: -1,
        borderTopStartRadius: 4,
        borderTopEndRadius: 4,
        backgroundColor: colors.surface,
        borderWidth: 1,
        borderBottomWidth: 0.25,
        borderColor: colors.divider,
      },
      tabBarItemStyle: { minHeight: 32, paddingBottom: 10, margin: 0 },
    }),
    [colors, width, tabCount],
  );
};
