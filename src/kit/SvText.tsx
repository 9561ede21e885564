import type { ComponentProps, Ref } from 'react';
import { Text, type TextStyle } from 'react-native';
import { useAppTheme, useTextStyles } from '#/data/ui/useAppTheme';
import type { TextVariant } from '#/theme/textVariants';
import type { ColorToken } from '#/theme/tokens';
import { FitText } from './FitText';
import { lineBox, textFlow } from './textFlow';

export type SvTextProps = ComponentProps<typeof Text> & {
  ref?: Ref<Text>;
  variant?: TextVariant;
  color?: ColorToken;
  /** "left" is the start edge and "right" the end edge, in both languages. */
  textAlign?: 'left' | 'right' | 'center' | 'justify';
  /** Left-to-right text, for numbers, addresses and codes. */
  ltr?: boolean;
  /** A single line that takes the free space of its row. */
  noOverflow?: boolean;
  /** A single line whose font shrinks until it fits. */
  fitView?: boolean;
  uppercase?: boolean;
  forceEn?: boolean;
  useFa?: boolean;
  underlineWidth?: number;
  textDecorationColor?: ColorToken;
  lineHeight?: number;
};

export const SvText = ({
  variant = 'body2-regular',
  color = 'textPrimary',
  textAlign,
  ltr,
  noOverflow,
  fitView,
  uppercase,
  forceEn,
  useFa,
  underlineWidth,
  textDecorationColor = 'primary',
  lineHeight,
  numberOfLines,
  style,
  ...rest
}: SvTextProps) => {
  const { colors } = useAppTheme();
  const leftToRight = ltr || noOverflow;
  const textStyles = useTextStyles({
    variant,
    color,
    textAlign,
    uppercase,
    forceEn,
    useFa,
    ltr: leftToRight,
  });
  const flow = textFlow({ textAlign, ltr: leftToRight, children: rest.children });
  const underline: TextStyle | undefined = underlineWidth
    ? { textDecorationLine: 'underline', textDecorationColor: colors[textDecorationColor] }
    : undefined;
  const Element = fitView ? FitText : Text;

  return (
    <Element
      allowFontScaling={false}
      maxFontSizeMultiplier={1}
      {...flow}
      {...rest}
      numberOfLines={numberOfLines ?? (fitView || noOverflow ? 1 : undefined)}
      style={[
        textStyles,
        underline,
        noOverflow && { flex: 1 },
        lineHeight !== undefined && lineBox(lineHeight),
        flow.style,
        style,
      ]}
    />
  );
};
