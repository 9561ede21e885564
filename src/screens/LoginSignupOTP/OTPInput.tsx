/*
 * Shows the code field with its timer and sends another code on request. The field's onPress
 * clears the code and opens the captcha, whose success calls resend. That gets the new waiting
 * time from sendAgain, hands it to onTimer and then calls onSent, so the parent keeps the timer
 * and resets the form. What a complete code does depends on submissionError: it submits itself, or
 * only hides the keyboard after a failure.
 */
import { Keyboard } from 'react-native';
import { CaptchaModal, OTPTextInput, showCaptchaError } from '#/components';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { AuthChapar } from '#/services/auth/authChapar';
import type { UserToken } from '#/services/auth/types';

type OTPInputProps = {
  value: string;
  onChange: (code: string) => void;
  fieldError?: { message?: string };
  /** Seconds until another code can be requested. */
  timer: number;
  onTimer: (seconds: number) => void;
  type?: 'otp' | 'two-fa';
  /** The phone number or e-mail address that the code is sent to. */
  inputValue: string;
  valueType: 'email' | 'phone' | null;
  token?: UserToken;
  submissionError: boolean;
  /** Called after another code was sent. */
  onSent: () => void;
  onSubmit: () => void;
};

export const OTPInput = ({
  value,
  onChange,
  fieldError,
  timer,
  onTimer,
  type,
  inputValue,
  valueType,
  token,
  submissionError,
  onSent,
  onSubmit,
}: OTPInputProps) => {
  const captcha = useOpenClose();
  const { onSendPostRequest: sendLoginCode } = usePostRequest({
    service: AuthChapar.postLoginSignupOTP,
  });
  const { onSendPostRequest: sendFactorCode } = usePostRequest({
    service: AuthChapar.sendTwoFaSMS,
  });

  const sendAgain = async (captchaToken: string) => {
    // The SMS factor is requested with the sign-in's token alone, so the captcha's token isn't
    // used on this path.
    if (type === 'two-fa') {
      const { data } = await sendFactorCode({ token: token?.token ?? '' });
      return data?.otp.expireTime;
    }
    const { data } = await sendLoginCode({
      info: inputValue,
      type: valueType ?? 'phone',
      captchaToken,
    });
    return data?.expireTime;
  };

  const resend = async (captchaToken: string) => {
    try {
      const seconds = await sendAgain(captchaToken);
      // No data means no new code to report, so the timer keeps its value and onSent isn't called.
      // The test is for undefined, since a delay of 0 is a valid answer.
      if (seconds === undefined) return;
      onTimer(seconds);
      onSent();
    } catch {
      // Failed requests don't throw: they have displayed their error.
    }
  };

  return (
    <>
      <OTPTextInput
        variant="under"
        autoFocus
        value={value}
        error={Boolean(fieldError?.message)}
        timer={timer}
        onChange={onChange}
        onComplete={() => {
          // After a failed code only the button submits, and the keyboard covers it.
          if (submissionError) Keyboard.dismiss();
          else onSubmit();
        }}
        onTimeUp={() => onTimer(0)}
        onPress={() => {
          // Without an address there is nowhere to send a code, so the typed code stays and the
          // captcha isn't opened.
          if (!inputValue) return;
          onChange('');
          captcha.onOpen();
        }}
      />
      <CaptchaModal
        open={captcha.open}
        onClose={captcha.onClose}
        onError={showCaptchaError}
        onSuccess={resend}
      />
    </>
  );
};
