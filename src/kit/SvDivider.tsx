/*
 * Draws a separator as a single coloured view, with the caller's style last so that it can
 * override the colour and dimensions.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import type { ColorToken } from '#/theme/tokens';

export type SvDividerProps = {
  orientation?: 'horizontal' | 'vertical';
  /** Thickness of a horizontal line, length of a vertical one. */
  size?: number;
  color?: ColorToken;
  useView?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const SvDivider = ({
  orientation = 'horizontal',
  size = 1,
  color = 'divider',
  style,
}: SvDividerProps) => {
  const { colors } = useAppTheme();
  // A horizontal line sets no width and leaves it to the layout. A vertical one needs a `size` or
  // `style` for its length, as the default is 1.
  const line = orientation === 'vertical' ? { width: 1, height: size } : { height: size };
  return <View style={[{ backgroundColor: colors[color] }, line, style]} />;
};
