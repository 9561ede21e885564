import { useCallback } from 'react';
import { OrderList, PaginatedList } from '#/components';
import { SvItemSeparator } from '#/kit';
import type { AccountTransaction } from '#/models/accountTransaction';
import type { Liquidation } from '#/models/liquidation';
import { LiquidationCard } from './LiquidationCard';
import {
  type OrdersHistoryType,
  type TransactionsType,
  useMarginLiquidationHistory,
  useMarginOpenOrders,
  useMarginOrdersHistory,
  useMarginTransactions,
} from './marginHistory';
import { TransactionCard } from './TransactionCard';
import { useTransactionsMarginContext } from './TransactionsMarginProvider';

/** The last row can be scrolled out from under the way back to the top. */
const LIST_END = { paddingBottom: 32 };

export const TransactionsMarginOpenOrders = () => {
  const { onNavigateOrder } = useTransactionsMarginContext();
  return <OrderList {...useMarginOpenOrders()} onPress={onNavigateOrder} />;
};

export const TransactionsMarginOrdersHistory = ({ type }: { type: OrdersHistoryType }) => {
  const { onNavigateOrder } = useTransactionsMarginContext();
  return (
    <OrderList
      {...useMarginOrdersHistory(type)}
      variant={type === 'executed' ? 'executed' : 'traded'}
      onPress={onNavigateOrder}
    />
  );
};

export const TransactionsMarginHistoryList = ({ type }: { type: TransactionsType }) => {
  const { list, isLoading, isError, hasNextPage, onFetchMore, refetch } =
    useMarginTransactions(type);
  const renderItem = useCallback(
    ({ item }: { item: AccountTransaction }) => <TransactionCard transaction={item} type={type} />,
    [type],
  );
  return (
    <PaginatedList
      noFlatList
      withBackToTop
      list={list}
      renderItem={renderItem}
      isLoading={isLoading}
      hasMore={hasNextPage}
      onFetchMore={onFetchMore}
      onRefresh={refetch}
      onRetry={isError ? refetch : undefined}
      ItemSeparatorComponent={SvItemSeparator}
      contentContainerStyle={LIST_END}
    />
  );
};

const drawLiquidation = ({ item }: { item: Liquidation }) => (
  // A card that is recycled must not keep another one's details open.
  <LiquidationCard key={String(item.startedAt)} liquidation={item} />
);

export const TransactionsMarginLiquidationHistory = () => {
  const { liquidations, isLoading, isError, refetch } = useMarginLiquidationHistory();
  return (
    <PaginatedList
      noFlatList
      withBackToTop
      list={liquidations ?? []}
      renderItem={drawLiquidation}
      isLoading={isLoading}
      onRefresh={refetch}
      onRetry={isError ? refetch : undefined}
      ItemSeparatorComponent={SvItemSeparator}
      contentContainerStyle={LIST_END}
    />
  );
};
