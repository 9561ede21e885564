/*
 * Sets up the spot orders screen by putting its view inside the screen layout and its provider.
 * OrdersSpotView reads the tab, the filters and the open order count from that provider's context,
 * so it has to stay inside it.
 */
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { RootStackParamList } from '#/constants/routes';
import { ScreenWrapper } from '#/layouts';
import { OrdersSpotProvider } from './OrdersSpotProvider';
import { OrdersSpotView } from './OrdersSpotView';

type OrdersSpotScreenProps = {
  navigation: NativeStackNavigationProp<RootStackParamList, 'ORDERS_SPOT'>;
};

export const OrdersSpotScreen = ({ navigation }: OrdersSpotScreenProps) => (
  <ScreenWrapper fullScreen topSpace>
    <OrdersSpotProvider>
      <OrdersSpotView navigation={navigation} />
    </OrdersSpotProvider>
  </ScreenWrapper>
);
