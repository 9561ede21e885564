import { toPlainText } from '#/utils/mathLib';

/** "," between every three digits of the integer part; the fraction stays as it is. */
export const formatCurrencyTextInputValue = (text?: string | null): string => {
  if (!text) return '';
  const [integer = '', fraction] = text.split('.');
  const grouped = integer.replace(/\B(?=(\d{3})+$)/g, ',');
  return fraction === undefined ? grouped : `${grouped}.${fraction}`;
};

/** The plain number text of an amount as it is typed: "012." is 12, and ".5" is 0.5. */
export const toAmount = (typed: string): string =>
  typed
    .replace(/^\./, '0.')
    .replace(/\.$/, '')
    .replace(/^0+(?=\d)/, '');

/** Callers may hold numbers; "1e-7" is no text to type in. */
export const amountText = (value?: string | number | null): string => {
  if (typeof value === 'number') return Number.isFinite(value) ? toPlainText(value) : '';
  return value ?? '';
};
