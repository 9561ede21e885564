import { persistedMMKVStorage } from './storages';

/**
 * Records of changes whose outcome is unknown. They are kept on the device after a restart, a
 * sign-out or a change of account. Browser tabs share them, so the storage is read at each use.
 */
export const createUnfinishedRecords = <Item extends { id: number }>(key: string) => {
  /** Changes that a full storage has refused, by `id`; null marks a record that has ended. */
  const unwritten = new Map<number, Item | null>();

  const readStored = (): Item[] => {
    try {
      return JSON.parse(persistedMMKVStorage.getString(key) ?? '[]');
    } catch {
      return [];
    }
  };

  const readAll = () => [
    ...readStored().filter(({ id }) => !unwritten.has(id)),
    ...[...unwritten.values()].filter((one) => one !== null),
  ];

  /** Ends the records for which `isOver` is true, and adds `successor`. */
  const end = (isOver: (one: Item) => boolean, successor?: Item) => {
    for (const one of readAll()) if (isOver(one)) unwritten.set(one.id, null);
    if (successor) unwritten.set(successor.id, successor);
    if (unwritten.size === 0) return;
    try {
      persistedMMKVStorage.set(key, JSON.stringify(readAll()));
      unwritten.clear();
    } catch {
      // `unwritten` keeps the changes as long as the page lives.
    }
  };

  return { readAll, end };
};
