import dayjs from 'dayjs';
import { EMPTY_STRING } from '#/constants/identifiers';
import { dateToJalali, daysInJalaliMonth, JALALI_MONTHS, jalaliToDate } from './jalali';

/** A date, a time in milliseconds, or a text such as "2024-03-20T10:00:00Z". */
export type DateInput = Date | number | string;

const MS_PER_DAY = 24 * 60 * 60 * 1000;
const PATTERN_PARTS = /YYYY|MMMM|MM|M|DD|D|HH|mm|ss/g;

const SERVER_DATE =
  /^(\d{4})[/-](\d\d?)[/-](\d\d?)(?:[T ]+(\d\d:\d\d(?::\d\d)?)(\.\d{1,3})?\d*)?\s*(Z|[+-]\d\d:?\d\d)?$/i;

/**
 * Parses the server's dates, such as "2024/03/20 10:00:00" or "2024-03-20T10:00:00.123456Z". On
 * phones `Date` parses only the second form. A missing date becomes an invalid one, which is
 * displayed as "--".
 */
export const readDate = (date?: DateInput | null): Date => {
  if (typeof date !== 'string') return new Date(date ?? Number.NaN);
  const [, year, month = '', day = '', time, fraction = '', zone = ''] =
    SERVER_DATE.exec(date.trim()) ?? [];
  if (!year) return dayjs(date).toDate();
  const iso = `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}`;
  // A date without a time is the same day in every time zone.
  return new Date(`${iso}T${time ?? '00:00'}${fraction}${zone.toUpperCase()}`);
};

const toDate = (date: DateInput): Date => readDate(date);

const isValid = (date: Date): boolean => !Number.isNaN(date.getTime());

const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** Formats a date in the Jalali calendar and the device's time zone, with Latin digits. */
export const formatDate = (input: DateInput, pattern = 'YYYY/MM/DD'): string => {
  const date = toDate(input);
  // The timestamp 0 stands for a missing date.
  if (!isValid(date) || date.getTime() === 0) return EMPTY_STRING;
  const { year, month, day } = dateToJalali(date);
  const parts: Record<string, string> = {
    YYYY: String(year),
    MMMM: JALALI_MONTHS[month - 1] ?? '',
    MM: twoDigits(month),
    M: String(month),
    DD: twoDigits(day),
    D: String(day),
    HH: twoDigits(date.getHours()),
    mm: twoDigits(date.getMinutes()),
    ss: twoDigits(date.getSeconds()),
  };
  return pattern.replace(PATTERN_PARTS, (part) => parts[part] ?? part);
};

/** Formats a date without a time, such as `getDate` returns: the same day in every time zone. */
export const formatDay = (date: DateInput, pattern = 'YYYY/MM/DD'): string => {
  const day = new Date(date);
  // Clock changes can skip midnight, but not noon.
  const noon = new Date(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate(), 12);
  return formatDate(noon, pattern);
};

/** Name of a Jalali month, 1 to 12. */
export const getMonthName = (month: number): string => JALALI_MONTHS[month - 1] ?? '';

const PART_PATTERNS: Record<string, string> = { day: 'D', month: 'M' };

export const getDatePart = (part: string, date: DateInput): string => {
  const pattern = PART_PATTERNS[part] ?? 'YYYY';
  const isDayOnly = new Date(date).getTime() % MS_PER_DAY === 0;
  return isDayOnly ? formatDay(date, pattern) : formatDate(date, pattern);
};

/** Converts a Jalali date such as "1375/06/15" to midnight UTC of that day. */
export const getDate = (text: string): Date => {
  const [year = Number.NaN, month = 1, day = 1] = text.split(/[/-]/).map(Number);
  return jalaliToDate({ year, month, day });
};

export const isDateValid = (date?: DateInput | null): boolean =>
  date !== undefined && date !== null && date !== '' && isValid(toDate(date));

export const isDateAfter = (a: DateInput, b: DateInput = new Date()): boolean =>
  toDate(a) > toDate(b);

/**
 * Adds years in the Jalali calendar and keeps the time of day. A leap day becomes the last day of
 * its month if the new year has none.
 */
const shiftYears = (input: DateInput, years: number): Date => {
  const date = toDate(input);
  const { year, month, day } = dateToJalali(date);
  const shifted = year + years;
  const there = jalaliToDate({
    year: shifted,
    month,
    day: Math.min(day, daysInJalaliMonth(shifted, month)),
  });
  date.setFullYear(there.getUTCFullYear(), there.getUTCMonth(), there.getUTCDate());
  return date;
};

export const getDateYearBefore = (years: number, date: DateInput = new Date()): Date =>
  shiftYears(date, -years);

export const getDateYearAfter = (years: number, date: DateInput = new Date()): Date =>
  shiftYears(date, years);

/** The difference to the current time in seconds, always positive. */
export const timeDiffFromCurrent = (date: DateInput): number =>
  Math.floor(Math.abs(toDate(date).getTime() - Date.now()) / 1000);

export const DateUtils = {
  formatDate,
  formatDay,
  getMonthName,
  getDatePart,
  getDate,
  isDateValid,
  isDateAfter,
  getDateYearBefore,
  getDateYearAfter,
  timeDiffFromCurrent,
};
