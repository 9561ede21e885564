import type { ViewStyle } from 'react-native';

/** For the frame of a pager, which hides the pages beside the current one. */
export const CLIPPED: ViewStyle = { overflow: 'hidden' };
