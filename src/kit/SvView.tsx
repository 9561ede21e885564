/*
 * Renders a native view whose common styles are switched on by props. The order of the style list
 * sets their strength: the caller's `style` overrides the styles from props before it, and the
 * direction set by `ltr` overrides even that.
 */
import type { ComponentProps, Ref } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { BASE_RADIUS, BASE_SPACE, GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { DeviceFunction } from '#/utils/deviceFunction';

export type SvViewProps = ComponentProps<typeof View> & {
  ref?: Ref<View>;
  /**
   * Top margin in units of the base space, not in points.
   */
  mt?: number;
  center?: boolean;
  bordered?: boolean;
  bottomBorder?: boolean;
  /**
   * Widens the view by two base spaces on each side through negative margins, which cancels a
   * parent's padding of that size.
   */
  fullWidth?: boolean;
  flex?: number;
  row?: boolean;
  /** Only "surface" has an effect. */
  bgColor?: ColorToken;
  /** A row that runs from left to right in both languages. */
  ltr?: boolean;
  style?: StyleProp<ViewStyle>;
};

const HAIRLINE = 0.5;

export const SvView = ({
  mt = 0,
  center,
  bordered,
  bottomBorder,
  fullWidth,
  flex,
  row,
  bgColor,
  ltr,
  style,
  ...rest
}: SvViewProps) => {
  const { colors } = useAppTheme();
  // A plain row is mirrored in a right-to-left layout, so `ltr` needs the reversed row there to
  // run from left to right.
  return (
    <View
      {...rest}
      style={[
        center && { alignItems: 'center', justifyContent: 'center' },
        bordered && {
          borderWidth: HAIRLINE,
          borderColor: colors.divider,
          paddingVertical: BASE_SPACE / 2,
          paddingHorizontal: BASE_SPACE,
          borderRadius: BASE_RADIUS / 2,
        },
        bottomBorder && { borderBottomWidth: HAIRLINE, borderBottomColor: colors.divider },
        fullWidth && { marginHorizontal: -2 * BASE_SPACE },
        flex !== undefined && { flex },
        row && GlobalStyles.flexRow,
        {
          marginTop: mt * BASE_SPACE,
          backgroundColor: bgColor === 'surface' ? colors.surface : undefined,
        },
        style,
        ltr && (DeviceFunction.isRTL() ? GlobalStyles.flexRowReverse : GlobalStyles.flexRow),
      ]}
    />
  );
};
