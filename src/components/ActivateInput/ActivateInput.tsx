import { type ComponentProps, useRef } from 'react';
import { useText } from '#/data/ui/useText';
import {
  SvCollapse,
  SvCurrencyNativeTextInput,
  SvInputFieldLabel,
  SvSwitch,
  SvText,
  SvView,
} from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/** `value` is the amount as typed. It is kept while the switch is off. */
export type ActivateInputValue = { value: string; active: boolean };

const SWITCH_EVERY = 750;

type ActivateInputProps = {
  value?: ActivateInputValue;
  onChange: (value: ActivateInputValue) => void;
  label?: string;
  tooltip?: string;
  /** Unit of the amount. */
  symbol?: string;
  CurrencyInputProps?: Partial<ComponentProps<typeof SvCurrencyNativeTextInput>>;
};

/** An optional amount: a switch with a field that is only expanded while the switch is on. */
export const ActivateInput = ({
  value: { value, active } = { value: '', active: false },
  onChange,
  label,
  tooltip,
  symbol,
  CurrencyInputProps,
}: ActivateInputProps) => {
  const text = useText();
  const lastSwitch = useRef(Number.NEGATIVE_INFINITY);

  /** A second press within `SWITCH_EVERY` milliseconds is an accidental double tap. */
  const toggle = () => {
    const now = performance.now();
    if (now - lastSwitch.current < SWITCH_EVERY) return;
    lastSwitch.current = now;
    onChange({ value, active: !active });
  };

  return (
    <SvView style={{ width: '100%' }}>
      <SvView style={GlobalStyles.flexRowBetween}>
        <SvInputFieldLabel
          label={label}
          info={tooltip}
          infoType="tooltip"
          IconProps={{ size: 14, iconColor: 'secondary' }}
        />
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp2]}>
          <SvText variant="overline-medium" color="textTitle">
            {text(active ? 'active' : 'inactive')}
          </SvText>
          <SvSwitch value={active} color="primary" aria-label={label} onChange={toggle} />
        </SvView>
      </SvView>
      <SvCollapse open={active}>
        <SvCurrencyNativeTextInput
          {...CurrencyInputProps}
          style={[GlobalStyles.mt2, CurrencyInputProps?.style]}
          value={value}
          endText={symbol}
          center={false}
          absolutePlaceholder
          absoluteTextCenter={false}
          noActions
          ltr
          onChange={(typed) => onChange({ value: typed ?? '', active: true })}
        />
      </SvCollapse>
    </SvView>
  );
};
