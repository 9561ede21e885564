/*
 * Supplies the layout parts that the currency and market avatars share. Texts and dividers go into
 * a line, lines are stacked beside an icon by the frame, and further content can follow
 * underneath.
 */
import type { ReactNode } from 'react';
import { SvDivider, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import type { TextVariant } from '#/theme/textVariants';
import type { ColorToken } from '#/theme/tokens';

/**
 * Upper limits, not fixed widths: a short text takes only the room it needs. Each text has its own
 * limit, so a line with two names can grow to 200 plus the divider and gaps.
 */
const WIDTH = { name: 100, symbol: 74 };

type AvatarTextProps = {
  kind: keyof typeof WIDTH;
  variant: TextVariant;
  color: ColorToken;
  children: string;
};

/** A name or symbol on a single line, truncated if it is too long. */
export const AvatarText = ({ kind, variant, color, children }: AvatarTextProps) => (
  <SvText variant={variant} color={color} numberOfLines={1} style={{ maxWidth: WIDTH[kind] }}>
    {children}
  </SvText>
);

export const AvatarDivider = () => <SvDivider orientation="vertical" size={8} color="border" />;

/** A row of texts and dividers. */
export const AvatarLine = ({ lowered, children }: { lowered?: boolean; children: ReactNode }) => (
  <SvView
    style={[
      GlobalStyles.flexRow,
      GlobalStyles.alignItemsCenter,
      GlobalStyles.gp1,
      lowered && { paddingTop: 2 },
    ]}
  >
    {children}
  </SvView>
);

type AvatarFrameProps = {
  icon: ReactNode;
  lines: ReactNode;
  /** Content below the icon and the lines. */
  below?: ReactNode;
};

/**
 * `below` is outside the row, so it starts at the edge of the icon and not at the edge of the
 * lines.
 */
export const AvatarFrame = ({ icon, lines, below }: AvatarFrameProps) => (
  <SvView style={GlobalStyles.alignItemsStart}>
    <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp2]}>
      {icon}
      <SvView style={GlobalStyles.alignItemsStart}>{lines}</SvView>
    </SvView>
    {below}
  </SvView>
);
