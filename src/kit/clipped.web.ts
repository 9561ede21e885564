import type { ViewStyle } from 'react-native';

/** Browsers scroll what is merely hidden into sight when it gets the focus, and shift the page. */
export const CLIPPED = { overflow: 'clip' } as unknown as ViewStyle;
