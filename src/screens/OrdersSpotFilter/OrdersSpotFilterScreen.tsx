/*
 * Shows the filter form for spot orders. The route's params become the provider's default values,
 * so the form starts from the filters the caller passed, and OrdersSpotFilterView reads them
 * through the context.
 */
import type { RouteProp } from '@react-navigation/native';
import type { RootStackParamList } from '#/constants/routes';
import { ScreenWrapper } from '#/layouts';
import { OrdersSpotFilterProvider } from './OrdersSpotFilterProvider';
import { OrdersSpotFilterView } from './OrdersSpotFilterView';

type OrdersSpotFilterScreenProps = { route: RouteProp<RootStackParamList, 'ORDERS_SPOT_FILTER'> };

export const OrdersSpotFilterScreen = ({ route }: OrdersSpotFilterScreenProps) => (
  <ScreenWrapper fullScreen>
    <OrdersSpotFilterProvider defaultValues={route.params}>
      <OrdersSpotFilterView />
    </OrdersSpotFilterProvider>
  </ScreenWrapper>
);
