/*
 * Wraps the scroll view with the app's spacing options and a themed pull-to-refresh, and swaps in
 * the sheet's own scroller inside a sheet. The look of the refresh spinner is a separate hook, so
 * that other refresh controls can share it.
 */
import { type Ref, use } from 'react';
import { RefreshControl, ScrollView, type ScrollViewProps } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useSafeArea } from '#/data/ui/window';
import { GlobalStyles } from '#/theme/globalStyles';
import { InSheet } from './sheet/inSheet';
import { SheetScrollView } from './sheet/SheetLists';

const SPACE = 16;

export const useRefreshLook = () => {
  const { colors } = useAppTheme();
  // iOS reads `titleColor` and `tintColor`, Android reads `colors` and `progressBackgroundColor`,
  // so both sets are needed.
  return {
    titleColor: colors.textPrimary,
    tintColor: colors.primary,
    colors: [colors.primary],
    progressBackgroundColor: colors.surface,
    progressViewOffset: 5,
  };
};

export type SvScrollViewProps = ScrollViewProps & {
  ref?: Ref<ScrollView>;
  fullscreen?: boolean;
  topSpace?: boolean;
  bottomSpace?: boolean;
  /**
   * Pads by the safe area alone. It comes later in the style array than `bottomSpace` and wins if
   * both are set: with a safe area of 34, the padding is 34, not 50.
   */
  bottomSafe?: boolean;
  /**
   * Has no effect without `onRefresh`, since the refresh control is then left out.
   */
  refreshing?: boolean;
  onRefresh?: () => void;
};

export const SvScrollView = ({
  fullscreen,
  topSpace,
  bottomSpace,
  bottomSafe,
  refreshing = false,
  onRefresh,
  style,
  contentContainerStyle,
  ...scrollProps
}: SvScrollViewProps) => {
  const { bottom } = useSafeArea();
  const refreshLook = useRefreshLook();
  // A sheet blocks scrolling in ordinary scroll views, because it takes over their drags.
  const Scroller = (use(InSheet) ? SheetScrollView : ScrollView) as typeof ScrollView;
  return (
    <Scroller
      showsVerticalScrollIndicator={false}
      refreshControl={
        onRefresh && (
          <RefreshControl {...refreshLook} refreshing={refreshing} onRefresh={onRefresh} />
        )
      }
      style={[fullscreen && GlobalStyles.flex1, style]}
      contentContainerStyle={[
        fullscreen && GlobalStyles.flexGrow,
        topSpace && { paddingTop: SPACE },
        bottomSpace && { paddingBottom: SPACE + bottom },
        bottomSafe && { paddingBottom: bottom },
        contentContainerStyle,
      ]}
      {...scrollProps}
    />
  );
};
