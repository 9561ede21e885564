/*
 * Renders an empty vertical gap, 16 points high unless `size` or `style` says otherwise.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { SvView } from './SvView';

export type SvItemSeparatorProps = { size?: number; style?: StyleProp<ViewStyle> };

export const SvItemSeparator = ({ size = 16, style }: SvItemSeparatorProps) => (
  <SvView style={[{ height: size }, style]} />
);
