import type { ComponentProps } from 'react';
import { SvCurrencyNativeTextInput, SvSlider, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

type AmountWithSliderInputProps = {
  inputProps: ComponentProps<typeof SvCurrencyNativeTextInput>;
  sliderProps: ComponentProps<typeof SvSlider>;
};

/** Steps of a track may come out a hair below the whole number they stand for. */
const HAIR = 1e-6;

/** A whole number, typed or slid to. */
export const AmountWithSliderInput = ({ inputProps, sliderProps }: AmountWithSliderInputProps) => (
  <SvView style={GlobalStyles.gp2}>
    <SvCurrencyNativeTextInput {...inputProps} />
    <SvSlider
      {...sliderProps}
      onChange={(value) => sliderProps.onChange?.(Math.floor(value + HAIR))}
    />
  </SvView>
);
