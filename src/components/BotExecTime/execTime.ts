const SECOND = 1000;

type TimePart = { count: number; unit: 'day' | 'hour' | 'minute' | 'second' };

/** The time between two dates, without the parts that are 0. Empty for an invalid date. */
export const execTimeParts = (start: Date, end: Date): TimePart[] => {
  const [from, to] = [start.getTime(), end.getTime()];
  if (!from || !(to > from)) return [];
  const seconds = Math.floor((to - from) / SECOND);
  const minutes = Math.floor(seconds / 60);
  const hours = Math.floor(minutes / 60);
  const parts: TimePart[] = [
    { count: Math.floor(hours / 24), unit: 'day' },
    { count: hours % 24, unit: 'hour' },
    { count: minutes % 60, unit: 'minute' },
    // Seconds are only shown within the first hour.
    { count: hours ? 0 : seconds % 60, unit: 'second' },
  ];
  return parts.filter(({ count }) => count > 0);
};

/** Converts a number of hours to minutes, hours or days, depending on its size. */
export const periodOf = (hours: number) => {
  if (hours < 1) return { unit: 'minute', value: hours * 60 } as const;
  return hours < 24
    ? ({ unit: 'hour', value: hours } as const)
    : ({ unit: 'day', value: hours / 24 } as const);
};
