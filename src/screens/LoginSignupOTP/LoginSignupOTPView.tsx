import { Controller } from 'react-hook-form';
import { AuthFormContainer, EditInfo } from '#/components/AuthForm';
import { useAppNavigation } from '#/data/navigation';
import { useText } from '#/data/useText';
import { useLoginSignupOTPContext } from './LoginSignupOTPProvider';
import { OTPInput } from './OTPInput';
import { checkOTPCodeLengthValidation } from './rules';

export const LoginSignupOTPView = () => {
  const t = useText({ namespace: 'auth' });
  const { goBack } = useAppNavigation();
  const {
    control,
    handleSubmit,
    username,
    usernameType,
    expireTime,
    type,
    token,
    submissionError,
    resetForm,
    onSubmit,
  } = useLoginSignupOTPContext();
  const title = usernameType === 'email' ? 'emailOTP' : 'mobileOTP';
  const submit = handleSubmit(onSubmit);

  return (
    <AuthFormContainer
      title={title}
      actionText={t(title)}
      disableAction={!submissionError}
      onSubmit={submit}
    >
      <EditInfo username={username} usernameType={usernameType} onEdit={goBack} />
      <Controller
        control={control}
        name="otp"
        rules={{ validate: (code) => checkOTPCodeLengthValidation(submissionError, code) }}
        render={({ field, fieldState }) => (
          <OTPInput
            value={field.value}
            onChange={field.onChange}
            fieldError={fieldState.error}
            timer={expireTime}
            type={type}
            inputValue={username}
            valueType={usernameType}
            token={token}
            submissionError={submissionError}
            onReset={resetForm}
            onSubmit={submit}
          />
        )}
      />
    </AuthFormContainer>
  );
};
