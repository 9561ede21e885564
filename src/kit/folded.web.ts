import type { ViewStyle } from 'react-native';

/** Makes collapsed content unreachable by keyboard once the animation has ended. */
export const foldedStyle = (folded: boolean, duration: number): ViewStyle | undefined =>
  ({
    visibility: folded ? 'hidden' : 'inherit',
    transitionProperty: 'visibility',
    transitionDuration: `${folded ? duration : 0}ms`,
  }) as ViewStyle;
