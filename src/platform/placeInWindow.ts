import type { View } from 'react-native';

export type Place = { x: number; y: number; width: number; height: number };

/**
 * Measured from the window's very top: Android's own measure in the window begins below the status
 * bar, although the app reaches under it.
 */
export const measurePlace = (view: View | null, tell: (place: Place) => void): void =>
  view?.measure((_x, _y, width, height, x, y) => tell({ x, y, width, height }));
