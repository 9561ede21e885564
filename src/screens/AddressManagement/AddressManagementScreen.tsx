/*
 * Connects the address list to navigation. The selected tab lives in the route params: a change is
 * written with `setParams` and comes back through `useRoute`, so there is no second copy in state.
 * The add action turns the address type into the name that the CREATE_ADDRESS route expects.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { AddressManagementContainer } from '#/components';
import type { RootStackParamList } from '#/constants/routes';
import { useAppNavigation } from '#/data/ui/navigation';
import { CardLayout, ScreenWrapper } from '#/layouts';
import { AddressTypeEnum } from '#/services/withdraw/types';
import { GlobalStyles } from '#/theme/globalStyles';

export const AddressManagementScreen = () => {
  // The route may be opened without params; `tab` is then undefined.
  const { params } = useRoute<RouteProp<RootStackParamList, 'ADDRESS_MANAGEMENT'>>();
  const { navigate, setParams } = useAppNavigation();
  return (
    <ScreenWrapper topSpace fullScreen>
      <CardLayout style={[GlobalStyles.px4, GlobalStyles.pt4]}>
        <AddressManagementContainer
          tab={params?.tab}
          onTabChange={(tab) => setParams({ tab })}
          onNavigate={(type) =>
            navigate('CREATE_ADDRESS', {
              addressType: type === AddressTypeEnum.WHITELIST ? 'whitelist' : 'favorite',
            })
          }
        />
      </CardLayout>
    </ScreenWrapper>
  );
};
