export { HomeMarketsView } from './HomeMarketsView';
export { MarketsProvider, useMarketsContext } from './MarketsProvider';
