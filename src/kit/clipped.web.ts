import type { ViewStyle } from 'react-native';

/** Not "hidden": browsers would scroll a hidden page into view when something in it is focused. */
export const CLIPPED = { overflow: 'clip' } as unknown as ViewStyle;
