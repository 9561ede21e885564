export {
  TransactionsMarginProvider,
  useTransactionsMarginContext,
} from './TransactionsMarginProvider';
