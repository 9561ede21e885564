/**
 * Whether b holds every value of a, one level deep; keys that only b has don't count. Rows and inputs
 * ignore their callbacks with it.
 */
export const deepEqualCheck = <Props extends object>(
  a: Props,
  b: Props,
  ignoredKeys: readonly (keyof Props)[] = [],
): boolean =>
  (Object.keys(a) as (keyof Props)[]).every(
    (key) => ignoredKeys.includes(key) || Object.is(a[key], b[key]),
  );

/**
 * A table in which words from outside are looked up: it finds its own members alone, and not what every
 * object has, as "constructor".
 */
export const wordTable = <Table extends object>(members: Table): Table =>
  Object.assign(Object.create(null), members);

export const ObjectUtils = { deepEqualCheck };
