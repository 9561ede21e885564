/** All components that use d3. Their code runs when the first of them is rendered. */
export { Donut } from './DonutChart/Donut';
export { CartesianChart } from './MarketChart/CartesianChart';
export { MarketDepthChart } from './MarketChart/MarketDepthChart';
