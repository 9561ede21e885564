import type { StyleProp, ViewStyle } from 'react-native';
import { MathLib } from '#/utils/mathLib';
import {
  SvCurrencyNativeTextInput,
  type SvCurrencyNativeTextInputProps,
} from './SvCurrencyNativeTextInput';
import { SvSlider } from './SvSlider';
import { SvView } from './SvView';

type Amount = number | string;

export type SvCurrencySliderInputProps = SvCurrencyNativeTextInputProps & {
  side?: 'BUY' | 'SELL';
  price?: Amount | null;
  /** The user's available balance. */
  totalValue?: Amount | null;
  sliderWrapperStyle?: StyleProp<ViewStyle>;
};

/** The amount at the slider's maximum: the balance or, for a buy at a price, what it pays for. */
const fullAmount = ({
  totalValue,
  price,
  side,
}: Pick<SvCurrencySliderInputProps, 'totalValue' | 'price' | 'side'>): number => {
  if (!Number(totalValue)) return 0;
  const total = totalValue ?? 0;
  return price && Number(price) && side !== 'SELL' ? MathLib.div(total, price) : Number(total);
};

export const SvCurrencySliderInput = ({
  side,
  price,
  value,
  precision,
  totalValue,
  sliderWrapperStyle,
  onChange,
  onChangeText,
  ...rest
}: SvCurrencySliderInputProps) => {
  const total = fullAmount({ totalValue, price, side });
  const percent = total ? MathLib.div(MathLib.mul(value || 0, 100), total) : 0;

  const choose = (chosen: number) => {
    // The thumb did not move. Its percentage can't be converted back into exactly the same amount.
    if (chosen && chosen === percent) return;
    const amount = MathLib.applyPrecision(
      MathLib.mul(MathLib.div(chosen, 100), total),
      precision ?? 0,
    );
    onChange?.(amount);
    onChangeText?.(amount);
  };

  return (
    <>
      <SvCurrencyNativeTextInput
        {...rest}
        value={value}
        precision={precision}
        onChange={onChange}
        onChangeText={onChangeText}
      />
      <SvView style={sliderWrapperStyle}>
        <SvSlider
          aria-label={rest.label ?? rest.placeholder}
          value={percent}
          side={side}
          onChange={choose}
        />
      </SvView>
    </>
  );
};
