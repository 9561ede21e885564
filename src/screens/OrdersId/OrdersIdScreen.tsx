/*
 * Shows the details of the order handed over in the route's parameters; without one, the page
 * stays empty.
 */
import type { RouteProp } from '@react-navigation/native';
import { useMemo } from 'react';
import type { RootStackParamList } from '#/constants/routes';
import { SvScrollView } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { UserOrder, type UserOrderRecord } from '#/models/userOrder';
import { OrdersIdView } from './OrdersIdView';

type OrdersIdScreenProps = { route: RouteProp<RootStackParamList, 'ORDERS_ID'> };

export const OrdersIdScreen = ({ route }: OrdersIdScreenProps) => {
  const record = route.params?.order as UserOrderRecord | null | undefined;
  // The parameters carry a plain record, so the instance with its methods is built here, and again
  // only when the record changes.
  const order = useMemo(() => record && new UserOrder(record), [record]);
  return (
    <ScreenWrapper fullScreen topSpace>
      {order ? (
        <SvScrollView fullscreen>
          <OrdersIdView userOrder={order} />
        </SvScrollView>
      ) : null}
    </ScreenWrapper>
  );
};
