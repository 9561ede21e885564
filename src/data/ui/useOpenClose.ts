import { useMemo, useState } from 'react';

/** The open flag of a sheet, menu or modal. */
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

/** The number of this opening. As a `key` it gives what is opened a new state each time. */
export const useOpening = (open: boolean): number => {
  const [last, setLast] = useState({ open: false, opening: 0 });
  if (open !== last.open) setLast({ open, opening: last.opening + (open ? 1 : 0) });
  return last.opening;
};
