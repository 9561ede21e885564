import dayjs from 'dayjs';
import { EMPTY_STRING } from '#/constants/identifiers';

/** A date, a time in milliseconds, or a text such as "2024-03-20T10:00:00Z". */
export type DateInput = Date | number | string;

const DAY = 24 * 60 * 60 * 1000;

const jalali = (date: DateInput) => dayjs(date).calendar('jalali').locale('fa');

/** The day that a date-only value names, at noon of the device's own clock. */
const dayOnDevice = (date: DateInput): Date => {
  const day = new Date(date);
  return new Date(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate(), 12);
};

/** In the Jalali calendar and the device's time zone, with Latin digits. */
export const formatDate = (date: DateInput, pattern = 'YYYY/MM/DD'): string => {
  const day = jalali(date);
  return day.isValid() ? day.format(pattern) : EMPTY_STRING;
};

/** For days without a time, such as `getDate` gives: the same day in every time zone. */
export const formatDay = (date: DateInput, pattern = 'YYYY/MM/DD'): string =>
  formatDate(dayOnDevice(date), pattern);

/** Name of a Jalali month, 1 to 12. */
export const getMonthName = (month: number): string =>
  formatDay(getDate(`1400/${month}/1`), 'MMMM');

const PART_PATTERNS: Record<string, string> = { day: 'D', month: 'M' };

export const getDatePart = (part: string, date: DateInput): string => {
  const pattern = PART_PATTERNS[part] ?? 'YYYY';
  const isDayOnly = new Date(date).getTime() % DAY === 0;
  return isDayOnly ? formatDay(date, pattern) : formatDate(date, pattern);
};

/** The day of a Jalali date text such as "1375/06/15", at midnight UTC. */
export const getDate = (text: string): Date => {
  const day = dayjs(text, { jalali: true }).toDate();
  return new Date(Date.UTC(day.getFullYear(), day.getMonth(), day.getDate()));
};

export const isDateValid = (date?: DateInput | null): boolean =>
  date !== undefined && date !== null && date !== '' && dayjs(date).isValid();

export const isDateAfter = (a: DateInput, b: DateInput = new Date()): boolean =>
  dayjs(a).isAfter(b);

/** By the Jalali calendar; the leap day falls on the last day of the month in other years. */
const shiftYears = (date: DateInput, years: number): Date => {
  const from = jalali(date);
  const month = from.month() + 1;
  const year = from.year() + years;
  const dayOf = (day: number) => dayjs(`${year}/${month}/${day}`, { jalali: true });
  const sameDay = dayOf(from.date());
  const isInMonth = sameDay.calendar('jalali').month() + 1 === month;
  const day = (isInMonth ? sameDay : dayOf(from.date() - 1)).toDate();
  const time = from.toDate();
  day.setHours(time.getHours(), time.getMinutes(), time.getSeconds(), time.getMilliseconds());
  return day;
};

export const getDateYearBefore = (years: number, date: DateInput = new Date()): Date =>
  shiftYears(date, -years);

export const getDateYearAfter = (years: number, date: DateInput = new Date()): Date =>
  shiftYears(date, years);

/** In seconds, whichever of the two is later. */
export const timeDiffFromCurrent = (date: DateInput): number =>
  Math.abs(dayjs(date).diff(dayjs(), 'second'));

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
