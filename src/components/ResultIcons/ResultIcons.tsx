/*
 * Two ready-made result badges, one for success and one for failure, that differ only in icon and
 * colours. Both are drawn by the same private component.
 */
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvIcon, SvView } from '#/kit';
import type { ColorToken } from '#/theme/tokens';

type BadgeProps = { icon: string; disc: ColorToken; halo: ColorToken };

/**
 * Each radius is half the side, 40 of 80 and 15 of 30, which makes both views circles.
 */
const Badge = ({ icon, disc, halo }: BadgeProps) => {
  const { colors } = useAppTheme();
  return (
    <SvView
      center
      style={{ width: 80, height: 80, borderRadius: 40, backgroundColor: colors[halo] }}
    >
      <SvView
        center
        style={{ width: 30, height: 30, borderRadius: 15, backgroundColor: colors[disc] }}
      >
        <SvIcon name={icon} size={20} color={colors.white} />
      </SvView>
    </SvView>
  );
};

export const SuccessIcon = () => <Badge icon="check" disc="success" halo="success50" />;

export const FailIcon = () => <Badge icon="close" disc="error" halo="error50" />;
