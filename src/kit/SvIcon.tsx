/*
 * Draws a named glyph as an SVG path in one colour. `glyphOf` looks up the path data, and the
 * component chooses the fill and forwards the other props to `Svg`. The icon is hidden from screen
 * readers unless the caller overrides `aria-hidden`.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Path, Svg, type SvgProps } from 'react-native-svg';
import { FILLED_GLYPHS, OUTLINE_GLYPHS } from '#/assets/icons/glyphs';
import { useAppTheme } from '#/data/ui/useAppTheme';
import type { ColorToken } from '#/theme/tokens';

/**
 * `satisfies` checks the tokens while keeping the literal keys, from which `IconColor` is derived.
 */
export const COLORS_MAP = {
  primary: 'iconPrimary',
  secondary: 'iconSecondary',
  main: 'iconMain',
  main2: 'iconMain2',
  disabled: 'iconDisabled',
  title: 'textTitle',
} as const satisfies Record<string, ColorToken>;

export type IconColor = keyof typeof COLORS_MAP;
/** The known glyph names. Other strings are allowed too, because some names come from data. */
export type IconName =
  keyof typeof OUTLINE_GLYPHS | keyof typeof FILLED_GLYPHS | (string & Record<never, never>);

export type SvIconProps = Omit<SvgProps, 'color' | 'style' | 'name'> & {
  name: IconName;
  iconColor?: IconColor;
  /** A colour value, not a theme token. */
  color?: string;
  size?: number;
  /**
   * Forces the primary icon colour, even over `color`.
   */
  active?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Passed to icons by react-native-paper; ignored here. */
  direction?: unknown;
  /**
   * Taken out of the props like `direction`, so that neither reaches `Svg`.
   */
  allowFontScaling?: boolean;
};

/**
 * An unknown name gives undefined: the icon keeps its space but draws nothing, with a warning in
 * development builds only.
 */
const glyphOf = (name: string): string | undefined => {
  // The case-sensitive text `Fill` anywhere in the name selects the table, with no fallback to the
  // other one. `check_box_Fill` is looked up among the filled glyphs, `check_box_outline_blank`
  // among the outlines.
  const glyphs: Record<string, string> = name.includes('Fill') ? FILLED_GLYPHS : OUTLINE_GLYPHS;
  if (__DEV__ && !glyphs[name]) console.warn(`No glyph "${name}" in assets/icons`);
  return glyphs[name];
};

export const SvIcon = memo(
  ({
    name,
    iconColor = 'primary',
    color,
    size = 24,
    active,
    style,
    direction: _direction,
    allowFontScaling: _allowFontScaling,
    ...rest
  }: SvIconProps) => {
    const { colors } = useAppTheme();
    const fill = active ? colors.iconPrimary : (color ?? colors[COLORS_MAP[iconColor]]);
    return (
      <Svg
        aria-hidden
        {...rest}
        width={size}
        height={size}
        viewBox="0 -960 960 960"
        style={[{ flexShrink: 0 }, style]}
      >
        <Path d={glyphOf(name)} fill={fill} />
      </Svg>
    );
  },
);
