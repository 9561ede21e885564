import { useState } from 'react';
import { OrderCard, TradeDetails } from '#/components';
import type { OrderListResult } from '#/data/money/orderLists';
import type { UserOrder } from '#/models/userOrder';
import { LatestRecords } from './LatestRecords';

/** The latest trades. A press on a trade opens its details in a sheet. */
export const RecentTrades = ({ orders, ...history }: OrderListResult) => {
  const [order, setOrder] = useState<UserOrder | null>(null);
  return (
    <>
      <LatestRecords {...history} list={orders}>
        {(trade) => <OrderCard variant="list" order={trade} onPress={() => setOrder(trade)} />}
      </LatestRecords>
      <TradeDetails open={order !== null} order={order} onClose={() => setOrder(null)} />
    </>
  );
};
