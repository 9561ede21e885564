export { generateConvertHeader } from './ConvertAppbar';
export { ConvertProvider, useConvertContext } from './ConvertProvider';
export { ConvertScreen } from './ConvertScreen';
export {
  CONVERT_CURRENCIES_QUERY_KEY,
  CONVERT_ORDERS_HISTORY_QUERY_KEY,
  DEFAULT_CONVERSION_RATE_QUERY_KEY,
} from './convertData';
export { DEFAULT_CONVERT_FORM_FIELD } from './convertForm';
export * from './convertRules';
