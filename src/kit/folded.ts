import type { ViewStyle } from 'react-native';

/** No style needed on phones: `aria-hidden` alone makes screen readers skip collapsed content. */
export const foldedStyle = (_folded: boolean, _duration: number): ViewStyle | undefined =>
  undefined;
