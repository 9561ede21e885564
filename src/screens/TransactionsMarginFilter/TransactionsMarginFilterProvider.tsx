import { createOrderFilter } from '#/components/OrderFilter/createOrderFilter';

export const [TransactionsMarginFilterProvider, useTransactionsMarginFilterContext] =
  createOrderFilter('TRANSACTIONS_MARGIN');
