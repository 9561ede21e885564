import { createContext, use, useEffect, useState } from 'react';

/** Long enough for the second press of a double tap to miss. */
const SETTLING_MS = 500;
const SHEET_SLIDE_MS = 250;

/** True in a sheet, whose content slides in first. */
export const InSheet = createContext(false);

/**
 * False while a button has only just appeared under the finger. Where one step follows another in
 * the same place, give each step a `key`: its buttons are new then.
 */
export const useStandsStill = (): boolean => {
  const wait = SETTLING_MS + (use(InSheet) ? SHEET_SLIDE_MS : 0);
  const [standsStill, setStandsStill] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setStandsStill(true), wait);
    return () => clearTimeout(timer);
  }, [wait]);
  return standsStill;
};
