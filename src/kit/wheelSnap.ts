import type { ViewProps, ViewStyle } from 'react-native';

/** Phones snap by the scroll view's own `snapToInterval`. */
export const snapWheel: ViewStyle = {};
export const snapItem: ViewStyle = {};

export const useWheelKeys = (_step: (rows: number) => void): ViewProps => ({});
