import { useWindowDimensions } from 'react-native';
import type { WindowSize } from './windowSize';

export type { WindowSize } from './windowSize';

/** In a wide browser window the app stays phone-wide, in the middle. */
export const MAX_APP_WIDTH = 480;

export const useWindowSize = (): WindowSize => {
  const { width, height } = useWindowDimensions();
  return { width: Math.min(width, MAX_APP_WIDTH), height };
};
