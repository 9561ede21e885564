/*
 * Checks the year, month and day wheels against one set of Jalali bounds, 1340/3/10 to 1410/9/20.
 */
import { clampDay, dateBounds, dayItems, monthItems, toDate, yearItems } from './dateWheels';

const day = (year: number, month: number, number: number) => ({ year, month, day: number });
const bounds = dateBounds(toDate(day(1340, 3, 10)), toDate(day(1410, 9, 20)));
/**
 * The first and last value of a wheel, both undefined if it has no rows.
 */
const values = (items: { value: number }[]) => [items[0]?.value, items.at(-1)?.value];

// These years lie strictly between the bounding years, so only the calendar decides the length.
// Long years are not always four apart: 1407 has 29 days and 1408 has 30.
test.each([
  [1366, 30],
  [1367, 29],
  [1370, 30],
  [1371, 29],
  [1375, 30],
  [1399, 30],
  [1403, 30],
  [1407, 29],
  [1408, 30],
])('the last month of %i has %i days', (year, length) => {
  expect(dayItems(12, year, bounds)).toHaveLength(length);
});

test('the first and the last month offer only the days within the bounds', () => {
  expect(values(yearItems(bounds))).toEqual([1340, 1410]);
  expect(values(monthItems(1340, bounds))).toEqual([3, 12]);
  expect(values(monthItems(1410, bounds))).toEqual([1, 9]);
  expect(values(dayItems(3, 1340, bounds))).toEqual([10, 31]);
  expect(values(dayItems(9, 1410, bounds))).toEqual([1, 20]);
  expect(monthItems(1400, bounds)[0]?.label).toBe('فروردین');
});

test.each([
  [day(1400, 7, 31), day(1400, 7, 30)],
  [day(1399, 12, 31), day(1399, 12, 30)],
  [day(1300, 1, 1), day(1340, 3, 10)],
  [day(1420, 12, 29), day(1410, 9, 20)],
  [day(1400, 6, 31), day(1400, 6, 31)],
])('%j is read as %j', (turned, offered) => {
  expect(clampDay(turned, bounds)).toEqual(offered);
});

test('a day keeps its date in every time zone', () => {
  // The expected instant is midnight in UTC; local midnight would differ wherever the offset is
  // not zero.
  expect(toDate(day(1375, 6, 15)).toISOString()).toBe('1996-09-05T00:00:00.000Z');
});
