import { useAppTheme } from '#/data/ui/useAppTheme';
import { GlobalStyles } from '#/theme/globalStyles';
import { useIconLabel } from './iconLabels';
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
  /** Name of the field that the press changes, for the accessible label. */
  field?: string;
  onPress?: () => void;
};

/**
 * Icons with the accessible label of another name. The "visibility" icon means that the text is
 * visible: a press hides it, so the label is "Hide".
 */
const DOES: Record<string, string> = {
  add: 'increase',
  remove: 'decrease',
  visibility: 'visibility_off',
  visibility_off: 'visibility',
};

/** A pressable icon at one end of an input. */
export const ActionIcon = ({
  icon,
  side,
  size,
  withBorder = false,
  withPadding = true,
  disabled,
  field,
  onPress,
}: ActionIconProps) => {
  const { colors } = useAppTheme();
  const verb = useIconLabel(DOES[icon]);
  return (
    <SvView
      center
      style={[
        withPadding && GlobalStyles.px1,
        withBorder && { height: '100%', borderColor: colors.divider },
        withBorder && (side === 'end' ? { borderStartWidth: 1 } : { borderEndWidth: 1 }),
      ]}
    >
      <SvIconButton
        icon={icon}
        size={size}
        disabled={disabled}
        hitSlop={8}
        onPress={onPress}
        {...(verb && { 'aria-label': [verb, field].filter(Boolean).join(' ') })}
      />
    </SvView>
  );
};
