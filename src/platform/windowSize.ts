import { useWindowDimensions } from 'react-native';

export type WindowSize = { width: number; height: number };

/** The size of the app, which is narrower than a wide browser window. */
export const useWindowSize = (): WindowSize => {
  const { width, height } = useWindowDimensions();
  return { width, height };
};
