/*
 * Shows the user's orders in one market, either spot orders alone or orders of any market type.
 * `useMyOrders` fetches them once the tab is active and wraps them in `UserOrder`, and
 * `InfoMyOrdersTab` chooses between failure, empty, loading and filled views. A press on a row
 * opens that order, and the button at the end opens the orders screen for the same market.
 */
import { OrderCard, PaginatedListFailed } from '#/components';
import { MarketType } from '#/constants/enums';
import { MY_ORDERS_QUERY_KEY } from '#/constants/keys';
import { usePairBaseSymbol, usePairQuoteSymbol } from '#/data/markets/pairs';
import { useChaparPagination } from '#/data/requests/useChaparPagination';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvView } from '#/kit';
import { ListLayout } from '#/layouts';
import { UserOrder } from '#/models/userOrder';
import { UserChapar } from '#/services/user/userChapar';
import { GlobalStyles } from '#/theme/globalStyles';
import { Captions } from './Captions';
import { LoadingRows } from './LoadingRows';

/**
 * The limit sent with each request, so the tab shows at most this many orders from one page.
 */
const SHOWN_ORDERS = 25;

/**
 * The key contains `showSpotOnly` because two tabs use this hook for the same market; with a
 * shared key, they would show each other's cached orders. `enabled` holds the request back until
 * the tab is opened.
 */
const useMyOrders = ({ pairId, isActive, showSpotOnly }: Required<InfoMyOrdersTabProps>) =>
  useChaparPagination({
    queryKey: [MY_ORDERS_QUERY_KEY, pairId, String(showSpotOnly)],
    // `pageParam` is sent as the offset. Without `showSpotOnly`, the market type is left
    // undefined, so the request names none.
    queryFn: ({ pageParam }) =>
      UserChapar.getOrders({
        offset: pageParam,
        limit: SHOWN_ORDERS,
        pairs: [pairId],
        marketType: showSpotOnly ? MarketType.SPOT : undefined,
      }),
    select: (order) => new UserOrder(order),
    enabled: isActive,
  });

const MyOrdersHeader = ({ pairId }: { pairId: number }) => {
  const text = useText();
  const price = text('priceName', { name: usePairQuoteSymbol(pairId) });
  const amount = text('nameAmount', { name: usePairBaseSymbol(pairId) });
  return (
    <Captions
      captions={[
        { title: text('side'), align: 'start' },
        { title: price, align: 'start' },
        { title: amount, align: 'center' },
        { title: text('status'), align: 'end' },
      ]}
    />
  );
};

/**
 * The route gets the result of `getInterface()` and not the `UserOrder` instance that the card
 * uses.
 */
const MyOrdersList = ({ orders }: { orders: UserOrder[] }) => {
  const { navigate } = useAppNavigation();
  return orders.map((order) => (
    <OrderCard
      key={order.id}
      variant="row"
      order={order}
      onPress={() => navigate('ORDERS_ID', { order: order.getInterface() })}
    />
  ));
};

type InfoMyOrdersTabProps = { pairId: number; isActive: boolean; showSpotOnly?: boolean };

/** The user's latest orders in a market, with a button that opens all orders. */
export const InfoMyOrdersTab = ({
  pairId,
  isActive,
  showSpotOnly = false,
}: InfoMyOrdersTabProps) => {
  const text = useText();
  const { navigate } = useAppNavigation();
  const { list, isLoading, isError, refetch } = useMyOrders({ pairId, isActive, showSpotOnly });

  // The orders screen opens on its history tab for this market, with both sides and an empty list
  // of statuses to filter by.
  const showAll = () =>
    navigate('ORDERS_SPOT', { pairId, orderSide: 'ALL', orderStatus: [], tab: 'ordersHistory' });

  // Orders that are already loaded stay visible after a failed request; the failure view appears
  // only when there is nothing to show.
  if (isError && list.length === 0) return <PaginatedListFailed onRetry={refetch} />;
  // The list counts as empty only after loading has ended. Otherwise the layout would be told it
  // is empty while the placeholder rows are due.
  return (
    <ListLayout isEmpty={!isLoading && list.length === 0}>
      <MyOrdersHeader pairId={pairId} />
      {isLoading ? <LoadingRows columns={4} /> : <MyOrdersList orders={list} />}
      <SvView style={[GlobalStyles.alignItemsCenter, GlobalStyles.p2]}>
        <SvButton2 variant="text" size="sm" onPress={showAll}>
          {text('buttons.more')}
        </SvButton2>
      </SvView>
    </ListLayout>
  );
};
