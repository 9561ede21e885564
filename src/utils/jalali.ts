/** A date in the Jalali calendar; months start at 1. */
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

/** Days since the start of the calendar. The rule of 8 leap years in 33 holds from 1178 to 1633. */
const countDays = ({ year, month, day }: JalaliDay): number =>
  365 * (year - 1) +
  Math.floor((8 * year + 21) / 33) +
  (month <= 7 ? 31 * (month - 1) : 30 * (month - 1) + 6) +
  day;

const UNIX_EPOCH = countDays({ year: 1348, month: 10, day: 11 });

/** Converts a Jalali date to midnight UTC of that day. */
export const jalaliToDate = (day: JalaliDay): Date =>
  new Date((countDays(day) - UNIX_EPOCH) * MS_PER_DAY);

/** Converts the day that the date has in the device's time zone. */
export const dateToJalali = (date: Date): JalaliDay => {
  const midnight = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
  const days = midnight / MS_PER_DAY + UNIX_EPOCH;
  const startsIn = date.getFullYear() - 621;
  const year = countDays({ year: startsIn, month: 1, day: 1 }) <= days ? startsIn : startsIn - 1;
  const dayOfYear = days - countDays({ year, month: 1, day: 1 });
  const month = dayOfYear < 186 ? Math.floor(dayOfYear / 31) : Math.floor((dayOfYear - 6) / 30);
  return { year, month: month + 1, day: days - countDays({ year, month: month + 1, day: 1 }) + 1 };
};

/** The last month has 30 days in leap years and 29 in others. */
export const daysInJalaliMonth = (year: number, month: number): number => {
  if (month < 12) return month <= 6 ? 31 : 30;
  return countDays({ year: year + 1, month: 1, day: 1 }) - countDays({ year, month, day: 1 });
};
