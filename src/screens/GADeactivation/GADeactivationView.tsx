/*
 * Shows the username step or the code step of GA deactivation, with one captcha modal serving
 * both. Submitting a username sends no code yet: it opens the captcha, and the resulting token
 * triggers the request. Asking for another code on the second step takes the same route, so each
 * code request carries a token. The provider moves to the code step once a request is accepted,
 * and the edit button moves back.
 */
import { Controller } from 'react-hook-form';
import {
  AuthFormContainer,
  CaptchaModal,
  EditInfo,
  GuideAccordion,
  OTPTextInput,
  showCaptchaError,
} from '#/components';
import { useText } from '#/data/ui/useText';
import { SvText, SvTextInput } from '#/kit';
import { trimUnseen } from '#/utils/copiedText';
import { isOTPValid, usernameValidation } from '#/utils/validationUtils';
import { useGADCredentialsContext } from './GADCredentialsProvider';

const GADeactivationUsername = () => {
  const text = useText({ namespace: 'auth' });
  const { control, handleSubmit, captchaVisibility, openCaptcha } = useGADCredentialsContext();
  // The captcha opens only for a username that passes its rule. The button then shows as loading
  // for as long as the modal is visible.
  const submit = handleSubmit(openCaptcha);
  return (
    <AuthFormContainer
      endSubmit
      title="ga-deactivation"
      actionText={text('nextStep')}
      loading={captchaVisibility}
      onSubmit={submit}
    >
      <SvText>{text('emailOrPhoneNote')}</SvText>
      <Controller
        control={control}
        name="username"
        rules={{ validate: { usernameValidation: (username) => usernameValidation(username) } }}
        render={({ field, fieldState }) => (
          <SvTextInput
            label={text('emailOrPhone')}
            placeholder={text('loginSignupPlaceholder')}
            absolutePlaceholder
            absoluteTextCenter={false}
            keyboardType="email-address"
            autoComplete="username"
            ltr
            value={field.value}
            onChange={(username) => field.onChange(trimUnseen(username))}
            onSubmitEditing={submit}
            fieldState={fieldState}
          />
        )}
      />
      <GuideAccordion type="guides" tab="GADCredentials" count={1} ns="AUTH" openDefault />
    </AuthFormContainer>
  );
};

/**
 * A code can be sent for checking in two ways. The button goes through `handleSubmit` and so runs
 * `isOTPValid` first, while a completed input calls `onValidateOtp` directly with the current form
 * values. The second way relies on `onChange` having stored the last digit before `onComplete`
 * runs.
 */
const GADeactivationOTP = () => {
  const text = useText({ namespace: 'auth' });
  const {
    control,
    getValues,
    handleSubmit,
    setStep,
    usernameType,
    timer,
    onTimeUp,
    openCaptcha,
    onValidateOtp,
  } = useGADCredentialsContext();
  // Reading without a subscription is enough, because this step has no input that edits the
  // username. The value outlives the input of the previous step, as react-hook-form keeps the
  // values of unmounted fields by default.
  const username = getValues('username');
  return (
    <AuthFormContainer
      endSubmit
      title={usernameType === 'phone' ? 'mobileOTP' : 'emailOTP'}
      actionText={text('confirmContinue')}
      onSubmit={handleSubmit(onValidateOtp)}
    >
      {username ? (
        <EditInfo
          username={username}
          usernameType={usernameType}
          onEdit={() => setStep('username')}
        />
      ) : null}
      <Controller
        control={control}
        name="otp"
        rules={{ validate: { isOTPValid: (code) => isOTPValid(code) } }}
        render={({ field, fieldState }) => (
          <OTPTextInput
            label={text('otp')}
            variant="under"
            value={field.value}
            onChange={field.onChange}
            onComplete={() => onValidateOtp(getValues())}
            error={Boolean(fieldState.error)}
            timer={timer}
            onTimeUp={onTimeUp}
            onPress={openCaptcha}
          />
        )}
      />
    </AuthFormContainer>
  );
};

/**
 * Identifies a user who has lost the authenticator: by phone number or e-mail address, and by a
 * one-time code.
 */
export const GADeactivationView = () => {
  // The form and the captcha meet here: `getValues` runs when the token arrives, so the code goes
  // to the username held at that moment.
  const { step, getValues, captchaVisibility, closeCaptcha, onSendOTP } =
    useGADCredentialsContext();
  return (
    <>
      {step === 'username' ? <GADeactivationUsername /> : <GADeactivationOTP />}
      <CaptchaModal
        open={captchaVisibility}
        onClose={closeCaptcha}
        onError={showCaptchaError}
        onSuccess={(token) => onSendOTP(getValues(), token)}
      />
    </>
  );
};
