/*
 * Lays out the page of a tab on a full-screen `ScreenWrapper`, in the surface colour unless told
 * otherwise. A status bar and a line at the top edge can be added before the children.
 */
import type { ReactNode } from 'react';
import { usePlatform } from '#/data/ui/window';
import { SvDivider } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { FocusAwareStatusBar } from './FocusAwareStatusBar';
import { ScreenWrapper } from './ScreenWrapper';

type TabScreenLayoutProps = {
  bgColor?: ColorToken;
  withPadding?: boolean;
  /**
   * Takes effect on Android only.
   */
  withStatusBar?: boolean;
  withBorder?: boolean;
  children?: ReactNode;
};

/**
 * Positioned absolutely, so that the line doesn't push the children down; `zIndex` keeps it
 * visible above them.
 */
const TOP_LINE = {
  position: 'absolute',
  top: 0,
  start: 0,
  width: '100%',
  height: 1,
  zIndex: 1,
} as const;

export const TabScreenLayout = ({
  bgColor = 'surface',
  withPadding,
  withStatusBar,
  withBorder,
  children,
}: TabScreenLayoutProps) => {
  const { isAndroid } = usePlatform();
  return (
    <ScreenWrapper fullScreen bgColor={bgColor} style={withPadding && GlobalStyles.p4}>
      {withStatusBar && isAndroid ? <FocusAwareStatusBar withoutAppbar /> : null}
      {withBorder ? <SvDivider style={TOP_LINE} /> : null}
      {children}
    </ScreenWrapper>
  );
};
