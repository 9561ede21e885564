/*
 * Binds a one-time code input to the `code` field of the surrounding form, so a form provider must
 * be above it. The countdown, a new code and the submission belong to the caller: this step passes
 * the time on to the input and reports back through callbacks.
 */
import { Controller, useFormContext } from 'react-hook-form';
import { OTPTextInput } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvText } from '#/kit';
import { FormLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { isOTPValid } from '#/utils/validationUtils';

type CodeStepProps = {
  phoneNumber: string;
  /** Seconds for which the last code stays valid; null if there is no valid code. */
  expireTime: number | null;
  /**
   * Receives no code: the caller has to read it from the form.
   */
  onSubmit: () => void;
  onSendCode: () => unknown;
  onTimeUp: () => void;
};

/** Verifies a phone number with the code that was sent to it. */
export const CodeStep = ({
  phoneNumber,
  expireTime,
  onSubmit,
  onSendCode,
  onTimeUp,
}: CodeStepProps) => {
  const text = useText({ namespace: ['kyc', 'auth'] });
  // The type names just the field used here; the form of the caller may hold more.
  const { control } = useFormContext<{ code: string }>();
  return (
    <FormLayout style={GlobalStyles.p4} buttonTitle={text('confirmContinue')} onSubmit={onSubmit}>
      <SvText variant="body1-medium" color="textTitle">
        {text('enterCode', { phoneNumber })}
      </SvText>
      <Controller
        control={control}
        name="code"
        rules={{ validate: { isOTPValid } }}
        render={({ field, fieldState }) => (
          <OTPTextInput
            label={text('otp', { ns: 'auth' })}
            variant="under"
            value={field.value}
            onChange={field.onChange}
            error={Boolean(fieldState.error)}
            timer={expireTime}
            onTimeUp={onTimeUp}
            onPress={onSendCode}
          />
        )}
      />
    </FormLayout>
  );
};
