import { ScreenWrapper } from '#/layouts';
import { ForgetPasswordProvider } from './ForgetPasswordProvider';
import { ForgetPasswordView } from './ForgetPasswordView';

export const ForgetPasswordScreen = () => (
  <ScreenWrapper fullScreen withPadding withBottomSafeView>
    <ForgetPasswordProvider>
      <ForgetPasswordView />
    </ForgetPasswordProvider>
  </ScreenWrapper>
);
