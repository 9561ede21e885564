import { ScreenWrapper } from '#/layouts';
import { LoginSignupGA } from './LoginSignupGA';
import { LoginSignupGAProvider } from './LoginSignupGAProvider';

export const LoginSignupGAScreen = () => (
  <ScreenWrapper fullScreen withPadding withBottomSafeView>
    <LoginSignupGAProvider>
      <LoginSignupGA />
    </LoginSignupGAProvider>
  </ScreenWrapper>
);
