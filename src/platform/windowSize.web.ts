import { useWindowDimensions } from 'react-native';
import type { WindowSize } from './windowSize';

export type { WindowSize } from './windowSize';

/** Width of the app in wide browser windows, where it is centred. */
export const MAX_APP_WIDTH = 480;

export const useWindowSize = (): WindowSize => {
  const { width, height } = useWindowDimensions();
  return { width: Math.min(width, MAX_APP_WIDTH), height };
};
