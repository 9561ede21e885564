/*
 * Draws a colored bar below a text as a view of its own, which allows any thickness and a gap.
 * `alignSelf` keeps the block, and so the bar, from stretching to the parent's width.
 */
import { useAppTheme } from '#/data/ui/useAppTheme';
import type { ColorToken } from '#/theme/tokens';
import { SvText, type SvTextProps } from './SvText';
import { SvView } from './SvView';

type SvUnderlineTextProps = Omit<SvTextProps, 'underlineWidth'> & {
  /**
   * Height of the bar. It is not passed on to the text, where it would switch on a second
   * underline.
   */
  underlineWidth?: number;
  underlineColor?: ColorToken;
  disableGap?: boolean;
};

export const SvUnderlineText = ({
  underlineWidth = 3,
  underlineColor = 'primary',
  disableGap = false,
  ...textProps
}: SvUnderlineTextProps) => {
  const { colors } = useAppTheme();
  return (
    <SvView style={{ alignSelf: 'flex-start', gap: disableGap ? 0 : 8 }}>
      <SvText {...textProps} />
      <SvView style={{ height: underlineWidth, backgroundColor: colors[underlineColor] }} />
    </SvView>
  );
};
