/** A list as a record by one of its fields; the last item of a key wins. */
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

/** Toggles one item of a choice; the given list stays as it is. */
export const removeOrAddToArr = <Item>(
  list: readonly Item[],
  item: Item,
  isEqual: (element: Item, item: Item) => boolean = Object.is,
): Item[] => {
  const index = list.findIndex((element) => isEqual(element, item));
  return index < 0 ? [...list, item] : list.filter((_, i) => i !== index);
};

/** One element a key, the last one, where the key came first. */
export const unique = <Item>(list: readonly Item[], key: keyof Item): Item[] => [
  ...new Map(list.map((item) => [item[key], item])).values(),
];

export const ArrayUtils = { arrayToMap, removeOrAddToArr, unique };
