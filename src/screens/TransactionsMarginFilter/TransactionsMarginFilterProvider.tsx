/*
 * Creates a matching provider and hook through the shared order filter factory.
 */
import { createOrderFilter } from '#/components';

export const [TransactionsMarginFilterProvider, useTransactionsMarginFilterContext] =
  createOrderFilter('TRANSACTIONS_MARGIN');
