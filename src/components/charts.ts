/** All components that use d3. Browsers load them together, when the first one is rendered. */
export { Donut } from './DonutChart/Donut';
export { CartesianChart } from './MarketChart/CartesianChart';
export { MarketDepthChart } from './MarketChart/MarketDepthChart';
