import { useEffect, useState } from 'react';
import { loadPatiently } from '#/utils/loadPatiently';

export type LazyModule<Part> = { part?: Part; fetch: () => Promise<Part> };

/**
 * Code that is loaded on demand. `restart` is only for whole pages: if a part of a page is missing,
 * a restart would discard what the user has typed into the rest.
 */
export const createLazyModule = <Part>(
  load: () => Promise<Part>,
  restart?: () => void,
): LazyModule<Part> => {
  const lazy: LazyModule<Part> = {
    fetch: async () => {
      lazy.part ??= await loadPatiently(load, restart);
      return lazy.part;
    },
  };
  return lazy;
};

/**
 * Used instead of `React.lazy`, which shows its fallback for 300 ms even if the code loads at once.
 */
export const useLazyModule = <Part>(lazy: LazyModule<Part>): Part | undefined => {
  const [part, setPart] = useState(() => lazy.part);
  useEffect(() => {
    if (!part) void lazy.fetch().then((fetched) => setPart(() => fetched));
  }, [part, lazy]);
  return part;
};
