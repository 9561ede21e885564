import type { ViewProps, ViewStyle } from 'react-native';

/** Phones need no styles: the scroll view's `snapToInterval` does the same. */
export const snapWheel: ViewStyle = {};
export const snapItem: ViewStyle = {};

export const useWheelKeys = (_step: (rows: number) => void): ViewProps => ({});
