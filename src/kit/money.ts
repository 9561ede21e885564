import { toPlainText } from '#/utils/mathLib';

/** Adds "," between groups of three digits in the integer part; the fraction stays as it is. */
export const formatCurrencyTextInputValue = (text?: string | null): string => {
  if (!text) return '';
  const [integer = '', fraction] = text.split('.');
  const grouped = integer.replace(/\B(?=(\d{3})+$)/g, ',');
  return fraction === undefined ? grouped : `${grouped}.${fraction}`;
};

/** Normalises a typed amount: "012." becomes "12", and ".5" becomes "0.5". */
export const toAmount = (typed: string): string =>
  typed
    .replace(/^\./, '0.')
    .replace(/\.$/, '')
    .replace(/^0+(?=\d)/, '');

/** Writes numbers in plain digits, because "1e-7" can't be edited in a field. */
export const amountText = (value?: string | number | null): string => {
  if (typeof value === 'number') return Number.isFinite(value) ? toPlainText(value) : '';
  return value ?? '';
};
