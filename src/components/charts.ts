/** All that draw with the curve library: a browser fetches it once, with the first of them. */
export { Donut } from './DonutChart/Donut';
export { CartesianChart } from './MarketChart/CartesianChart';
export { MarketDepthChart } from './MarketChart/MarketDepthChart';
