/**
 * Converts a list to a record with one of the fields as key. If items share a key, the last one is
 * used.
 */
export function arrayToMap<Item extends object>(
  list: readonly Item[] | null | undefined,
  key: keyof Item,
  mapper?: undefined,
  options?: { lowerCaseKey?: boolean },
): Record<string, Item>;
export function arrayToMap<Item extends object, Value>(
  list: readonly Item[] | null | undefined,
  key: keyof Item,
  mapper: (item: Item, index: number) => Value,
  options?: { lowerCaseKey?: boolean },
): Record<string, Value>;
export function arrayToMap<Item extends object>(
  list: readonly Item[] | null | undefined,
  key: keyof Item,
  mapper: (item: Item, index: number) => unknown = (item) => item,
  { lowerCaseKey = false }: { lowerCaseKey?: boolean } = {},
): Record<string, unknown> {
  return Object.fromEntries(
    (list ?? []).map((item, index) => {
      const name = String(item[key]);
      return [lowerCaseKey ? name.toLowerCase() : name, mapper(item, index)];
    }),
  );
}

/** Returns a copy of the list with the item added, or removed if it was in the list. */
export const removeOrAddToArr = <Item>(
  list: readonly Item[],
  item: Item,
  isEqual: (element: Item, item: Item) => boolean = Object.is,
): Item[] => {
  const index = list.findIndex((element) => isEqual(element, item));
  return index < 0 ? [...list, item] : list.filter((_, i) => i !== index);
};

/** Removes items with the same key: the last one is kept, at the position of the first. */
export const unique = <Item>(list: readonly Item[], key: keyof Item): Item[] => [
  ...new Map(list.map((item) => [item[key], item])).values(),
];

export const ArrayUtils = { arrayToMap, removeOrAddToArr, unique };
