/*
 * Lays out the base verification screen; the provider wraps the view because the view reads its
 * step state from context.
 */
import { ScreenWrapper } from '#/layouts';
import { AuthenticationBaseProvider } from './AuthenticationBaseProvider';
import { AuthenticationBaseView } from './AuthenticationBaseView';

export const AuthenticationBaseScreen = () => (
  <ScreenWrapper fullScreen bgColor="surface" style={{ paddingTop: 16 }}>
    <AuthenticationBaseProvider>
      <AuthenticationBaseView />
    </AuthenticationBaseProvider>
  </ScreenWrapper>
);
