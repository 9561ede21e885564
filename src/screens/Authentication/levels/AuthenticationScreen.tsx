import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import type { RootStackParamList } from '#/constants/routes';
import { useKYCLevels, useKYCService } from '#/data/person/kyc';
import { useUserService } from '#/data/person/user';
import { SvScrollView } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { silently } from '#/services/chapar/silently';
import { GlobalStyles } from '#/theme/globalStyles';
import { AuthenticationView } from './AuthenticationView';
import { AuthLevelDoneCongrats } from './AuthLevelDoneCongrats';

export const AuthenticationScreen = () => {
  const { params } = useRoute<RouteProp<RootStackParamList, 'AUTHENTICATION'>>();
  const levels = useKYCLevels();
  const { updateKYCStatus } = useKYCService();
  const { updateUser } = useUserService();

  // The user may have been verified on another device. Not after a finished step: the exchange may
  // still return the former status.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the screen opens
  useEffect(() => {
    if (params?.state) return;
    silently(() => {
      void updateKYCStatus();
      void updateUser();
    });
  }, []);

  return (
    <ScreenWrapper fullScreen bgColor="surface">
      <SvScrollView fullscreen bottomSafe bounces={false} contentContainerStyle={GlobalStyles.p4}>
        <AuthenticationView {...levels} />
      </SvScrollView>
      <AuthLevelDoneCongrats state={params?.state} levels={levels.kycLevels} />
    </ScreenWrapper>
  );
};
