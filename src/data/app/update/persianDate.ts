import { formatDate } from '#/utils/dateUtils';

/** Direction marks keep the date's parts in order, also within an English sentence. */
export const persianDate = (date: Date): string =>
  `\u2067${formatDate(date, 'DD MMMM YYYY')}\u2069`;
