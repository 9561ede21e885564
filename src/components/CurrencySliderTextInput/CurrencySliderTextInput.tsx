/*
 * Joins a currency field and a slider that both report through the same `onChange`, so the parent
 * receives one amount string whichever control was used. The field passes on what was typed, while
 * the slider's percentage is first turned into an amount.
 */
import { SvCurrencyNativeTextInput, SvSlider, SvView } from '#/kit';
import type { SvCurrencyNativeTextInputProps } from '#/kit/SvCurrencyNativeTextInput';
import { GlobalStyles } from '#/theme/globalStyles';
import { MathLib, toPlainText } from '#/utils/mathLib';

type CurrencySliderTextInputProps = Omit<
  SvCurrencyNativeTextInputProps,
  'onChange' | 'precision'
> & {
  /** The amount at the end of the slider. */
  totalValue?: number;
  side?: 'BUY' | 'SELL';
  precision?: number;
  onChange: (amount: string) => void;
};

/** An amount field with a slider that sets the amount to a percentage of `totalValue`. */
export const CurrencySliderTextInput = ({
  totalValue,
  side,
  precision,
  onChange,
  ...inputProps
}: CurrencySliderTextInputProps) => {
  const chooseShare = (percent: number) => {
    // 25 percent of a total of 200 gives 25 * 200 / 100 = 50. A missing total counts as 0, so
    // every percentage then gives 0.
    const amount = MathLib.div(MathLib.mul(percent, totalValue || 0), 100);
    // Only `undefined` skips the rounding step, because a precision of 0 is a valid setting.
    onChange(
      precision === undefined ? toPlainText(amount) : MathLib.applyPrecision(amount, precision),
    );
  };
  return (
    <SvView style={GlobalStyles.gp3}>
      <SvCurrencyNativeTextInput {...inputProps} precision={precision} onChange={onChange} />
      <SvSlider
        aria-label={inputProps.label ?? inputProps.placeholder}
        side={side}
        onChange={chooseShare}
      />
    </SvView>
  );
};
