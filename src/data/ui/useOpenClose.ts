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
