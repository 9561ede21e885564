/*
 * Asks for the authenticator code and submits it as soon as it is six characters long. The form
 * and onSubmit come from the LoginSignupGAProvider context. The action button stays disabled until
 * a first code has failed, so up to then the input triggers the submit. A link below the field
 * leads to the deactivation page through onGADeactivation.
 */
import { Controller } from 'react-hook-form';
import { AuthFormContainer } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvText } from '#/kit';
import { RichText } from '#/locales/RichText';
import { AuthGAInput, GA_CODE_LENGTH } from './AuthGAInput';
import { useLoginSignupGAContext } from './LoginSignupGAProvider';

export const LOGIN_SIGNUP_GA_ERROR_MESSAGES = {
  REQUIRED: 'errors.requiredField',
  WRONG_LENGTH: 'errors.wrongLength',
} as const;

/**
 * A string is the error's translation key and undefined means valid: 12345 gives WRONG_LENGTH and
 * 123456 passes.
 */
const checkCode = (code: string) => {
  if (!code) return LOGIN_SIGNUP_GA_ERROR_MESSAGES.REQUIRED;
  return code.length === GA_CODE_LENGTH ? undefined : LOGIN_SIGNUP_GA_ERROR_MESSAGES.WRONG_LENGTH;
};

export const LoginSignupGA = () => {
  const t = useText({ namespace: 'auth' });
  const { control, handleSubmit, submissionError, onSubmit, onGADeactivation } =
    useLoginSignupGAContext();
  const submit = handleSubmit(onSubmit);

  return (
    <AuthFormContainer
      title="google-auth"
      actionText={t('confirmGa')}
      disableAction={!submissionError}
      onSubmit={submit}
    >
      <SvText variant="body2-regular">{t('gaGuideText')}</SvText>
      <Controller
        control={control}
        name="gaCode"
        rules={{ validate: checkCode }}
        render={({ field, fieldState }) => (
          <AuthGAInput
            value={field.value}
            onChange={(code) => {
              field.onChange(code);
              // field.onChange has to come first, since submit reads the code from the form state.
              // This also runs after a failed code.
              if (code.length === GA_CODE_LENGTH) void submit();
            }}
            fieldError={fieldState.error}
          />
        )}
      />
      <SvText color="textSecondary">
        <RichText
          ns="auth"
          i18nKey="gaDeactivation"
          components={[
            <SvText key="removal" role="link" underlineWidth={1} onPress={onGADeactivation} />,
          ]}
        />
      </SvText>
    </AuthFormContainer>
  );
};
