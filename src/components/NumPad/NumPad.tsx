/*
 * Collects a pin of four digits that the parent owns: each key press goes out through `onChange`
 * and comes back as `value`. Once `value` is complete, an effect submits it after a short delay.
 */
import { useEffect } from 'react';
import { useLatest } from '#/data/ui/timing';
import { useText } from '#/data/ui/useText';
import { SvDivider, SvIcon, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { NumpadButtons } from './NumpadButtons';
import { NumpadInput } from './NumpadInput';

const PIN_LENGTH = 4;
/** Milliseconds for which the last digit is shown before the pin is submitted. */
const SUBMIT_DELAY = 100;

type NumPadProps = {
  value?: string;
  onChange: (pin: string) => void;
  onSubmit?: (pin: string) => void;
  showBiometric?: boolean;
  /** Called by the biometric key. */
  onChangeMode?: () => void;
};

export const NumPad = ({
  value = '',
  onChange,
  onSubmit,
  showBiometric,
  onChangeMode,
}: NumPadProps) => {
  const t = useText({ namespace: 'auth' });
  // Reading the callback through a ref lets the parent pass a new function on each render without
  // restarting the timer below.
  const submit = useLatest(onSubmit);

  useEffect(() => {
    if (value.length !== PIN_LENGTH) return;
    const timer = setTimeout(() => submit.current?.(value), SUBMIT_DELAY);
    // A change within the delay cancels the pending submit, for example when the last digit is
    // deleted at once.
    return () => clearTimeout(timer);
  }, [value, submit]);

  return (
    <SvView style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp4]}>
      <SvIcon name="lock_Fill" size={32} />
      <SvText variant="subtitle1-regular">{t('password')}</SvText>
      <NumpadInput value={value} />
      <SvView style={{ width: 320 }}>
        <SvDivider />
      </SvView>
      <NumpadButtons
        showBiometric={showBiometric}
        onClick={(digit) => {
          // Ignores further digits once the pin is full, so a fifth press can't alter the pin that
          // is about to be submitted.
          if (value.length < PIN_LENGTH) onChange(`${value}${digit}`);
        }}
        onBack={() => {
          if (value) onChange(value.slice(0, -1));
        }}
        onChangeMode={onChangeMode}
      />
    </SvView>
  );
};
