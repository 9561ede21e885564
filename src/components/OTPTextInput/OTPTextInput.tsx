/*
 * Wraps the code input with a label, error colours and, in the "under" variant, a row that is
 * either a countdown or a resend button. The component doesn't keep the code: it passes each
 * change to the parent and then signals completion. The parent also drives the countdown through
 * `timer`.
 */
import { CountdownTimer } from '#/components/CountdownTimer/CountdownTimer';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvInputFieldLabel, SvOtpInput, SvText, SvView } from '#/kit';
import type { SvOtpInputProps } from '#/kit/SvOtpInput';
import { GlobalStyles } from '#/theme/globalStyles';

const CODE_LENGTH = 6;

export type OTPTextInputProps = SvOtpInputProps & {
  label?: string;
  /** Seconds for which the sent code stays valid; 0 or null if there is no valid code. */
  timer?: number | null;
  /** "under" shows the countdown below the boxes, and the resend button once it has ended. */
  variant?: 'under' | 'end';
  /** Called when all six digits are entered. */
  onComplete?: () => void;
  /** Called by the resend button. */
  onPress?: () => void;
  /**
   * Called when the countdown ends, so it has no effect in the "end" variant, which renders no
   * countdown.
   */
  onTimeUp?: () => void;
};

export const OTPTextInput = ({
  label,
  error = false,
  timer = null,
  variant = 'end',
  onChange,
  onComplete,
  onPress,
  onTimeUp,
  ...inputProps
}: OTPTextInputProps) => {
  const t = useText({ namespace: 'auth' });
  const { colors } = useAppTheme();
  const heading = label ?? t('otp');

  // `onComplete` gets no argument, so `onChange` has to run first to hand over the last digit.
  const change = (code: string) => {
    onChange?.(code);
    if (code.length === CODE_LENGTH) onComplete?.();
  };

  // The position of the spread decides what a caller can replace: `focusColor` and `theme` come
  // before it and can be overridden, while `error` and `onChange` come after it. `textInputProps`
  // is merged separately, so that the accessible name survives unless the caller sets another one.
  return (
    <SvView style={GlobalStyles.gp2}>
      <SvInputFieldLabel label={heading} size="md" />
      <SvOtpInput
        focusColor={colors.primary}
        theme={{ pinCodeContainerStyle: { borderColor: error ? colors.error : colors.border } }}
        {...inputProps}
        textInputProps={{ 'aria-label': heading, ...inputProps.textInputProps }}
        error={error}
        onChange={change}
      />
      {variant === 'under' ? (
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, { minHeight: 32 }]}>
          {timer ? (
            <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp1, GlobalStyles.px2]}>
              <SvText variant="caption-regular" color="textDisabled">
                {t('buttons.resendCode', { isCommon: true })}
              </SvText>
              <CountdownTimer
                timer={timer}
                onComplete={onTimeUp}
                variant="caption-regular"
                color="textDisabled"
              />
            </SvView>
          ) : (
            <SvButton2 variant="text" size="sm" endIcon="repeat" onPress={() => onPress?.()}>
              {t('resendCode')}
            </SvButton2>
          )}
        </SvView>
      ) : null}
    </SvView>
  );
};
