/*
 * Puts each of the two steps of a password change in its own provider. They share no form: the
 * first step leaves its values in `passwordChange`, from where the second can send them again for
 * a new code.
 */
import { ScreenWrapper } from '#/layouts';
import { ChangePasswordConfirmProvider } from './ChangePasswordConfirmProvider';
import { ChangePasswordConfirmView } from './ChangePasswordConfirmView';
import { ChangePasswordProvider } from './ChangePasswordProvider';
import { ChangePasswordView } from './ChangePasswordView';

export const ChangePasswordScreen = () => (
  <ScreenWrapper fullScreen withPadding bgColor="surface">
    <ChangePasswordProvider>
      <ChangePasswordView />
    </ChangePasswordProvider>
  </ScreenWrapper>
);

export const ChangePasswordConfirmScreen = () => (
  <ScreenWrapper fullScreen withPadding bgColor="surface">
    <ChangePasswordConfirmProvider>
      <ChangePasswordConfirmView />
    </ChangePasswordConfirmProvider>
  </ScreenWrapper>
);
