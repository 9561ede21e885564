/*
 * Wraps the code view in its provider, from which it takes the form, timer and submit handler.
 */
import { ScreenWrapper } from '#/layouts';
import { LoginSignupOTPProvider } from './LoginSignupOTPProvider';
import { LoginSignupOTPView } from './LoginSignupOTPView';

export const LoginSignupOTPScreen = () => (
  <ScreenWrapper fullScreen withPaddingX withBottomSafeView>
    <LoginSignupOTPProvider>
      <LoginSignupOTPView />
    </LoginSignupOTPProvider>
  </ScreenWrapper>
);
