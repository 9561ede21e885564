/*
 * Shows who the code is for and the field to enter it, and wires the provider's state into
 * OTPInput. Complete codes submit themselves until one has failed; after that the button is
 * enabled and the length rule applies. The timer's value lives in the provider, and OTPInput sets
 * it through setResendDelay when a new code is sent or the time runs out.
 */
import { useState } from 'react';
import { Controller } from 'react-hook-form';
import { AuthFormContainer, EditInfo } from '#/components';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { useLoginSignupOTPContext } from './LoginSignupOTPProvider';
import { OTPInput } from './OTPInput';
import { checkOTPCodeLengthValidation } from './rules';

export const LoginSignupOTPView = () => {
  const t = useText({ namespace: 'auth' });
  const { canGoBack, goBack, replace } = useAppNavigation();
  const {
    control,
    handleSubmit,
    username,
    usernameType,
    expireTime,
    type,
    token,
    submissionError,
    resendDelay,
    setResendDelay,
    resetForm,
    onSubmit,
  } = useLoginSignupOTPContext();
  const title = usernameType === 'email' ? 'emailOTP' : 'mobileOTP';
  const submit = handleSubmit(onSubmit);
  // A missing or zero expireTime means that no code counts as sent yet; onSent turns this to true
  // after a resend.
  const [isSent, setIsSent] = useState(Boolean(expireTime));

  // For a second factor this screen replaces the sign-in page, so there may be none to go back to.
  const edit = () => {
    if (canGoBack()) goBack();
    else replace('LOGIN_SIGNUP');
  };

  return (
    <AuthFormContainer
      title={title}
      actionText={t(title)}
      disableAction={!submissionError}
      onSubmit={submit}
    >
      <EditInfo username={username} usernameType={usernameType} isSent={isSent} onEdit={edit} />
      <Controller
        control={control}
        name="otp"
        rules={{ validate: (code) => checkOTPCodeLengthValidation(submissionError, code) }}
        render={({ field, fieldState }) => (
          <OTPInput
            value={field.value}
            onChange={field.onChange}
            fieldError={fieldState.error}
            timer={resendDelay}
            onTimer={setResendDelay}
            type={type}
            inputValue={username}
            valueType={usernameType}
            token={token}
            submissionError={submissionError}
            onSent={() => {
              setIsSent(true);
              // Empties the field for the new code. submissionError isn't part of the form, so it
              // keeps its value.
              resetForm();
            }}
            onSubmit={submit}
          />
        )}
      />
    </AuthFormContainer>
  );
};
