/*
 * Places the step view inside its provider, because the view and its steps read handlers and
 * progress from that context.
 */
import { ScreenWrapper } from '#/layouts';
import { AuthenticationProProvider } from './AuthenticationProProvider';
import { AuthenticationProView } from './AuthenticationProView';

export const AuthenticationProScreen = () => (
  <ScreenWrapper fullScreen bgColor="surface" style={{ paddingTop: 16 }}>
    <AuthenticationProProvider>
      <AuthenticationProView />
    </AuthenticationProProvider>
  </ScreenWrapper>
);
