/**
 * Type guards that narrow unknown values at run time, plus a builder that joins two literals into
 * an equally literal sort key.
 */
export const isString = (value: unknown): value is string => typeof value === 'string';

export const isNull = (value: unknown): value is null => value === null;

export const isNil = (value: unknown): value is null | undefined =>
  value === null || value === undefined;

/**
 * Arrays and functions count as objects. Null needs the separate check because its typeof is
 * 'object'.
 */
export const isObject = (value: unknown): value is object =>
  !isNil(value) && (typeof value === 'object' || typeof value === 'function');

/**
 * Where the runtime has no File, instanceof alone would throw a ReferenceError.
 */
export const isFile = (value: unknown): value is File =>
  typeof File !== 'undefined' && value instanceof File;

export const isArray = (value: unknown): value is unknown[] => Array.isArray(value);

/** The sort order of a market list, e.g. "PRICE_UP". */
export const marketSortTypeCreator = <Key extends string, Direction extends string>(
  key: Key,
  direction: Direction,
): `${Key}_${Direction}` => `${key}_${direction}`;

export const TypeUtils = {
  isString,
  isNull,
  isObject,
  isFile,
  isArray,
  isNil,
  marketSortTypeCreator,
};
