/*
 * Renders an underlined tab bar with an optional action, in one of two looks chosen by `isV2`. The
 * state of the tab view passes through to the bar unchanged, while `layout` only serves to compute
 * equal tab widths. Colors, indicator width, tab height and the arrangement around the bar depend
 * on the look, and the separating line is drawn only with `isV2`.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { GlobalStyles } from '#/theme/globalStyles';
import type { TextVariant } from '#/theme/textVariants';
import type { ColorToken } from '#/theme/tokens';
import { SvView } from './SvView';
import { type TabBarState, UnderlineTabBar } from './UnderlineTabBar';

/**
 * Positioned absolutely, so it takes no room among the tabs, and closed to touches, since it may
 * lie over them.
 */
export const TabLine = () => {
  const { colors } = useAppTheme();
  return (
    <SvView
      pointerEvents="none"
      style={{
        position: 'absolute',
        bottom: 1,
        start: 0,
        end: 0,
        height: 1,
        backgroundColor: colors.border,
      }}
    />
  );
};

export type TabBarViewControllerProps = {
  isV2?: boolean;
  variant?: TextVariant;
  /**
   * Has an effect only together with `isV2`.
   */
  autoWidth?: boolean;
  /** Makes each tab at least `layout.width / count` wide. */
  equalWidth?: boolean;
  /**
   * Divides the width for `equalWidth`: a layout 360 wide and a count of 3 give at least 120 for
   * each tab. With the default of 1, a tab is at least as wide as the whole layout.
   */
  count?: number;
  indicatorColor?: ColorToken;
  action?: ReactNode;
  scrollEnabled?: boolean;
  autoScroll?: boolean;
  tabsContainerStyle?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  /** Renders the line in front of the tabs instead of behind them. */
  isInModal?: boolean;
};

type BarProps = TabBarState & { layout: { width: number } };

export const TabBarViewController = ({
  isV2,
  variant = 'body1-bold',
  autoWidth,
  equalWidth,
  count = 1,
  indicatorColor,
  action,
  scrollEnabled,
  autoScroll,
  tabsContainerStyle,
  tabStyle,
  isInModal,
  layout,
  navigationState,
  position,
  jumpTo,
}: TabBarViewControllerProps & BarProps) => {
  const tabHeight = isV2 ? (variant === 'subtitle1-medium' ? 50 : 40) : 46;
  const bar = (
    <UnderlineTabBar
      navigationState={navigationState}
      position={position}
      jumpTo={jumpTo}
      variant={variant}
      activeColor={isV2 ? 'textTitle' : 'textMain'}
      indicatorColor={indicatorColor ?? (isV2 ? 'primary800' : 'primary200')}
      indicatorWidth={isV2 ? 16 : undefined}
      tabHeight={tabHeight}
      autoWidth={isV2 && autoWidth}
      scrollEnabled={scrollEnabled}
      autoScroll={autoScroll}
      tabStyle={[equalWidth && { minWidth: layout.width / count }, tabStyle]}
    />
  );
  // The action stands below the bar here, because the outer view is a column by default; in the
  // row further down it stands beside the bar.
  if (!isV2) {
    return (
      <SvView style={tabsContainerStyle}>
        <SvView style={GlobalStyles.flexRow}>{bar}</SvView>
        {action}
      </SvView>
    );
  }
  // Later siblings are painted over earlier ones, so the position of the line in this list decides
  // whether it covers the tabs.
  return (
    <SvView
      style={[
        GlobalStyles.flexRow,
        GlobalStyles.alignItemsCenter,
        GlobalStyles.gp2,
        tabsContainerStyle,
      ]}
    >
      {isInModal ? null : <TabLine />}
      {bar}
      {action}
      {isInModal ? <TabLine /> : null}
    </SvView>
  );
};
