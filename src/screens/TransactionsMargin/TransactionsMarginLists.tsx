/*
 * Connects each margin history hook to the list component that shows its records. The hooks supply
 * the data and loading state, which are spread into the list, while the order lists take their
 * press handler from the screen's context. Each component here can therefore be placed in a tab
 * with no more than a type.
 */
import { useCallback } from 'react';
import { HistoryList, OrderList } from '#/components';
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

export const TransactionsMarginOpenOrders = () => {
  const { onNavigateOrder } = useTransactionsMarginContext();
  return <OrderList {...useMarginOpenOrders()} onPress={onNavigateOrder} />;
};

/**
 * Only "executed" gets the variant of that name; "traded" and "liquid" both show trades and share
 * the other one.
 */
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
  // Memoised so that the list gets the same function until the type changes, and a re-render alone
  // gives it no new renderer.
  const renderItem = useCallback(
    ({ item }: { item: AccountTransaction }) => <TransactionCard transaction={item} type={type} />,
    [type],
  );
  return <HistoryList {...useMarginTransactions(type)} renderItem={renderItem} />;
};

const drawLiquidation = ({ item }: { item: Liquidation }) => (
  // The key resets a recycled card: otherwise the details of the previous record would stay open.
  <LiquidationCard key={String(item.startedAt)} liquidation={item} />
);

export const TransactionsMarginLiquidationHistory = () => {
  // The hook gives undefined until a response has arrived; the default turns that into an empty
  // list.
  const { liquidations = [], ...history } = useMarginLiquidationHistory();
  return <HistoryList {...history} list={liquidations} renderItem={drawLiquidation} />;
};
