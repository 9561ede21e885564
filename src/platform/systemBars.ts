import { NavigationBar } from 'expo-navigation-bar';
import { Platform, StatusBar } from 'react-native';

export type BarStyle = 'light-content' | 'dark-content';
export type BarSettings = { color?: string; style: BarStyle };

/** Newer systems draw the bar see-through over the app and take only the style. */
export const setStatusBar = ({ color, style }: BarSettings): void => {
  StatusBar.setBarStyle(style, true);
  if (Platform.OS === 'android' && color) StatusBar.setBackgroundColor(color, true);
};

export const setNavigationBar = ({ style }: BarSettings): void => {
  if (Platform.OS === 'android') {
    NavigationBar.setStyle(style === 'light-content' ? 'light' : 'dark');
  }
};
