import { Fragment, memo } from 'react';
import { CancelAllOrders, OrderCard } from '#/components';
import { PaginatedListFailed } from '#/components/PaginatedList/slots';
import { AccountType } from '#/constants/enums';
import { useOrdersSocket, useRefetchOrdersAndFund } from '#/data/money/openOrders';
import { useCancelOrder } from '#/data/money/useCancelOrder';
import { useAppNavigation } from '#/data/ui/navigation';
import { useLatest } from '#/data/ui/timing';
import { useText } from '#/data/ui/useText';
import { SvCheckbox, SvItemSeparator, SvView } from '#/kit';
import { ListLayout } from '#/layouts';
import type { Pair } from '#/models/pair';
import type { UserOrder } from '#/models/userOrder';
import { GlobalStyles } from '#/theme/globalStyles';
import { useStillList } from '#/utils/secondTap';
import { useTradeLayoutContext } from '../TradeLayout/TradeLayoutContext';
import { EmptyOrders } from './EmptyOrders';

type InfoOpenOrdersTabProps = {
  pair: Pair;
  orders: UserOrder[];
  /** Lists only the orders in this market. */
  hideOther: boolean;
  /** The list is loading for the first time. */
  isRefetching: boolean;
  isFailed: boolean;
  onChange: () => void;
};

/** Cancels an order, and then refetches the orders and balances of the market displayed by then. */
const useCancelAndRefresh = (pair: Pair, orders: UserOrder[]) => {
  const { accountType } = useTradeLayoutContext();
  const { refetchOrders } = useRefetchOrdersAndFund({ accountType, pair });
  const { onCancel } = useCancelOrder();

  const latestRefresh = useLatest(refetchOrders);
  const whenStill = useStillList(orders);
  const cancel = (orderId: number) =>
    whenStill(orderId, async () => {
      if (await onCancel(orderId)) await latestRefresh.current();
    });
  return { cancel, refetchOrders };
};

export const InfoOpenOrdersTab = memo(
  ({ pair, orders, hideOther, isRefetching, isFailed, onChange }: InfoOpenOrdersTabProps) => {
    const text = useText({ namespace: 'trade' });
    const { navigate } = useAppNavigation();
    const { accountType } = useTradeLayoutContext();
    const { cancel, refetchOrders } = useCancelAndRefresh(pair, orders);
    useOrdersSocket({ accountType, pair });

    return (
      <SvView style={[GlobalStyles.px4, GlobalStyles.pb4, GlobalStyles.gp3]}>
        <SvView style={GlobalStyles.flexRowBetween}>
          <SvCheckbox
            label={text('hideOtherMarkets')}
            fontSize="caption"
            color="textSecondary"
            value={hideOther}
            onChange={onChange}
          />
          {accountType === AccountType.MAIN ? (
            <CancelAllOrders
              key={pair.pairId}
              pairId={pair.pairId}
              hideOthers={hideOther}
              isEmpty={!orders.length}
              refetchOrders={refetchOrders}
            />
          ) : null}
        </SvView>
        <ListLayout
          isLoading={isRefetching}
          isEmpty={!orders.length}
          emptyComponent={
            isFailed ? <PaginatedListFailed onRetry={refetchOrders} /> : <EmptyOrders pair={pair} />
          }
        >
          <SvView>
            {orders.map((order, index) => (
              <Fragment key={order.id}>
                {index > 0 ? <SvItemSeparator /> : null}
                <OrderCard
                  order={order}
                  onPress={() => navigate('ORDERS_ID', { order: order.getInterface() })}
                  onCancel={() => void cancel(order.id)}
                />
              </Fragment>
            ))}
          </SvView>
        </ListLayout>
      </SvView>
    );
  },
  (before, after) =>
    before.pair.pairId === after.pair.pairId &&
    (['orders', 'hideOther', 'isRefetching', 'isFailed'] as const).every(
      (name) => before[name] === after[name],
    ),
);
