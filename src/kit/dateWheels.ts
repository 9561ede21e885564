/*
 * Works out which years, months and days the date wheels offer in the Jalali calendar.
 * `dateBounds` reduces dates or ages to limits for each part, and the range functions decide where
 * those limits apply. The item builders and `clampDay` share these ranges, so a clamped day is one
 * of the offered rows as long as the bounds are in order.
 */
import { DateUtils } from '#/utils/dateUtils';
import { daysInJalaliMonth, type JalaliDay } from '#/utils/jalali';

/**
 * A month limit holds only in its bounding year, and a day limit only in its bounding month. So
 * `min` may exceed `max` here: 1340/3/10 to 1410/2/5 gives months 3 and 2.
 */
export type DateBounds = Record<keyof JalaliDay, { min: number; max: number }>;
export type WheelItem = { value: number; label: string };

const EARLIEST_AGE = 100;
const YEARS_AHEAD = 10;

export const toJalaliDay = (date: Date): JalaliDay => ({
  year: Number(DateUtils.getDatePart('year', date)),
  month: Number(DateUtils.getDatePart('month', date)),
  day: Number(DateUtils.getDatePart('day', date)),
});

export const toDate = ({ year, month, day }: JalaliDay): Date =>
  DateUtils.getDate(`${year}/${month}/${day}`);

export const dateBounds = (
  minDate?: Date,
  maxDate?: Date,
  minAge?: number,
  maxAge?: number,
): DateBounds => {
  // Ages run against dates: the greatest age gives the earliest day. An explicit date wins over an
  // age.
  const first = toJalaliDay(minDate ?? DateUtils.getDateYearBefore(maxAge ?? EARLIEST_AGE));
  const last = toJalaliDay(
    maxDate ??
      (minAge === undefined
        ? DateUtils.getDateYearAfter(YEARS_AHEAD)
        : DateUtils.getDateYearBefore(minAge)),
  );
  return {
    year: { min: first.year, max: last.year },
    month: { min: first.month, max: last.month },
    day: { min: first.day, max: last.day },
  };
};

type Range = { min: number; max: number };

const yearRange = ({ year }: DateBounds): Range => year;

const monthRange = (year: number, bounds: DateBounds): Range => ({
  min: year === bounds.year.min ? bounds.month.min : 1,
  max: year === bounds.year.max ? bounds.month.max : 12,
});

const dayRange = (
  month: number,
  year: number,
  { year: years, month: months, day }: DateBounds,
) => ({
  min: year === years.min && month === months.min ? day.min : 1,
  max: year === years.max && month === months.max ? day.max : daysInJalaliMonth(year, month),
});

/**
 * If `min` exceeds `max`, the result is `max`.
 */
const within = (value: number, { min, max }: Range): number => Math.min(Math.max(value, min), max);

/** Limits the year, then the month and then the day to the values that the wheels offer. */
export const clampDay = ({ year, month, day }: JalaliDay, bounds: DateBounds): JalaliDay => {
  const offeredYear = within(year, yearRange(bounds));
  // Needs the limited year, not the given one: with a lower bound of 1340/3/10, 1300/1/1 becomes
  // year 1340, then month 3, then day 10.
  const offeredMonth = within(month, monthRange(offeredYear, bounds));
  return {
    year: offeredYear,
    month: offeredMonth,
    day: within(day, dayRange(offeredMonth, offeredYear, bounds)),
  };
};

/**
 * Both ends are included, so 10 to 31 gives 22 rows; a reversed range gives none.
 */
const itemsOf = ({ min, max }: Range, label: (value: number) => string = String): WheelItem[] =>
  Array.from({ length: Math.max(0, max - min + 1) }, (_, index) => ({
    value: min + index,
    label: label(min + index),
  }));

export const yearItems = (bounds: DateBounds): WheelItem[] => itemsOf(yearRange(bounds));
export const monthItems = (year: number, bounds: DateBounds): WheelItem[] =>
  itemsOf(monthRange(year, bounds), DateUtils.getMonthName);
export const dayItems = (month: number, year: number, bounds: DateBounds): WheelItem[] =>
  itemsOf(dayRange(month, year, bounds));
