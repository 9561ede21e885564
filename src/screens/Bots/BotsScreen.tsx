/*
 * Hands the optional `tab` parameter of the BOTS route to the view. Without parameters it passes
 * undefined, and the view's default applies.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RootStackParamList } from '#/constants/routes';
import { ScreenWrapper } from '#/layouts';
import { BotsView } from './BotsView';

export const BotsScreen = () => {
  const { params } = useRoute<RouteProp<RootStackParamList, 'BOTS'>>();
  return (
    <ScreenWrapper fullScreen bgColor="backgroundSurface">
      <BotsView tab={params?.tab} />
    </ScreenWrapper>
  );
};
