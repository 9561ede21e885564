/*
 * Renders a text button as an outer view, which carries the background, border and margins, around
 * a ripple that takes the presses and an inner row with the icon and label or a loader. Size,
 * variant and colour pick their values from the lookup tables, and later style entries override
 * earlier ones, so the order of the arrays is part of the behaviour. A press passes two gates: the
 * ripple is disabled until the button stands still, and the handler then checks `loading` and the
 * store's `appLoading`.
 */
import { type ComponentProps, use } from 'react';
import {
  type GestureResponderEvent,
  type Insets,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { getState } from '#/state/access';
import { BASE_RADIUS } from '#/theme/globalStyles';
import { TouchableRipple } from '#/theme/paper';
import type { FontWeightName } from '#/theme/textVariants';
import type { ColorToken } from '#/theme/tokens';
import { useStandsStill } from '#/utils/secondTap';
import { StylesUtils } from '#/utils/styleUtils';
import { FitText } from './FitText';
import { HitArea, hitAreaHolder, stopPressPropagation, usePressRole } from './pressTree';
import { type IconName, SvIcon } from './SvIcon';
import { SvLoader } from './SvLoader';
import { InSheet } from './sheet/inSheet';

export type ButtonSize = 'xsm' | 'sm' | 'md' | 'lg' | 'xl' | 'xxl';
export type ButtonVariant = 'contained' | 'outlined' | 'text' | 'link';
export type ButtonColor = 'primary' | 'secondary' | 'error' | 'success' | 'tertiary';

type SizeStyle = { minWidth?: number; height: number };

/**
 * Applied to both the outer view and the inner row, so the two keep the same minimum width and,
 * apart from the outlined variant, the same height.
 */
export const BUTTON_HEIGHT_SIZE_MAP: Record<ButtonSize, SizeStyle> = {
  xsm: { height: 24 },
  sm: { height: 32 },
  md: { height: 40, minWidth: 90 },
  lg: { height: 44, minWidth: 116 },
  xl: { height: 48, minWidth: 156 },
  xxl: { height: 56, minWidth: 156 },
};

export const BUTTON_FONT_STYLE_MAP: Record<ButtonSize, TextStyle> = {
  xsm: { fontSize: 12, lineHeight: 20, paddingBottom: 2 },
  sm: { fontSize: 14, lineHeight: 22 },
  md: { fontSize: 16, lineHeight: 28 },
  lg: { fontSize: 18, lineHeight: 26 },
  xl: { fontSize: 18, lineHeight: 26 },
  xxl: { fontSize: 24, lineHeight: 36 },
};

/**
 * Sizes without an entry use `DEFAULT_ICON_SIZE`.
 */
export const BUTTON_ICON_SIZE_MAP: Partial<Record<ButtonSize, number>> = { xsm: 16, sm: 18 };
const DEFAULT_ICON_SIZE = 20;

/**
 * For the variants without a fill, whose label stands directly on the page and needs a colour of
 * its own.
 */
const PLAIN_TEXT_COLORS: Record<ButtonColor, ColorToken> = {
  primary: 'textMain',
  secondary: 'textTitle',
  error: 'textError',
  success: 'textSuccess',
  tertiary: 'textMain',
};

export const BUTTON_TEXT_COLOR_MAP: Record<ButtonVariant, Record<ButtonColor, ColorToken>> = {
  contained: {
    primary: 'textButton',
    secondary: 'textButtonSecondary',
    error: 'textWhite',
    success: 'textWhite',
    tertiary: 'textMain',
  },
  outlined: PLAIN_TEXT_COLORS,
  text: PLAIN_TEXT_COLORS,
  link: PLAIN_TEXT_COLORS,
};

/**
 * Used for the `text` and `outlined` variants; the other two leave the colour to the ripple
 * component.
 */
export const BUTTON_RIPPLE_COLOR_MAP: Record<ButtonColor, ColorToken> = {
  primary: 'primary',
  secondary: 'secondary',
  error: 'error',
  success: 'success',
  tertiary: 'primary300',
};

/**
 * Also the opacity of the background of a disabled button, not just of the ripple.
 */
const RIPPLE_ALPHA = 0.12;
const DISABLED_ALPHA = 0.3;
const LEAST_TARGET = 44;

/**
 * These go to the ripple through `rest`. A caller can replace `aria-busy` and `aria-label`, which
 * are set before the spread, but not `aria-disabled`, which comes after it.
 */
type TouchableProps = Omit<
  ComponentProps<typeof TouchableRipple>,
  'children' | 'style' | 'onPress' | 'hitSlop'
>;

export type SvButton2Props = TouchableProps & {
  /**
   * Limited to text because the parts are joined into the accessible name while loading: `['Buy ',
   * 5]` is announced as "Buy 5".
   */
  children?: string | number | (string | number)[];
  variant?: ButtonVariant;
  color?: ButtonColor;
  size?: ButtonSize;
  bgColor?: ColorToken;
  /**
   * `isBuy` and `isSell` choose a green or red token only if `bgColor` is absent, and `isBuy` wins
   * if both are set. The label turns white either way, whatever `textColor` or `labelStyle` says.
   */
  isBuy?: boolean;
  isSell?: boolean;
  textColor?: ColorToken;
  fontWeight?: FontWeightName;
  icon?: IconName;
  endIcon?: IconName;
  loading?: boolean;
  disabled?: boolean;
  fullWidth?: boolean;
  /**
   * Sets 84 on the outer view, where it also beats `noMinWidth`. The inner row keeps the minimum
   * of its size unless `noMinWidth` is given.
   */
  minWidth?: boolean;
  noMinWidth?: boolean;
  withPaddingX?: boolean;
  /**
   * Pulls the button outwards on that side by `edgeSize`, through a negative margin, so that its
   * content can line up with its surroundings.
   */
  edge?: 'start' | 'end';
  edgeSize?: number;
  /**
   * Replaces the height of the size with a fixed 21 in both views. The touch area is still
   * computed from the size's height.
   */
  noHeight?: boolean;
  hitSlop?: number | Insets;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  /**
   * Not called while `loading` or `appLoading` is set, although the button isn't marked as
   * disabled then.
   */
  onPress?: (event: GestureResponderEvent) => void;
};

export const SvButton2 = ({
  children,
  variant = 'contained',
  color = 'primary',
  size = 'md',
  bgColor,
  isBuy,
  isSell,
  textColor,
  fontWeight = 'medium',
  icon,
  endIcon,
  loading = false,
  disabled = false,
  fullWidth,
  minWidth,
  noMinWidth,
  withPaddingX,
  edge,
  edgeSize = 4,
  noHeight,
  hitSlop,
  style,
  contentStyle,
  labelStyle,
  onPress,
  role,
  ...rest
}: SvButton2Props) => {
  const { colors, font } = useAppTheme();
  const pressRole = usePressRole(role);
  // While this is false the button is disabled but looks normal, since `dimmed` and the label
  // colour depend on the `disabled` prop alone.
  const standsStill = useStandsStill(use(InSheet));

  const filled = variant === 'contained';
  // The border takes 1 at the top and 1 at the bottom, so the inner row is made 2 lower: 38 within
  // 40 for `md`.
  const outlined = variant === 'outlined';
  // The `text` and `link` variants have no fill to grey out, so when disabled only their label and
  // icon fade.
  const dimmed = disabled && (filled || outlined);
  const sizeStyle = BUTTON_HEIGHT_SIZE_MAP[size];
  const labelToken = textColor ?? BUTTON_TEXT_COLOR_MAP[variant][color];
  const background = bgColor ?? (isBuy ? 'success' : isSell ? 'error' : undefined);
  // Later entries win: the disabled colour replaces the token, `labelStyle` can replace that, and
  // white for buy and sell comes last. It is flattened to a single object because the icon reads
  // its final `color`.
  const label = StyleSheet.flatten<TextStyle>([
    BUTTON_FONT_STYLE_MAP[size],
    { color: colors[labelToken], textAlign: 'center' },
    font(variant === 'link' ? 'medium' : fontWeight),
    disabled && { color: StylesUtils.convertHexToRgba(colors.textPrimary, DISABLED_ALPHA) },
    labelStyle,
    (isBuy || isSell) && { color: colors.textWhite },
  ]);
  // One icon is shown at most, and `icon` wins. The row is reversed whenever `endIcon` is given,
  // so with both set it is `icon` that appears after the label.
  const shownIcon = icon ?? endIcon;
  // Widens the touch area of low buttons to 44: a height of 24 gets (44 - 24) / 2 = 10 on each
  // side. For `xl`, 48 high, the result would be negative and is raised to 0.
  const slop = hitSlop ?? Math.max(0, (LEAST_TARGET - sizeStyle.height) / 2);

  return (
    <View
      {...stopPressPropagation}
      style={[
        {
          borderRadius: BASE_RADIUS * 2,
          justifyContent: 'center',
          backgroundColor: filled ? colors.primary : 'transparent',
        },
        outlined && { borderWidth: 1, borderColor: colors.border },
        sizeStyle,
        noHeight && { height: 21 },
        background && { backgroundColor: colors[background] },
        fullWidth && { width: '100%' },
        noMinWidth && { minWidth: 'auto' },
        minWidth && { minWidth: 84 },
        dimmed && {
          backgroundColor: StylesUtils.convertHexToRgba(colors.opWhite, RIPPLE_ALPHA),
        },
        edge === 'end' && { marginEnd: -edgeSize },
        edge === 'start' && { marginStart: -edgeSize },
        style,
      ]}
    >
      <TouchableRipple
        borderless
        rippleColor={
          variant === 'text' || outlined
            ? StylesUtils.convertHexToRgba(colors[BUTTON_RIPPLE_COLOR_MAP[color]], RIPPLE_ALPHA)
            : undefined
        }
        aria-busy={loading}
        // The loader replaces the label, so the button needs an accessible name.
        aria-label={loading ? [children].flat().join('') : undefined}
        {...rest}
        role={pressRole}
        hitSlop={slop}
        disabled={disabled || !standsStill}
        aria-disabled={disabled || !standsStill}
        onPress={(event) => {
          // A second press can come before the loading overlay of the first one is rendered.
          if (!loading && !getState().App.appLoading) onPress?.(event);
        }}
        style={[{ borderRadius: BASE_RADIUS * 2 }, hitAreaHolder]}
      >
        <View
          style={[
            { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
            sizeStyle,
            outlined && { height: sizeStyle.height - 2 },
            noHeight && { height: 21 },
            noMinWidth && { minWidth: 'auto' },
            endIcon !== undefined && { flexDirection: 'row-reverse' },
            ((size === 'sm' && variant === 'text') || withPaddingX) && { paddingHorizontal: 8 },
            contentStyle,
          ]}
        >
          <HitArea slop={slop} />
          {loading ? (
            <SvLoader color={labelToken} size={Math.min(32, sizeStyle.height)} />
          ) : (
            <>
              {shownIcon ? (
                <SvIcon
                  name={shownIcon}
                  size={BUTTON_ICON_SIZE_MAP[size] ?? DEFAULT_ICON_SIZE}
                  color={label.color as string}
                />
              ) : null}
              {children === undefined || children === '' ? null : (
                <FitText
                  allowFontScaling={false}
                  maxFontSizeMultiplier={1}
                  selectable={false}
                  numberOfLines={1}
                  style={label}
                >
                  {children}
                </FitText>
              )}
            </>
          )}
        </View>
      </TouchableRipple>
    </View>
  );
};
