const SECOND = 1000;

type TimePart = { count: number; unit: 'day' | 'hour' | 'minute' | 'second' };

/** How long something has run, without the parts that are 0; nothing when that is not known. */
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
    // Seconds matter only within the first hour.
    { count: hours ? 0 : seconds % 60, unit: 'second' },
  ];
  return parts.filter(({ count }) => count > 0);
};

/** A period of hours in the unit that suits it. */
export const periodOf = (hours: number) => {
  if (hours < 1) return { unit: 'minute', value: hours * 60 } as const;
  return hours < 24
    ? ({ unit: 'hour', value: hours } as const)
    : ({ unit: 'day', value: hours / 24 } as const);
};
