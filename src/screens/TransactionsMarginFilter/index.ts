export {
  TransactionsMarginFilterProvider,
  useTransactionsMarginFilterContext,
} from './TransactionsMarginFilterProvider';
