/*
 * Shows the trade form on top of the history for users who are logged in, and the form alone for
 * guests, who have no orders to list.
 */
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { ConvertListView } from './ConvertListView';
import { useConvertContext } from './ConvertProvider';
import { ConvertTradeFormView } from './ConvertTradeFormView';

export const ConvertView = () => {
  const isLoggedIn = useIsLoggedIn();
  const { ordersData } = useConvertContext();
  return isLoggedIn ? (
    <ConvertListView Header={ConvertTradeFormView} {...ordersData} />
  ) : (
    <ConvertTradeFormView />
  );
};
