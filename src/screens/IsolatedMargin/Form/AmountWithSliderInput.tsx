import type { ComponentProps } from 'react';
import { SvCurrencyNativeTextInput, SvSlider, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

type AmountWithSliderInputProps = {
  inputProps: ComponentProps<typeof SvCurrencyNativeTextInput>;
  sliderProps: ComponentProps<typeof SvSlider>;
};

/** Tolerance for rounding errors: a slider step may be slightly below its whole number. */
const HAIR = 1e-6;

/** A field and a slider for a whole number. */
export const AmountWithSliderInput = ({ inputProps, sliderProps }: AmountWithSliderInputProps) => (
  <SvView style={GlobalStyles.gp2}>
    <SvCurrencyNativeTextInput {...inputProps} />
    <SvSlider
      {...sliderProps}
      onChange={(value) => sliderProps.onChange?.(Math.floor(value + HAIR))}
    />
  </SvView>
);
