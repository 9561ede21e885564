/*
 * Wraps the authenticator form in its provider, which it needs for the form state and the
 * handlers.
 */
import { ScreenWrapper } from '#/layouts';
import { LoginSignupGA } from './LoginSignupGA';
import { LoginSignupGAProvider } from './LoginSignupGAProvider';

export const LoginSignupGAScreen = () => (
  <ScreenWrapper fullScreen withPaddingX withBottomSafeView>
    <LoginSignupGAProvider>
      <LoginSignupGA />
    </LoginSignupGAProvider>
  </ScreenWrapper>
);
