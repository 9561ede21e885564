export { DefaultChartScreen } from './DefaultChartScreen';
export { DefaultTabScreen } from './DefaultTabScreen';
export { LanguagesScreen } from './LanguagesScreen';
export { OrderCancellationScreen } from './OrderCancellationScreen';
export { OrderConfirmationScreen } from './OrderConfirmationScreen';
export { SettingsScreen } from './SettingsScreen';
