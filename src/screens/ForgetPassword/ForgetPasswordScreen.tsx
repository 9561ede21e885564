/*
 * Wraps the password reset form in its provider, so the view can read its step, timer and handlers
 * from context.
 */
import { ScreenWrapper } from '#/layouts';
import { ForgetPasswordProvider } from './ForgetPasswordProvider';
import { ForgetPasswordView } from './ForgetPasswordView';

export const ForgetPasswordScreen = () => (
  <ScreenWrapper fullScreen withPaddingX withBottomSafeView>
    <ForgetPasswordProvider>
      <ForgetPasswordView />
    </ForgetPasswordProvider>
  </ScreenWrapper>
);
