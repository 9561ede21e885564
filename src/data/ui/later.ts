import { useEffect, useState } from 'react';
import { loadPatiently } from '#/utils/loadPatiently';

export type Later<Part> = { part?: Part; fetch: () => Promise<Part> };

/**
 * Code that is loaded on demand. `restart` is only for whole pages: if a part of a page is missing,
 * a restart would discard what the user has typed into the rest.
 */
export const createLater = <Part>(load: () => Promise<Part>, restart?: () => void): Later<Part> => {
  const later: Later<Part> = {
    fetch: async () => {
      later.part ??= await loadPatiently(load, restart);
      return later.part;
    },
  };
  return later;
};

/**
 * Used instead of `React.lazy`, which shows its fallback for 300 ms even if the code loads at once.
 */
export const useLater = <Part>(later: Later<Part>): Part | undefined => {
  const [part, setPart] = useState(() => later.part);
  useEffect(() => {
    if (!part) void later.fetch().then((fetched) => setPart(() => fetched));
  }, [part, later]);
  return part;
};
