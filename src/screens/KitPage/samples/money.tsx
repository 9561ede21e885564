/*
 * Shows the three currency inputs with different precision, step, label and action settings. The
 * value is kept as a string, so what the user typed is preserved while editing. Each wrapper feeds
 * that string back to its input along with an actionValue.
 */
import { type ComponentProps, useState } from 'react';
import { SvCurrencyNativeTextInput, SvCurrencySliderInput, SvCurrencyTextInput } from '#/kit';
import { Sample } from '../Sample';

/**
 * The initial value is turned into a string, with null or undefined becoming blank while a numeric
 * 0 becomes "0". actionValue falls back to 0 when the field holds no text; the string "0" is
 * truthy and is passed as it is.
 */
const Money = (props: ComponentProps<typeof SvCurrencyNativeTextInput>) => {
  const [value, setValue] = useState(String(props.value ?? ''));
  return (
    <SvCurrencyNativeTextInput
      {...props}
      value={value}
      actionValue={value || 0}
      onChange={setValue}
    />
  );
};

/**
 * Ignores any value passed by the sample and keeps its own, since the state props follow the
 * spread.
 */
const MoneyShare = (props: ComponentProps<typeof SvCurrencySliderInput>) => {
  const [value, setValue] = useState('');
  return (
    <SvCurrencySliderInput {...props} value={value} actionValue={value || 0} onChange={setValue} />
  );
};

/**
 * Takes no props; actionValue stays at 1 whatever is typed.
 */
const PlainMoney = () => {
  const [value, setValue] = useState('1234567.5');
  return <SvCurrencyTextInput value={value} precision={2} actionValue={1} onChange={setValue} />;
};

export const MoneyInputs = () => (
  <>
    <Sample name="SvCurrencyNativeTextInput">
      <Money label="قیمت" precision={2} step={0.01} value="1239.5" />
      <Money label="مقدار" precision={8} step={0.0001} absoluteText="BTC" size="sm" />
      <Money label="مبلغ" showLabel noActions center={false} endText="تومان" withPaste={false} />
      <Money label="با چسباندن" showLabel noActions precision={2} withPaste />
      <Money label="غیرفعال" showLabel disabled value="25" />
    </Sample>
    <Sample name="SvCurrencySliderInput">
      <MoneyShare label="مقدار خرید" side="BUY" price={40} totalValue={100} precision={2} />
      <MoneyShare label="مقدار فروش" side="SELL" totalValue={3} />
    </Sample>
    <Sample name="SvCurrencyTextInput">
      <PlainMoney />
    </Sample>
  </>
);
