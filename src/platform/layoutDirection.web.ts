export const isRightToLeft = (): boolean => document.documentElement.dir === 'rtl';

/**
 * Returns true if the direction has changed: the page switches at once, but mounted components keep
 * positions that they measured before.
 */
export const setRightToLeft = (on: boolean): boolean => {
  const changes = isRightToLeft() !== on;
  document.documentElement.dir = on ? 'rtl' : 'ltr';
  return changes;
};
