/*
 * Lays out radio buttons in a row and checks the one whose value equals `value`; the choice lives
 * in the parent, which receives the pressed value through `onChange`.
 */
import { GlobalStyles } from '#/theme/globalStyles';
import { SvRadioButton } from './SvRadioButton';
import { SvView } from './SvView';

export type RadioItem<Value extends string | number = string | number> = {
  value: Value;
  label: string;
};

export type SvRadioButtonGroupProps<Value extends string | number> = {
  items: RadioItem<Value>[];
  value?: Value;
  onChange?: (value: Value) => void;
};

/**
 * The key includes the type, so 1 and '1' can stand in one group. The strict comparison for
 * `checked` tells them apart too.
 */
export const SvRadioButtonGroup = <Value extends string | number>({
  items,
  value,
  onChange,
}: SvRadioButtonGroupProps<Value>) => (
  <SvView role="radiogroup" style={[GlobalStyles.flexRow, GlobalStyles.gp4]}>
    {items.map((item) => (
      <SvRadioButton
        key={`${typeof item.value} ${item.value}`}
        label={item.label}
        value={item.value}
        checked={item.value === value}
        onPress={() => onChange?.(item.value)}
      />
    ))}
  </SvView>
);
