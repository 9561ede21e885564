export { TransactionsSpotProvider, useTransactionsSpotContext } from './TransactionsSpotProvider';
