/** Hooks that load data from the server and keep it up to date, mostly by periodic requests. */
export { useOrderbookJob } from '#/data/markets/orderbook';
export { useTradeJob as useTradesJob } from '#/data/markets/trades';
export * from './botJobs';
export * from './cacheInterval';
export * from './fundJobs';
export * from './marketJobs';
