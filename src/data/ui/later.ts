import { useEffect, useState } from 'react';
import { loadPatiently } from '#/utils/loadPatiently';

export type Later<Part> = { part?: Part; fetch: () => Promise<Part> };

/**
 * Code that is fetched when it is needed. `restart` is for whole pages: where only a part is
 * missing, a restart would lose what has been typed into the rest.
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

/** React's own way would keep the placeholder for 300 ms, also when the code is there at once. */
export const useLater = <Part>(later: Later<Part>): Part | undefined => {
  const [part, setPart] = useState(() => later.part);
  useEffect(() => {
    if (!part) void later.fetch().then((fetched) => setPart(() => fetched));
  }, [part, later]);
  return part;
};
