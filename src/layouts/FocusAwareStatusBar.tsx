/*
 * Colours the status bar to match the theme and the focused screen. Gaining focus starts a short
 * timer that mounts the bar; losing it clears the timer and unmounts the bar.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StatusBar, type StatusBarProps } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';

type FocusAwareStatusBarProps = StatusBarProps & {
  backgroundColor?: string;
  /**
   * Chooses the default colour behind the bar: the screen's background instead of the surface
   * colour. An explicit `backgroundColor` wins over both.
   */
  withoutAppbar?: boolean;
};

/**
 * Renders a `StatusBar` only while the screen is focused, because React Native merges the props of
 * all mounted ones.
 */
export const FocusAwareStatusBar = ({
  backgroundColor,
  withoutAppbar,
  ...barProps
}: FocusAwareStatusBarProps) => {
  const { colors, appTheme } = useAppTheme();
  const isFocused = useIsFocused();
  const [shown, setShown] = useState(false);

  useEffect(() => {
    if (!isFocused) {
      setShown(false);
      return;
    }
    // Mounts the bar just after the focus change rather than during it.
    const timer = setTimeout(() => setShown(true), 1);
    return () => clearTimeout(timer);
  }, [isFocused]);

  if (!shown) return null;
  return (
    <StatusBar
      animated
      backgroundColor={backgroundColor ?? (withoutAppbar ? colors.background : colors.surface)}
      barStyle={appTheme === 'LIGHT' ? 'dark-content' : 'light-content'}
      {...barProps}
    />
  );
};
