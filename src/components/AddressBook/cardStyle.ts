import type { ViewStyle } from 'react-native';

/** Leaves room for the badge at its edge. */
export const CARD_STYLE: ViewStyle = { minHeight: 74, paddingStart: 28, justifyContent: 'center' };
