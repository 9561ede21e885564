/** Hooks that refetch data periodically while the app, or one of its screens, is focused. */
export { useOrderbookJob } from '#/data/markets/orderbook';
export { useTradeJob as useTradesJob } from '#/data/markets/trades';
export * from './botJobs';
export * from './cacheInterval';
export * from './fundJobs';
export * from './marketJobs';
