/*
 * Collects the current password and the new one twice, then requests the change. Each edit of the
 * new password goes both to the form and to the separate rule check, and the button needs both to
 * pass. After a successful request the same values are held in memory, and the page is replaced
 * with the one that asks for the codes.
 */
import { Controller } from 'react-hook-form';
import { PasswordTextInput } from '#/components';
import { usePasswordValidation } from '#/data/person/passwordRules';
import { useService } from '#/data/requests/useService';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvHint } from '#/kit';
import { FormLayout } from '#/layouts';
import { AuthChapar } from '#/services/auth/authChapar';
import { AppUtils } from '#/utils/appUtils';
import { isConfirmPasswordValid, PASSWORD_REQUIREMENT_COUNT } from '#/utils/validationUtils';
import { useChangePasswordContext } from './ChangePasswordProvider';
import { NewPasswordInput } from './NewPasswordInput';
import { passwordChange } from './passwordChange';

const REQUIRED = { required: true };

export const ChangePasswordView = () => {
  const text = useText({ namespace: 'security' });
  const { replace } = useAppNavigation();
  const { control, formState, handleSubmit } = useChangePasswordContext();
  const [, metRules, checkRules] = usePasswordValidation();
  const { request } = useService({ serviceFn: AuthChapar.changePassword });
  // The met rules are kept outside the form, so `isValid` alone says nothing about them. If there
  // were five requirements, four met ones would keep the button disabled even with a valid form.
  const isReady = formState.isValid && metRules.length === PASSWORD_REQUIREMENT_COUNT;

  const submit = handleSubmit(async ({ password, newPassword, confirmNewPassword }) => {
    // The request calls the repeated password `newPasswordConfirm`, unlike the form. This one
    // object is both sent and held, so a resend repeats exactly the same change.
    const change = { password, newPassword, newPasswordConfirm: confirmNewPassword };
    const { success, message } = await request(change);
    if (!success) return;
    if (message) AppUtils.showSnackbar({ variant: 'success', message });
    // Comes after the success test, so a rejected change is never held, and before the navigation,
    // because the next page sends the user back here if it finds nothing to resend.
    passwordChange.hold(change);
    replace('CHANGE_PASSWORD_CONFIRM');
  });

  return (
    <FormLayout
      buttonTitle={text('changePassword.continue')}
      buttonProps={{ disabled: !isReady }}
      onSubmit={submit}
    >
      <SvHint variant="warning">{text('changePassword.alert')}</SvHint>
      <Controller
        control={control}
        name="password"
        rules={REQUIRED}
        render={({ field }) => (
          <PasswordTextInput
            label={text('changePassword.currentPass')}
            autoComplete="current-password"
            textContentType="password"
            value={field.value}
            onChange={field.onChange}
          />
        )}
      />
      <Controller
        control={control}
        name="newPassword"
        rules={REQUIRED}
        render={({ field }) => (
          <NewPasswordInput
            value={field.value}
            metRules={metRules}
            onChange={(password) => {
              field.onChange(password);
              // Gets the new text directly, since `field.value` still has the previous one until
              // the next render.
              checkRules(password);
            }}
          />
        )}
      />
      <Controller
        control={control}
        name="confirmNewPassword"
        rules={{
          ...REQUIRED,
          // Compares with the new password that the form holds at the time of the check, not with
          // one captured during a render.
          validate: (value, { newPassword }) => isConfirmPasswordValid(value, newPassword),
        }}
        render={({ field }) => (
          <PasswordTextInput
            label={text('changePassword.repeatNewPass')}
            autoComplete="new-password"
            textContentType="newPassword"
            value={field.value}
            onChange={field.onChange}
            onSubmitEditing={() => {
              // The submit key of the keyboard bypasses the disabled button, so the condition is
              // repeated here. `handleSubmit` would check the form's rules but not the password
              // requirements.
              if (isReady) void submit();
            }}
          />
        )}
      />
    </FormLayout>
  );
};
