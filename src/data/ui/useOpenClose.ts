import { useMemo, useState } from 'react';

/** The open state of a sheet, menu or modal. */
export const useOpenClose = (initial = false) => {
  const [open, setOpen] = useState(initial);
  const actions = useMemo(
    () => ({
      onOpen: () => setOpen(true),
      onClose: () => setOpen(false),
      onToggle: () => setOpen((current) => !current),
    }),
    [],
  );
  return { open, ...actions };
};

/** Counts the openings. Used as a `key`, it resets the content's state each time it opens. */
export const useOpenCount = (open: boolean): number => {
  const [last, setLast] = useState({ open: false, opening: 0 });
  if (open !== last.open) setLast({ open, opening: last.opening + (open ? 1 : 0) });
  return last.opening;
};
