/*
 * Makes Jalali the default calendar of Day.js and registers Persian with weeks that start on
 * Saturday.
 */
import dayjs from 'dayjs';
import fa from 'dayjs/locale/fa';
import jalaliday from 'jalaliday/dayjs';

const SATURDAY = 6;

export const JalaliCalendarSetup = (): void => {
  // Has to come first, because the plugin adds `dayjs.calendar`.
  dayjs.extend(jalaliday);
  // With `true` as the last argument, Day.js registers the locale but does not make it the global
  // one.
  dayjs.locale({ ...fa, weekStart: SATURDAY }, undefined, true);
  dayjs.calendar('jalali');
};
