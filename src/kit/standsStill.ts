import { createContext, use, useEffect, useState } from 'react';
import { AppSelectors } from '#/state/app';
import { useAppSelector } from '#/state/hooks';

/** Long enough for the second press of a double tap to miss. */
const SETTLING_MS = 500;
const SHEET_SLIDE_MS = 250;

/** True in a sheet, whose content slides in first. */
export const InSheet = createContext(false);

/**
 * False while a button has only just appeared under the finger, also from under the loading overlay:
 * an impatient press was meant for the request that has ended since. Where one step follows another
 * in the same place, give each step a `key`: its buttons are new then. What slides in or away itself
 * says so.
 */
export const useStandsStill = (slidesIn = use(InSheet), isLeaving = false): boolean => {
  const wait = SETTLING_MS + (slidesIn ? SHEET_SLIDE_MS : 0);
  const isCovered = useAppSelector(AppSelectors.appLoadingSelectors) || isLeaving;
  const [standsStill, setStandsStill] = useState(false);
  useEffect(() => {
    if (isCovered) return;
    const timer = setTimeout(() => setStandsStill(true), wait);
    return () => {
      clearTimeout(timer);
      setStandsStill(false);
    };
  }, [isCovered, wait]);
  return standsStill;
};
