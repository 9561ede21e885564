import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import { Controller } from 'react-hook-form';
import { ModalOTPInput } from '#/components/ModalOTPInput/ModalOTPInput';
import { ModalTextInput } from '#/components/ModalTextInput/ModalTextInput';
import type { OTPTextInputProps } from '#/components/OTPTextInput/OTPTextInput';
import { useText } from '#/data/ui/useText';
import { type SvButton2, SvModal } from '#/kit';
import type { SvModalProps } from '#/kit/SvModal';
import { ConfirmModalLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { toEnNumber } from '#/utils/numberUtils';
import { useTwoFaContext } from './TwoFaProvider';

const CODE_LENGTH = 6;
const CODE_RULES = { required: true, minLength: CODE_LENGTH };

export type TwoFaConfirmationProps = {
  open: boolean;
  title?: string;
  withSMS?: boolean;
  withGA?: boolean;
  withCancel?: boolean;
  /** Replaces the cancel button. */
  cancelSlot?: ReactNode;
  /** Seconds for which the SMS code that was just sent stays valid. */
  initialTimer?: number | null;
  phoneNumber?: string;
  otpProps?: Partial<OTPTextInputProps>;
  modalProps?: Partial<SvModalProps>;
  confirmButtonProps?: Partial<ComponentProps<typeof SvButton2>>;
  onClose: () => void;
  /** The code of a factor that isn't required is an empty string. */
  onSubmit: (smsCode: string, googleCode: string) => void;
  /** Resolves to false if no code was sent. */
  onSendCode?: () => Promise<unknown>;
  onTimeUp?: () => void;
};

export const MainForm = ({
  open,
  title,
  withSMS = true,
  withGA = true,
  withCancel = true,
  cancelSlot,
  initialTimer = null,
  phoneNumber = '',
  otpProps,
  modalProps,
  confirmButtonProps,
  onClose,
  onSubmit,
  onSendCode,
  onTimeUp,
}: TwoFaConfirmationProps) => {
  const t = useText({ namespace: 'auth' });
  const { control, formState, handleSubmit, trigger } = useTwoFaContext();
  const [timer, setTimer] = useState(initialTimer);
  const [codesSent, setCodesSent] = useState(0);

  // A new code can be valid for as long as the last one: `open` and `codesSent` restart the
  // countdown even if `initialTimer` stays the same.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => setTimer(initialTimer), [initialTimer, open, codesSent]);

  // A field that disappears doesn't update `isValid` by itself.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => void trigger(), [withSMS, withGA, trigger]);

  const resend = async () => {
    if (timer || !onSendCode) return;
    try {
      if ((await onSendCode()) !== false) setCodesSent((count) => count + 1);
    } catch {
      // No code was sent: the resend button stays.
    }
  };

  return (
    <SvModal
      open={open}
      title={title ?? t('twoFaConfirmation')}
      enableDynamicSizing
      onClose={onClose}
      {...modalProps}
    >
      <ConfirmModalLayout
        enableDynamicSizing
        contentStyle={GlobalStyles.gp8}
        confirmButtonProps={confirmButtonProps}
        confirmDisable={!formState.isValid}
        closeOnConfirm={false}
        onConfirm={handleSubmit(({ smsCode, googleCode }) =>
          onSubmit(withSMS ? smsCode : '', withGA ? toEnNumber(googleCode) : ''),
        )}
        onCancel={withCancel ? onClose : undefined}
        cancelSlot={cancelSlot}
      >
        {withSMS ? (
          <Controller
            control={control}
            name="smsCode"
            rules={CODE_RULES}
            render={({ field }) => (
              <ModalOTPInput
                {...otpProps}
                timer={timer}
                label={timer ? t('otpNote', { value: phoneNumber }) : t('clickSendCode')}
                value={field.value}
                onChange={field.onChange}
                onPress={resend}
                onTimeUp={() => {
                  setTimer(0);
                  onTimeUp?.();
                }}
              />
            )}
          />
        ) : null}
        {withGA ? (
          <Controller
            control={control}
            name="googleCode"
            rules={CODE_RULES}
            render={({ field }) => (
              <ModalTextInput
                label={t('enterGaCode')}
                keyboardType="numeric"
                ltr
                withPaste
                endButtonProps={{ variant: 'text', size: 'md' }}
                value={field.value}
                // Instead of `maxLength`, which would cut a copied "123 456" before the space is removed.
                onChange={(text) => {
                  const code = text.replace(/\s/g, '');
                  if (code.length <= CODE_LENGTH) field.onChange(code);
                }}
              />
            )}
          />
        ) : null}
      </ConfirmModalLayout>
    </SvModal>
  );
};
