/*
 * Renders the sign-in form, whose form state and handlers come from the LoginSignupProvider
 * context. The identifier field is always shown; below it comes either a password field or a
 * collapsible refCode field, depending on the password type. A valid form takes one of two paths:
 * with a password it goes straight to onSubmit, and with a code it first opens the captcha, whose
 * token then goes to onSubmit together with the form's values. The same submit handler serves the
 * form's action and the keyboard's submit key, so both run the validation rules.
 */
import { Controller } from 'react-hook-form';
import {
  AuthFormContainer,
  CaptchaModal,
  PasswordInput,
  showCaptchaError,
  useFieldError,
} from '#/components';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvAccordion, SvInputFieldLabel, SvTextInput } from '#/kit';
import { trimUnseen } from '#/utils/copiedText';
import { LoginSignupBottomActions } from './LoginSignupBottomActions';
import { useLoginSignupContext } from './LoginSignupProvider';
import { checkIdentifier, checkRequired } from './rules';

export const LoginView = () => {
  const t = useText({ namespace: 'auth' });
  const errorOf = useFieldError();
  const {
    control,
    getValues,
    handleSubmit,
    passwordType,
    isLegal,
    isAddingAccount,
    accounts,
    onPasswordTypeToggle,
    onLegalToggle,
    onSubmit,
  } = useLoginSignupContext();
  const captcha = useOpenClose();
  // Left undefined for an ordinary sign-in, which turns off the check for an account that already
  // exists in checkIdentifier.
  const usage = isAddingAccount ? 'account' : undefined;

  const byCode = passwordType === 'otp';
  // The password case is tested first, so isLegal changes the title only for codes: a password
  // with isLegal still gives login-constant-password, otp with isLegal gives legal-signup, and otp
  // alone gives signup-login.
  const title = !byCode ? 'login-constant-password' : isLegal ? 'legal-signup' : 'signup-login';
  // handleSubmit calls this only when the rules pass, so the captcha isn't opened for an invalid
  // identifier. The form isn't handed to the captcha: its onSuccess reads the values again with
  // getValues.
  const submit = handleSubmit((form) => (byCode ? captcha.onOpen() : onSubmit(form)));

  return (
    <AuthFormContainer
      title={title}
      actionText={t(title)}
      loading={captcha.open}
      onSubmit={submit}
      footerAction={
        <LoginSignupBottomActions
          passwordType={passwordType}
          isLegal={isLegal}
          usage={usage}
          onTogglePasswordType={onPasswordTypeToggle}
          onToggleLegal={onLegalToggle}
        />
      }
    >
      <Controller
        control={control}
        name="info"
        rules={{ validate: (info) => checkIdentifier(info, accounts, usage) }}
        render={({ field, fieldState }) => (
          <SvTextInput
            label={t(isLegal ? 'phone' : 'emailOrPhone')}
            placeholder={t(isLegal ? 'phonePlaceholder' : 'loginSignupPlaceholder')}
            keyboardType={isLegal ? 'phone-pad' : 'email-address'}
            absolutePlaceholder
            absoluteTextCenter={false}
            ltr
            autoComplete="username"
            textContentType="username"
            value={field.value}
            onChange={(info) => field.onChange(trimUnseen(info))}
            onSubmitEditing={submit}
            {...errorOf(fieldState.error)}
          />
        )}
      />
      {byCode ? (
        <SvAccordion
          wrapperStyle={{ end: 0 }}
          headerSlot={<SvInputFieldLabel label={t('refCode')} size="md" />}
        >
          <Controller
            control={control}
            name="refCode"
            render={({ field }) => (
              <SvTextInput
                aria-label={t('refCode')}
                keyboardType="number-pad"
                ltr
                forceEn
                value={field.value}
                onChange={field.onChange}
              />
            )}
          />
        </SvAccordion>
      ) : (
        <Controller
          control={control}
          name="password"
          rules={{ validate: checkRequired }}
          render={({ field, fieldState }) => (
            <PasswordInput
              id="login"
              autoComplete="current-password"
              textContentType="password"
              showForgot
              usage={usage}
              value={field.value}
              onChange={field.onChange}
              onSubmitEditing={submit}
              fieldError={fieldState.error}
              showErrorMessage={false}
            />
          )}
        />
      )}
      <CaptchaModal
        open={captcha.open}
        onClose={captcha.onClose}
        onError={showCaptchaError}
        onSuccess={(token) => onSubmit(getValues(), token)}
      />
    </AuthFormContainer>
  );
};
