import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvAvatar, SvView } from '#/kit';
import type { ColorToken } from '#/theme/tokens';
import { type AvatarSize, ICON_SIZE, LARGE_ICON_SIZE } from './sizes';

const OVERLAP = 4;

type BorderProps = {
  /** Set if the avatar is on a "paper" background instead of a surface. */
  paperBorder?: boolean;
  borderColor?: ColorToken;
};

/** The border has the colour of the background, so that it looks like a gap between the icons. */
const useBorder = ({ paperBorder, borderColor }: BorderProps) => {
  const { colors } = useAppTheme();
  return { color: colors[borderColor ?? (paperBorder ? 'backgroundPaper' : 'surface')] };
};

type AvatarIconProps = BorderProps & {
  logo: string;
  quoteLogo?: string;
  size?: AvatarSize;
  largeIcon?: boolean;
  /** Also shows the border around a large icon. */
  showBorder?: boolean;
};

export const AvatarIcon = ({
  logo,
  quoteLogo,
  size = 'md',
  largeIcon,
  showBorder,
  ...borderProps
}: AvatarIconProps) => {
  const border = useBorder(borderProps);
  const quoteIcon = <SvAvatar src={quoteLogo} size={ICON_SIZE[size] + 1} border={border} />;

  if (largeIcon && quoteLogo) {
    const side = LARGE_ICON_SIZE[size];
    return (
      <SvView style={{ width: side, height: side }}>
        <SvAvatar src={logo} size={side} border={showBorder ? border : undefined} />
        <SvView style={{ position: 'absolute', bottom: -1, end: -OVERLAP }}>{quoteIcon}</SvView>
      </SvView>
    );
  }
  return (
    <SvView row style={{ alignItems: 'center' }}>
      <SvAvatar src={logo} size={largeIcon ? LARGE_ICON_SIZE[size] : ICON_SIZE[size]} />
      {quoteLogo ? <SvView style={{ marginStart: -OVERLAP }}>{quoteIcon}</SvView> : null}
    </SvView>
  );
};

type AvatarListIconProps = BorderProps & { logoList: string[]; size?: AvatarSize };

/** A row of icons, each overlapping the previous one. */
export const AvatarListIcon = ({ logoList, size = 'md', ...borderProps }: AvatarListIconProps) => {
  const border = useBorder(borderProps);
  return (
    <SvView row style={{ alignItems: 'center' }}>
      {logoList.map((logo, index) => (
        <SvView key={`${index} ${logo}`} style={index > 0 && { marginStart: -OVERLAP }}>
          <SvAvatar src={logo} size={ICON_SIZE[size] + (index > 0 ? 1 : 0)} border={border} />
        </SvView>
      ))}
    </SvView>
  );
};
