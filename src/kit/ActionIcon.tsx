import { useAppTheme } from '#/data/device/useAppTheme';
import { GlobalStyles } from '#/theme/globalStyles';
import type { IconName } from './SvIcon';
import { SvIconButton } from './SvIconButton';
import { SvView } from './SvView';

type ActionIconProps = {
  icon: IconName;
  side: 'start' | 'end';
  size?: number;
  withBorder?: boolean;
  withPadding?: boolean;
  disabled?: boolean;
  onPress?: () => void;
};

/** A pressable icon at one end of an input. */
export const ActionIcon = ({
  icon,
  side,
  size,
  withBorder = false,
  withPadding = true,
  disabled,
  onPress,
}: ActionIconProps) => {
  const { colors } = useAppTheme();
  return (
    <SvView
      center
      style={[
        withPadding && GlobalStyles.px1,
        withBorder && { height: '100%', borderColor: colors.divider },
        withBorder && (side === 'end' ? { borderStartWidth: 1 } : { borderEndWidth: 1 }),
      ]}
    >
      <SvIconButton icon={icon} size={size} disabled={disabled} hitSlop={8} onPress={onPress} />
    </SvView>
  );
};
