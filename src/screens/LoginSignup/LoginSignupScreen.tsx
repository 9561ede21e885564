/*
 * Puts the sign-in view inside its provider, since LoginView takes its form and handlers from
 * context.
 */
import { ScreenWrapper } from '#/layouts';
import { LoginSignupProvider } from './LoginSignupProvider';
import { LoginView } from './LoginView';

export const LoginSignupScreen = () => (
  <ScreenWrapper fullScreen withPaddingX withBottomSafeView>
    <LoginSignupProvider>
      <LoginView />
    </LoginSignupProvider>
  </ScreenWrapper>
);
