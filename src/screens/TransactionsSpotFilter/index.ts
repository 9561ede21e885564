export {
  TransactionsSpotFilterProvider,
  useTransactionsSpotFilterContext,
} from './TransactionsSpotFilterProvider';
