/*
 * Renders a pressable checkbox that flips its own tick at once and reports the new value a moment
 * later. The drawn state lives in `checked`, and an effect copies the `value` prop into it when
 * the prop changes. The outer pressable carries the role, state and spoken label, while the
 * visible row is hidden from screen readers.
 */
import { useEffect, useState } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { GlobalStyles } from '#/theme/globalStyles';
import { type FontSizeName, FontSizeStyles, type FontWeightName } from '#/theme/textVariants';
import type { ColorToken } from '#/theme/tokens';
import { SvIcon } from './SvIcon';
import { SvPressable } from './SvPressable';
import { textFlow } from './textFlow';

export type SvCheckboxProps = {
  value?: boolean;
  onChange?: (value: boolean) => void;
  label?: string;
  /** Accessible name, needed if the label is rendered outside the checkbox. */
  'aria-label'?: string;
  disabled?: boolean;
  color?: ColorToken;
  fontSize?: FontSizeName;
  fontWeight?: FontWeightName;
  /**
   * Edge of the icon. The touch area grows around the row as the icon shrinks: a size of 20 gives
   * (44 - 20) / 2 = 12 of slop per side, and from 44 upwards there is none.
   */
  size?: number;
  style?: StyleProp<ViewStyle>;
};

export const SvCheckbox = ({
  value = false,
  onChange,
  label,
  'aria-label': spokenLabel = label,
  disabled = false,
  color = 'textPrimary',
  fontSize = 'subtitle2',
  fontWeight = 'regular',
  size = 20,
  style,
}: SvCheckboxProps) => {
  const { colors, font } = useAppTheme();
  const [checked, setChecked] = useState(value);
  useEffect(() => setChecked(value), [value]);

  const press = () => {
    setChecked((current) => !current);
    // Deferring the call lets the flipped tick render before the parent's handler starts its work.
    // The reported value comes from the prop and the drawn one from the state, so the parent
    // should store what it receives to keep both equal.
    if (onChange) setTimeout(() => onChange(!value), 0);
  };
  const flow = textFlow({ children: label });

  return (
    <SvPressable
      role="checkbox"
      aria-checked={checked}
      aria-disabled={disabled}
      aria-label={spokenLabel}
      disabled={disabled}
      hitSlop={Math.max(0, (44 - size) / 2)}
      onPress={press}
      style={GlobalStyles.alignSelfStart}
    >
      <View
        aria-hidden
        pointerEvents="none"
        style={[
          GlobalStyles.flexRow,
          GlobalStyles.alignSelfStart,
          GlobalStyles.alignItemsCenter,
          style,
        ]}
      >
        <SvIcon
          name={checked ? 'check_box_Fill' : 'check_box_outline_blank'}
          size={size}
          color={checked ? colors.iconSuccess : colors.iconPrimary}
        />
        {label ? (
          <Text
            allowFontScaling={false}
            {...flow}
            style={[
              FontSizeStyles[fontSize],
              font(fontWeight),
              { color: colors[color], marginStart: 8, flexShrink: 1 },
              flow.style,
            ]}
          >
            {label}
          </Text>
        ) : null}
      </View>
    </SvPressable>
  );
};
