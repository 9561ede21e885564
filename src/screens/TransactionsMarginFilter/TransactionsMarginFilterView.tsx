/*
 * Binds the shared order filter form to this screen's context and offers six order statuses in
 * half-width cells.
 */
import { OrderFilterForm } from '#/components';
import { useTransactionsMarginFilterContext } from './TransactionsMarginFilterProvider';

export const TransactionsMarginFilterView = () => (
  <OrderFilterForm
    clearFirst
    keepsOne
    filter={useTransactionsMarginFilterContext()}
    statuses={['OPEN', 'CANCELED', 'EXECUTED', 'PARTIALLY_EXECUTED', 'PENDING', 'FAILED']}
    cellWidth="50%"
  />
);
