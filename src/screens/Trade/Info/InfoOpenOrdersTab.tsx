/*
 * Draws the open orders with the market filter above them, and lets the user cancel one order or
 * all. The parent owns the filter and the query and passes their results as props, while the
 * cancelling state and the socket hook belong to this component.
 */
import { Fragment, memo } from 'react';
import { CancelAllOrders, OrderCard, PaginatedListFailed } from '#/components';
import { AccountType } from '#/constants/enums';
import { useOrdersSocket } from '#/data/money/openOrders';
import { useCancelInList } from '#/data/money/useCancelOrder';
import { refetchMoney } from '#/data/requests/invalidate';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvCheckbox, SvItemSeparator, SvView } from '#/kit';
import { ListLayout } from '#/layouts';
import type { Pair } from '#/models/pair';
import type { UserOrder } from '#/models/userOrder';
import { GlobalStyles } from '#/theme/globalStyles';
import { useTradeLayoutContext } from '../TradeLayout/TradeLayoutContext';
import { EmptyOrders } from './EmptyOrders';

type InfoOpenOrdersTabProps = {
  pair: Pair;
  orders: UserOrder[];
  /** Lists only the orders in this market. */
  hideOther: boolean;
  /** `orders` are still those of the market filter before. */
  isOutdated: boolean;
  /** The list is loading for the first time. */
  isRefetching: boolean;
  /**
   * Only decides what an empty list shows: a retry or the usual empty message. If orders are
   * present, a failure doesn't replace them.
   */
  isFailed: boolean;
  /**
   * Toggles `hideOther`. The comparison of the memo ignores this prop, so the function must work
   * even if it comes from an earlier render.
   */
  onChange: () => void;
};

/**
 * The comparison takes pairs with the same id as equal, so a new `Pair` object alone doesn't
 * redraw the list. A new prop that affects the output must be added to the names compared at the
 * end.
 */
export const InfoOpenOrdersTab = memo(
  ({
    pair,
    orders,
    hideOther,
    isOutdated,
    isRefetching,
    isFailed,
    onChange,
  }: InfoOpenOrdersTabProps) => {
    const text = useText({ namespace: 'trade' });
    const { navigate } = useAppNavigation();
    const { accountType } = useTradeLayoutContext();
    const { cancel, cancelled } = useCancelInList(orders);
    // Runs only while this component is mounted. The parent unmounts it when the screen loses
    // focus.
    useOrdersSocket();

    // `CancelAllOrders` has the pair as its key, so its state starts afresh in another market. It
    // also counts as empty while `isOutdated`, since the orders on display then don't match the
    // filter it would cancel by.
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
              isEmpty={!orders.length || isOutdated}
            />
          ) : null}
        </SvView>
        <ListLayout
          isLoading={isRefetching}
          isEmpty={!orders.length}
          emptyComponent={
            isFailed ? <PaginatedListFailed onRetry={refetchMoney} /> : <EmptyOrders pair={pair} />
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
                  isCancelled={cancelled.has(order.id)}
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
    (['orders', 'hideOther', 'isOutdated', 'isRefetching', 'isFailed'] as const).every(
      (name) => before[name] === after[name],
    ),
);
