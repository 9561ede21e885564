/*
 * Renders a row of titles of which at most one is highlighted, exposed as a radio group. The
 * container owns the selected index; the items hold no state and only report presses. A press
 * updates the highlight first and tells the owner in the next animation frame.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import type { ColorToken } from '#/theme/tokens';
import { SvPressable } from './SvPressable';
import { SvText } from './SvText';
import { SvView } from './SvView';

type SwitchVariant = 'primary' | 'secondary' | 'tertiary';

/**
 * Looks for the selected item only. The others have a transparent background and secondary text in
 * every variant.
 */
const SELECTED: Record<SwitchVariant, { background: ColorToken; title: ColorToken }> = {
  primary: { background: 'primary', title: 'textButton' },
  secondary: { background: 'gray100', title: 'textPrimary' },
  tertiary: { background: 'surface', title: 'textMain' },
};

type SwitchControllerItemProps = {
  title: string;
  variant: SwitchVariant;
  isSelected: boolean;
  onPress: () => void;
};

const SwitchControllerItem = ({
  title,
  variant,
  isSelected,
  onPress,
}: SwitchControllerItemProps) => {
  // The table stores token names: the background is resolved through `colors`, while `SvText`
  // receives its token directly.
  const { colors } = useAppTheme();
  const look = SELECTED[variant];
  return (
    <SvPressable
      touchable
      role="radio"
      aria-checked={isSelected}
      hitSlop={{ top: 10, bottom: 10 }}
      onPress={onPress}
      style={{
        height: 24,
        minWidth: 64,
        paddingHorizontal: 8,
        borderRadius: 2,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: isSelected ? colors[look.background] : 'transparent',
      }}
    >
      <SvText variant="body2-medium" color={isSelected ? look.title : 'textSecondary'}>
        {title}
      </SvText>
    </SvPressable>
  );
};

type SvSwitchControllerProps = {
  /**
   * Without it the control renders as an empty frame.
   */
  values?: string[];
  /** The initial selection. Later changes are ignored: the control keeps its own state. */
  selectedIndex?: number;
  onChange?: (index: number) => void;
  variant?: SwitchVariant;
  /**
   * React keys, matched to `values` by index. Where one is missing the title is used, so titles
   * must then be unique.
   */
  keys?: string[];
  style?: StyleProp<ViewStyle>;
};

export const SvSwitchController = ({
  values,
  selectedIndex,
  onChange,
  variant = 'primary',
  keys,
  style,
}: SvSwitchControllerProps) => {
  const { colors } = useAppTheme();
  // Stays undefined when no initial index is given, and then no item is highlighted until the
  // first press.
  const [selected, setSelected] = useState(selectedIndex);
  return (
    <SvView
      role="radiogroup"
      style={[
        {
          flexDirection: 'row',
          padding: 2,
          borderRadius: 4,
          borderWidth: 1,
          borderColor: colors.border,
          backgroundColor: colors.backgroundSurfaceSecondary,
        },
        style,
      ]}
    >
      {values?.map((title, index) => (
        <SwitchControllerItem
          key={keys?.[index] ?? title}
          title={title}
          variant={variant}
          isSelected={index === selected}
          onPress={() => {
            // The owner's handler is put off to a frame callback, so slow work in it does not hold
            // up this press handler. Pressing the item that is already selected still reports its
            // index.
            setSelected(index);
            requestAnimationFrame(() => onChange?.(index));
          }}
        />
      ))}
    </SvView>
  );
};
