/*
 * Puts an icon circle and its caption into one `SvPressable`, so both share a press handler and a
 * single accessible name, taken from `title`. The circle is filled with the theme's paper colour,
 * whereas `color` affects the icon and not the caption.
 */
import { useAppTheme } from '#/data/ui/useAppTheme';
import { GlobalStyles } from '#/theme/globalStyles';
import { type IconName, SvIcon } from './SvIcon';
import { SvPressable, type SvPressableProps } from './SvPressable';
import { SvText } from './SvText';
import { SvView } from './SvView';

export type SvActionButtonProps = {
  icon: IconName;
  color?: string;
  title?: string;
  /**
   * Diameter of the circle, whose radius is half of it; the icon stays at 24 whatever is given.
   */
  size?: number;
  onPress?: SvPressableProps['onPress'];
};

/** A round icon button with a caption below, which is pressable too. */
export const SvActionButton = ({ icon, color, title, size = 40, onPress }: SvActionButtonProps) => {
  const { colors } = useAppTheme();
  return (
    <SvPressable
      touchable
      aria-label={title}
      onPress={onPress}
      style={[GlobalStyles.flexColCenter, GlobalStyles.gp2]}
    >
      <SvView
        center
        style={{
          width: size,
          height: size,
          borderRadius: size / 2,
          backgroundColor: colors.backgroundPaper,
        }}
      >
        <SvIcon name={icon} color={color} size={24} />
      </SvView>
      <SvText variant="caption-regular" color="textSecondary">
        {title}
      </SvText>
    </SvPressable>
  );
};
