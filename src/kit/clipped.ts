import type { ViewStyle } from 'react-native';

/** For the frame of a pager, whose other pages stand beside it. */
export const CLIPPED: ViewStyle = { overflow: 'hidden' };
