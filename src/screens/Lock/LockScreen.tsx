/*
 * Shows LockView full screen on the surface colour, without the app bar.
 */
import { ScreenWrapper } from '#/layouts';
import { LockView } from './LockView';

export const LockScreen = () => (
  <ScreenWrapper fullScreen bgColor="surface" withoutAppbar>
    <LockView />
  </ScreenWrapper>
);
