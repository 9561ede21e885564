import type { ViewStyle } from 'react-native';

/** Keeps the keyboard out of clipped content, once it has folded away. */
export const foldedStyle = (folded: boolean, duration: number): ViewStyle | undefined =>
  ({
    visibility: folded ? 'hidden' : 'inherit',
    transitionProperty: 'visibility',
    transitionDuration: `${folded ? duration : 0}ms`,
  }) as ViewStyle;
