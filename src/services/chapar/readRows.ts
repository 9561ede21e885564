import { Logger } from '#/utils/logger';

/**
 * Returns an empty list if the response has `data: null` or no `data`. Without `data`, `payload` is
 * the whole response envelope, recognized by its `status`.
 */
export const listOrEmpty = <Row>(payload?: readonly Row[] | null): readonly Row[] =>
  payload && !('status' in payload) ? payload : [];

/**
 * Converts the rows of a list one by one. Rows that can't be read are skipped and logged; if no row
 * can be read, the content of the list is unknown and the first error is thrown.
 */
export const readRows = <Row, Item>(rows: readonly Row[], read: (row: Row) => Item): Item[] => {
  const items: Item[] = [];
  let failure: unknown;
  for (const row of rows) {
    try {
      items.push(read(row));
    } catch (error) {
      failure ??= error;
    }
  }
  if (failure !== undefined) {
    if (items.length === 0) throw failure;
    Logger.log({ fileName: 'readRows', log: failure });
  }
  return items;
};
