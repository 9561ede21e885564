import type { ViewStyle } from 'react-native';

/** Leaves space for the `AddressBadge` at the edge of the card. */
export const CARD_STYLE: ViewStyle = { minHeight: 74, paddingStart: 28, justifyContent: 'center' };
