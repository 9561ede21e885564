/*
 * Tests the Jalali date helpers for reading, writing, shifting and validating dates. Expected
 * values are either fixed pairs of dates or come from the calendar built into `Intl`. Local times
 * are built with `new Date(year, month, ...)`, whose months start at 0, so most cases hold in
 * whatever time zone the tests run.
 */
import {
  formatDate,
  formatDay,
  getDate,
  getDatePart,
  getDateYearAfter,
  getDateYearBefore,
  getMonthName,
  isDateAfter,
  isDateValid,
  readDate,
} from './dateUtils';

it('reads a Jalali day and gives the same day back, whatever the time zone', () => {
  const day = getDate('1375/06/05');
  // A day without a time is stored as midnight UTC, which is why `formatDay` reads its UTC parts.
  expect(day.toISOString()).toBe('1996-08-26T00:00:00.000Z');
  expect(formatDay(day)).toBe('1375/06/05');
  expect(['day', 'month', 'year'].map((part) => getDatePart(part, day))).toEqual([
    '5',
    '6',
    '1375',
  ]);
});

it('writes times by the clock of the device', () => {
  const time = new Date(2023, 7, 3, 18, 5, 9);
  expect(formatDate(time)).toBe('1402/05/12');
  expect(formatDate(time.getTime(), 'YYYY.MM.DD - HH:mm:ss')).toBe('1402.05.12 - 18:05:09');
});

it('agrees with the calendar of the script engine on every day of 90 years', () => {
  const persian = new Intl.DateTimeFormat('en-u-ca-persian-nu-latn', { dateStyle: 'short' });
  const wrong: string[] = [];
  // 33,000 days are a little over 90 years, starting with 1950.
  for (let i = 0; i < 33_000; i++) {
    // `Date` carries day numbers beyond the month over into later months. Noon keeps clear of
    // clock changes around midnight.
    const date = new Date(1950, 0, 1 + i, 12);
    // In New Zealand noon of 1 January 1970 has the timestamp 0, which stands for a missing date.
    if (date.getTime() === 0) continue;
    // The short form ends with an era after a space; splitting at the space too keeps it out of
    // `year`.
    const [month, day, year] = persian.format(date).split(/[/ ]/);
    const text = formatDate(date, 'YYYY/M/D');
    // Also checks the way back: the text is parsed and must give the same text again.
    if (text !== `${year}/${month}/${day}` || formatDay(getDate(text), 'YYYY/M/D') !== text) {
      wrong.push(`${date.toDateString()} gives ${text}`);
    }
  }
  expect(wrong).toEqual([]);
});

it('names every month', () => {
  expect([1, 7, 12].map(getMonthName)).toEqual(['فروردین', 'مهر', 'اسفند']);
});

it('goes back whole years, from a leap day to the last day of the month', () => {
  const leapDay = new Date(2021, 2, 20, 18, 30);
  expect(formatDate(leapDay)).toBe('1399/12/30');
  // 1399 and 1403 are leap years and 1398 is not, so one year back the 30th becomes the 29th, but
  // four years ahead it stays.
  const earlier = getDateYearBefore(1, leapDay);
  expect(formatDate(earlier, 'YYYY/MM/DD HH:mm')).toBe('1398/12/29 18:30');
  expect(formatDate(getDateYearAfter(4, leapDay))).toBe('1403/12/30');
});

it('tells valid and later dates', () => {
  // 0 counts as valid here, although `formatDate` shows it as missing.
  expect([undefined, null, '', 'no date', '2024-01-01', 0].map(isDateValid)).toEqual([
    false,
    false,
    false,
    false,
    true,
    true,
  ]);
  expect(isDateAfter(getDateYearAfter(1))).toBe(true);
  expect(isDateAfter(getDateYearBefore(1))).toBe(false);
});

// Texts without a zone are local time, the others are converted: 10:11:12 at +03:30 is 06:41:12
// UTC. Of the fraction .123456 only three digits are kept.
it.each([
  ['2024/03/20', new Date(2024, 2, 20)],
  ['2024/3/5 07:08', new Date(2024, 2, 5, 7, 8)],
  ['2024-03-20 10:11:12', new Date(2024, 2, 20, 10, 11, 12)],
  ['2024-03-20T10:11:12.123456Z', new Date(Date.UTC(2024, 2, 20, 10, 11, 12, 123))],
  ['2024/03/20 10:11:12+03:30', new Date(Date.UTC(2024, 2, 20, 6, 41, 12))],
])('reads %s without leaving it to the script engine', (text, date) => {
  expect(readDate(text)).toEqual(date);
});

it('shows a time that is missing as none, not as the year 1348', () => {
  // 0 gives a valid date in 1970, the Jalali year 1348, and is caught by `formatDate`; the other
  // inputs become invalid dates in `readDate`.
  const texts = [undefined, null, 0, '', 'soon'].map((time) => formatDate(readDate(time)));
  expect(texts).toEqual(['--', '--', '--', '--', '--']);
});
