/*
 * Checks how running times are split into parts and how a period in hours gets its unit, including
 * the limits between units.
 */
import { execTimeParts, periodOf } from './execTime';

const MINUTE = 60;
const HOUR = 60 * MINUTE;

// From one hour on the seconds are dropped, so 3,800 seconds gives "1 hour, 3 minute". Half a
// second rounds down to 0 and leaves no parts.
test.each([
  [45, '45 second'],
  [180, '3 minute'],
  [200, '3 minute, 20 second'],
  [HOUR + 3 * MINUTE + 20, '1 hour, 3 minute'],
  [48 * HOUR, '2 day'],
  [48 * HOUR + 20, '2 day'],
  [25 * HOUR + MINUTE, '1 day, 1 hour, 1 minute'],
  [0.5, ''],
  [0, ''],
  [-5, ''],
])('a bot that has run for %d seconds', (seconds, text) => {
  const start = new Date('2025-01-01T00:00:00Z');
  const parts = execTimeParts(start, new Date(start.getTime() + seconds * 1000));
  expect(parts.map(({ count, unit }) => `${count} ${unit}`).join(', ')).toBe(text);
});

// `new Date(0)` has the time 0 and an unreadable date has NaN; both are falsy.
test('a start that is missing or unreadable gives no running time', () => {
  expect(execTimeParts(new Date(0), new Date())).toEqual([]);
  expect(execTimeParts(new Date('soon'), new Date())).toEqual([]);
});

test.each([
  [0.5, 30, 'minute'],
  [12, 12, 'hour'],
  [24, 1, 'day'],
  [36, 1.5, 'day'],
])('a period of %d hours', (hours, value, unit) => {
  expect(periodOf(hours)).toEqual({ value, unit });
});
