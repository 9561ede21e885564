/*
 * Renders a password reset as one form whose visible fields depend on the `step` from the context:
 * the e-mail or phone, the one-time code, or the new password. Form values, timer and requests
 * live in the provider, and the view itself only remembers whether the typed password is
 * acceptable. Every step submits through the same handler, so what a submit does is decided by the
 * provider and not here.
 */
import { useState } from 'react';
import { Controller } from 'react-hook-form';
import { Keyboard } from 'react-native';
import {
  AuthFormContainer,
  EditInfo,
  OTPTextInput,
  PasswordInput,
  useFieldError,
} from '#/components';
import { useText } from '#/data/ui/useText';
import { SvHint, SvTextInput } from '#/kit';
import { trimUnseen } from '#/utils/copiedText';
import { authInfoValidation } from '#/utils/validationUtils';
import { useForgetPasswordContext } from './ForgetPasswordProvider';

/**
 * The validate rules below return these strings, and react-hook-form puts a returned string into
 * the `message` of the field's error. They are keys to look up, so they must match the translation
 * files and aren't meant to be displayed as they stand.
 */
export const FORGET_PASSWORD_ERROR_MESSAGES = {
  REQUIRED: 'errors.requiredField',
  WRONG_FORMAT: 'errors.wrongFormat',
} as const;

const { REQUIRED, WRONG_FORMAT } = FORGET_PASSWORD_ERROR_MESSAGES;

/**
 * Users setting a first password still see the ordinary reset title on the info step, and
 * `title.setPassword` only after it. The `isUnsure` warning doesn't depend on the step, so it
 * shows whenever the provider sets that flag.
 */
export const ForgetPasswordView = () => {
  const t = useText({ namespace: 'auth' });
  const errorOf = useFieldError();
  const {
    control,
    handleSubmit,
    step,
    isFirstPassword,
    isUnsure,
    username,
    usernameType,
    timer,
    onSubmit,
    sendOTP,
    onTimeUp,
    onEdit,
  } = useForgetPasswordContext();
  // Set by the password input through `onCorrectPassword`. It starts as false, so the password
  // step opens with a disabled button; the other steps ignore it.
  const [isCorrect, setIsCorrect] = useState(false);
  // Shared by the form's button and the keyboard's submit key, so both run the field rules before
  // `onSubmit` is called.
  const submit = handleSubmit(onSubmit);

  return (
    <AuthFormContainer
      title={isFirstPassword && step !== 'info' ? 'title.setPassword' : 'forget-password'}
      actionText={t('forget-password')}
      isDisable={step === 'password' && !isCorrect}
      onSubmit={submit}
    >
      {step === 'info' ? (
        <Controller
          control={control}
          name="info"
          rules={{
            // An empty value stops at the first test and gives REQUIRED, so it is never reported
            // as a wrong format. Text that `authInfoValidation` rejects gives WRONG_FORMAT, and
            // undefined lets the submit go on.
            validate: (info) =>
              !info ? REQUIRED : authInfoValidation(info) ? undefined : WRONG_FORMAT,
          }}
          render={({ field, fieldState }) => (
            <SvTextInput
              label={t('emailOrPhone')}
              placeholder={t('emailOrPhonePlaceholder')}
              absolutePlaceholder
              absoluteTextCenter={false}
              keyboardType="email-address"
              autoComplete="username"
              ltr
              value={field.value}
              onChange={(info) => field.onChange(trimUnseen(info))}
              onSubmitEditing={submit}
              {...errorOf(fieldState.error)}
            />
          )}
        />
      ) : null}
      {step === 'otp' ? (
        <>
          <EditInfo username={username} usernameType={usernameType} onEdit={onEdit} />
          <Controller
            control={control}
            name="otp"
            rules={{ required: true }}
            render={({ field }) => (
              <OTPTextInput
                variant="under"
                value={field.value}
                onChange={field.onChange}
                // The keyboard covers the button.
                onComplete={Keyboard.dismiss}
                timer={timer}
                onTimeUp={onTimeUp}
                onPress={sendOTP}
              />
            )}
          />
        </>
      ) : null}
      {isUnsure ? <SvHint variant="warning">{t('newPasswordUnsure')}</SvHint> : null}
      {step === 'password' ? (
        <Controller
          control={control}
          name="password"
          rules={{ validate: (password) => (password ? undefined : REQUIRED) }}
          render={({ field, fieldState }) => (
            <PasswordInput
              id="set-password-input"
              autoComplete="new-password"
              textContentType="newPassword"
              passwordHint
              value={field.value}
              onChange={field.onChange}
              fieldError={fieldState.error}
              onCorrectPassword={setIsCorrect}
            />
          )}
        />
      ) : null}
    </AuthFormContainer>
  );
};
