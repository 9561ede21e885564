/*
 * Mounts both credential steps inside one provider, so that they and the captcha work on the same
 * form.
 */
import { ScreenWrapper } from '#/layouts';
import { GADCredentialsProvider } from './GADCredentialsProvider';
import { GADeactivationView } from './GADeactivationView';

export const GADeactivationScreen = () => (
  <ScreenWrapper fullScreen withPadding bgColor="surface">
    <GADCredentialsProvider>
      <GADeactivationView />
    </GADCredentialsProvider>
  </ScreenWrapper>
);
