/*
 * Draws a decorative line, either as one solid bar or as a row or column of small views. The
 * dashed form measures its container on layout, keeps the length in state and derives the number
 * of dashes from it, so it adapts when the container is resized.
 */
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';

type DashLineProps = {
  axis?: 'horizontal' | 'vertical';
  type?: 'dash' | 'solid';
  /**
   * Together with `dashGap` this must be above zero, as the sum divides the measured length.
   */
  dashLength?: number;
  dashGap?: number;
  dashThickness?: number;
  /** A colour value, not a theme token. */
  dashColor?: string;
  /**
   * Applied to the dashes or the bar, after their own size and colour. A dash length changed here
   * is not included in the count.
   */
  dashStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

export const DashLine = ({
  axis = 'horizontal',
  type = 'dash',
  dashLength = 4,
  dashGap = 2,
  dashThickness = 1,
  dashColor,
  dashStyle,
  style,
}: DashLineProps) => {
  const { colors } = useAppTheme();
  // Zero until the first layout, so no dashes are drawn before it. A width of 100 then gives
  // ceil(100 / (4 + 2)) = 17 dashes, the last one ending at 16 * 6 + 4 = 100.
  const [length, setLength] = useState(0);
  const across = axis === 'horizontal';
  const backgroundColor = dashColor ?? colors.divider;
  // Without `flexShrink: 0`, dashes that exceed the container could be squeezed instead of keeping
  // their length.
  const dash: ViewStyle = across
    ? { width: dashLength, height: dashThickness, marginEnd: dashGap, flexShrink: 0 }
    : { width: dashThickness, height: dashLength, marginBottom: dashGap, flexShrink: 0 };
  const bar: ViewStyle = across
    ? { width: '100%', height: dashThickness }
    : { width: dashThickness, flexGrow: 1 };

  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent: { layout } }) => setLength(across ? layout.width : layout.height)}
      style={[{ flexDirection: across ? 'row' : 'column' }, style]}
    >
      {type === 'dash' ? (
        Array.from({ length: Math.ceil(length / (dashLength + dashGap)) }, (_, index) => (
          <View key={index} style={[dash, { backgroundColor }, dashStyle]} />
        ))
      ) : (
        <View style={[bar, { backgroundColor }, dashStyle]} />
      )}
    </View>
  );
};
