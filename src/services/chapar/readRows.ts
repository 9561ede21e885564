import { Logger } from '#/utils/logger';

/** An answer without a list has `data` null or leaves it out; then the whole answer is handed in here. */
export const listIn = <Row>(payload?: readonly Row[] | null): readonly Row[] =>
  payload && !('status' in payload) ? payload : [];

/**
 * Reads the rows of a list one by one: a row of another form than agreed is left out and logged, and
 * takes no other with it. When none can be read, nobody knows what the list holds, and it throws.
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
