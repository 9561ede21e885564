/*
 * Draws a person icon on a round background. The radius is half the diameter, for example 16 for
 * `sm`, which makes the square a circle.
 */
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvIcon, SvView } from '#/kit';

/** Diameters in points. */
export const USER_ICON_SIZE = { sm: 32, md: 40 } as const;

/**
 * `iconSize` isn't derived from `size`: a larger circle needs a larger icon passed along.
 */
type UserIconProps = { size?: keyof typeof USER_ICON_SIZE; iconSize?: number };

export const UserIcon = ({ size = 'sm', iconSize }: UserIconProps) => {
  const { colors } = useAppTheme();
  const diameter = USER_ICON_SIZE[size];
  return (
    <SvView
      center
      style={{
        width: diameter,
        height: diameter,
        borderRadius: diameter / 2,
        backgroundColor: colors.primary500,
      }}
    >
      <SvIcon name="person_Fill" size={iconSize} color={colors.primary50} />
    </SvView>
  );
};
