/** A day of the Jalali calendar; its months are counted from 1. */
export type JalaliDay = { year: number; month: number; day: number };

const MS_PER_DAY = 24 * 60 * 60 * 1000;

export const JALALI_MONTHS = [
  'فروردین',
  'اردیبهشت',
  'خرداد',
  'تیر',
  'مرداد',
  'شهریور',
  'مهر',
  'آبان',
  'آذر',
  'دی',
  'بهمن',
  'اسفند',
];

/** Days from the calendar's beginning; 8 of 33 years are leap years. Holds from 1178 to 1633. */
const countDays = ({ year, month, day }: JalaliDay): number =>
  365 * (year - 1) +
  Math.floor((8 * year + 21) / 33) +
  (month <= 7 ? 31 * (month - 1) : 30 * (month - 1) + 6) +
  day;

const UNIX_EPOCH = countDays({ year: 1348, month: 10, day: 11 });

/** The day at midnight UTC. */
export const jalaliToDate = (day: JalaliDay): Date =>
  new Date((countDays(day) - UNIX_EPOCH) * MS_PER_DAY);

/** The day that a date's own year, month and day name, by the device's clock. */
export const dateToJalali = (date: Date): JalaliDay => {
  const midnight = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
  const days = midnight / MS_PER_DAY + UNIX_EPOCH;
  const startsIn = date.getFullYear() - 621;
  const year = countDays({ year: startsIn, month: 1, day: 1 }) <= days ? startsIn : startsIn - 1;
  const dayOfYear = days - countDays({ year, month: 1, day: 1 });
  const month = dayOfYear < 186 ? Math.floor(dayOfYear / 31) : Math.floor((dayOfYear - 6) / 30);
  return { year, month: month + 1, day: days - countDays({ year, month: month + 1, day: 1 }) + 1 };
};

/** 30 days in the last month of a leap year, 29 in other years. */
export const daysInJalaliMonth = (year: number, month: number): number => {
  if (month < 12) return month <= 6 ? 31 : 30;
  return countDays({ year: year + 1, month: 1, day: 1 }) - countDays({ year, month, day: 1 });
};
