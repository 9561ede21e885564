import type { ViewStyle } from 'react-native';

/** Phones skip clipped content by its `aria-hidden` alone. */
export const foldedStyle = (_folded: boolean, _duration: number): ViewStyle | undefined =>
  undefined;
