/*
 * Styles the status bar and, on Android, the navigation bar. Both functions take a `BarSettings`,
 * so one object can serve both calls.
 */
import { NavigationBar } from 'expo-navigation-bar';
import { Platform, StatusBar } from 'react-native';

export type BarStyle = 'light-content' | 'dark-content';
export type BarSettings = { color?: string; style: BarStyle };

/** Android ignores `color`, because the app extends under its transparent status bar. */
export const setStatusBar = ({ color, style }: BarSettings): void => {
  StatusBar.setBarStyle(style, true);
  if (Platform.OS === 'android' && color) StatusBar.setBackgroundColor(color, true);
};

/**
 * Reads only `style`: 'light-content' becomes 'light', 'dark-content' becomes 'dark'. Other
 * platforms are left alone.
 */
export const setNavigationBar = ({ style }: BarSettings): void => {
  if (Platform.OS === 'android') {
    NavigationBar.setStyle(style === 'light-content' ? 'light' : 'dark');
  }
};
