import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ChartWebview } from '#/components';
import type { RootStackParamList } from '#/constants/routes';
import { ScreenWrapper } from '#/layouts';

/** Shows a chart page full screen, in landscape on phones. */
export const ChartScreen = ({
  route,
  navigation,
}: NativeStackScreenProps<RootStackParamList, 'CHART'>) => (
  <ScreenWrapper fullScreen withoutAppbar withBottomSafeView>
    <ChartWebview url={route.params.url} isFullScreen onPress={navigation.goBack} />
  </ScreenWrapper>
);
