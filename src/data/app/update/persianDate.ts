import { formatDate } from '#/utils/dateUtils';

/** Kept together by direction marks, also within an English sentence. */
export const persianDate = (date: Date): string =>
  `\u2067${formatDate(date, 'DD MMMM YYYY')}\u2069`;
