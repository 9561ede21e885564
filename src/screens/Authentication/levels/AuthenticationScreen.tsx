import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RootStackParamList } from '#/constants/routes';
import { useKYCLevels } from '#/data/person/kyc';
import { SvScrollView } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { AuthenticationView } from './AuthenticationView';
import { AuthLevelDoneCongrats } from './AuthLevelDoneCongrats';

export const AuthenticationScreen = () => {
  const { params } = useRoute<RouteProp<RootStackParamList, 'AUTHENTICATION'>>();
  const levels = useKYCLevels();
  return (
    <ScreenWrapper fullScreen bgColor="surface">
      <SvScrollView fullscreen bottomSafe bounces={false} contentContainerStyle={GlobalStyles.p4}>
        <AuthenticationView {...levels} />
      </SvScrollView>
      <AuthLevelDoneCongrats state={params?.state} levels={levels.kycLevels} />
    </ScreenWrapper>
  );
};
