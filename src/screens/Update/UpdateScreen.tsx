/*
 * Fills the whole screen with the update view, without an app bar.
 */
import { ScreenWrapper } from '#/layouts';
import { JSUpdateView } from './JSUpdateView';

export const UpdateScreen = () => (
  <ScreenWrapper fullScreen bgColor="surface" withoutAppbar>
    <JSUpdateView />
  </ScreenWrapper>
);
