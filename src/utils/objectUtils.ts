/**
 * Whether `b` has the same values as `a`, compared one level deep. Keys that only `b` has are
 * ignored.
 */
export const deepEqualCheck = <Props extends object>(
  a: Props,
  b: Props,
  ignoredKeys: readonly (keyof Props)[] = [],
): boolean =>
  (Object.keys(a) as (keyof Props)[]).every(
    (key) => ignoredKeys.includes(key) || Object.is(a[key], b[key]),
  );

/** For lookup tables with keys from the server: without a prototype, "constructor" is not found. */
export const withoutPrototype = <Table extends object>(members: Table): Table =>
  Object.assign(Object.create(null), members);

export const ObjectUtils = { deepEqualCheck };
