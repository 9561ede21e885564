/*
 * Wraps an icon or custom children in a small pressable square. The spoken label is derived from
 * the icon unless the caller passes an `aria-label`. Fills are layered in the style array, so
 * `background` gives way to the contained grey, that to the primary colour, and all of them to the
 * caller's `style`.
 */
import type { ReactNode } from 'react';
import { useAppTheme } from '#/data/ui/useAppTheme';
import type { ColorToken } from '#/theme/tokens';
import { DeviceFunction } from '#/utils/deviceFunction';
import { useIconLabel } from './iconLabels';
import { type IconColor, type IconName, SvIcon, type SvIconProps } from './SvIcon';
import { SvPressable, type SvPressableProps } from './SvPressable';

export type SvIconButtonProps = Omit<SvPressableProps, 'children' | 'touchable'> & {
  icon?: IconName;
  /**
   * Size of the glyph only. The button stays 24 by 24 unless `style` changes it, and the default
   * `hitSlop` of 5 extends the touch area to 34.
   */
  size?: number;
  variant?: 'simple' | 'contained' | 'outlined';
  /**
   * Gives the same fill as the `contained` variant, but also raises the pressed opacity from 0.4
   * to 0.88.
   */
  contained?: boolean;
  primary?: boolean;
  background?: ColorToken;
  /** A colour value that takes precedence over all other colours of the icon. */
  color?: string;
  iconColor?: IconColor;
  /**
   * Spread last onto the icon, so it can replace the name, size and colours set by the button.
   */
  iconProps?: Partial<SvIconProps>;
  children?: ReactNode;
  /**
   * Pulls the button outwards on that side by a negative margin. A glyph of 16 in a box of 24 has
   * (24 - 16) / 2 = 4 of space on each side, so the default `edgeSize` lines the glyph up with the
   * container's edge.
   */
  edge?: 'start' | 'end';
  edgeSize?: number;
  /** Mirrors the icon in English. */
  withDirectionCheck?: boolean;
};

export const SvIconButton = ({
  icon,
  size = 16,
  variant = 'simple',
  contained = false,
  primary = false,
  background = 'transparent',
  color,
  iconColor,
  iconProps,
  children,
  disabled = false,
  edge,
  edgeSize = 4,
  withDirectionCheck = false,
  hitSlop = 5,
  onPress,
  style,
  ...rest
}: SvIconButtonProps) => {
  const { colors } = useAppTheme();
  const label = useIconLabel(icon);
  return (
    <SvPressable
      touchable
      aria-label={label}
      {...rest}
      activeOpacity={contained ? 0.88 : 0.4}
      hitSlop={hitSlop}
      disabled={disabled}
      onPress={(event) => {
        if (!disabled) onPress?.(event);
      }}
      style={[
        { width: 24, height: 24, borderRadius: 4, alignItems: 'center', justifyContent: 'center' },
        withDirectionCheck && !DeviceFunction.isRTL() && { transform: [{ scaleX: -1 }] },
        { backgroundColor: colors[background] },
        (contained || variant === 'contained') && { backgroundColor: colors.gray200 },
        variant === 'outlined' && { borderWidth: 0.5, borderColor: colors.border },
        primary && { backgroundColor: colors.primary },
        edge === 'start' && { marginStart: -edgeSize },
        edge === 'end' && { marginEnd: -edgeSize },
        style,
      ]}
    >
      {children ??
        (icon ? (
          <SvIcon
            name={icon}
            size={size}
            color={color ?? (primary ? colors.textButton : undefined)}
            iconColor={disabled ? 'disabled' : iconColor}
            {...iconProps}
          />
        ) : null)}
    </SvPressable>
  );
};
