export const isRightToLeft = (): boolean => document.documentElement.dir === 'rtl';

/** The page turns at once, but what is drawn already has measured itself the other way round. */
export const setRightToLeft = (on: boolean): boolean => {
  const changes = isRightToLeft() !== on;
  document.documentElement.dir = on ? 'rtl' : 'ltr';
  return changes;
};
