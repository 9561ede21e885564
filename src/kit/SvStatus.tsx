/*
 * Draws a small badge: a text or any other node on a coloured box, with an optional icon after it.
 * The variant picks background, foreground and default icon from the lookup tables, and the size
 * picks height and corner radius. The colour tables hold token names, which the component turns
 * into real colours through the current theme on render.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { BASE_RADIUS } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { type IconName, SvIcon } from './SvIcon';
import { SvText, type SvTextProps } from './SvText';
import { SvView } from './SvView';

export type StatusVariant = 'error' | 'info' | 'primary' | 'success' | 'main' | 'primaryDark';
export type StatusSize = 'xs' | 'sm' | 'md';

/**
 * Typed over the whole variant union, so a new variant does not compile until it has an entry here
 * and in `STATUS_COLOR`.
 */
export const STATUS_BACKGROUND_COLOR: Record<StatusVariant, ColorToken> = {
  error: 'error50',
  info: 'backgroundSurfaceSecondary',
  primary: 'primary50',
  success: 'success50',
  main: 'primary600',
  primaryDark: 'secondary900',
};

export const STATUS_COLOR: Record<StatusVariant, ColorToken> = {
  error: 'textError',
  info: 'textPrimary',
  primary: 'textMain',
  success: 'textSuccess',
  main: 'textPrimary',
  primaryDark: 'textWhite',
};

/**
 * `main` and `primaryDark` have no default icon: for them `enableIcon` draws nothing unless `icon`
 * is passed too.
 */
export const STATUS_ICON: Partial<Record<StatusVariant, IconName>> = {
  error: 'warning',
  info: 'info',
  primary: 'info',
  success: 'check_circle',
};

export const STATUS_HEIGHT: Record<StatusSize, number> = { xs: 16, sm: 24, md: 32 };
export const STATUS_BORDER_RADIUS: Record<StatusSize, number> = {
  xs: BASE_RADIUS * 2,
  sm: BASE_RADIUS * 2,
  md: BASE_RADIUS * 2,
};

type SvStatusProps = {
  variant: StatusVariant;
  /**
   * A string or number is wrapped in `SvText`. Any other node is rendered as it is, without the
   * variant's text colour or `textProps`.
   */
  message?: ReactNode;
  textProps?: SvTextProps;
  size?: StatusSize;
  enableIcon?: boolean;
  icon?: IconName;
  /**
   * Goes on the coloured inner box after the computed styles, so it can override height or
   * background.
   */
  style?: StyleProp<ViewStyle>;
};

export const SvStatus = ({
  variant,
  message,
  textProps,
  size = 'md',
  enableIcon = false,
  icon = STATUS_ICON[variant],
  style,
}: SvStatusProps) => {
  const { colors } = useAppTheme();
  // Still a token name: `SvText` takes it in this form, while the icon gets the resolved
  // `colors[color]`.
  const color = STATUS_COLOR[variant];
  return (
    // Keeps the badge as wide as its content in a column, and vertically centred in a row.
    <SvView style={{ flexDirection: 'row', alignItems: 'center' }}>
      <SvView
        style={[
          {
            flexDirection: 'row',
            alignItems: 'center',
            justifyContent: 'space-between',
            paddingHorizontal: 8,
            gap: 4,
            height: STATUS_HEIGHT[size],
            borderRadius: STATUS_BORDER_RADIUS[size],
            backgroundColor: colors[STATUS_BACKGROUND_COLOR[variant]],
          },
          style,
        ]}
      >
        {typeof message === 'string' || typeof message === 'number' ? (
          <SvText variant="caption-regular" color={color} {...textProps}>
            {message}
          </SvText>
        ) : (
          message
        )}
        {enableIcon && icon ? <SvIcon name={icon} size={12} color={colors[color]} /> : null}
      </SvView>
    </SvView>
  );
};
