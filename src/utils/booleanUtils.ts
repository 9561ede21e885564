/**
 * Turns a flag into 1 or 0, while undefined stays undefined.
 */
export const convertBooleanToNumber = (value?: boolean): 0 | 1 | undefined => {
  if (value === undefined) return undefined;
  return value ? 1 : 0;
};

export const BooleanUtils = { convertBooleanToNumber };
