import { useWindowDimensions } from 'react-native';

export type WindowSize = { width: number; height: number };

/** The size of the app's own window. */
export const useWindowSize = (): WindowSize => {
  const { width, height } = useWindowDimensions();
  return { width, height };
};
