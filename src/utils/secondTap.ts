import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { handedDown } from './handedDown';

/*
 * The second tap of a double tap, or of an impatient finger, was meant for what stood there before.
 * So nothing takes a press that has only just come to lie under the finger, and nothing is done twice.
 */

/** In milliseconds. */
export const SECOND_TAP = 500;
/** Shorter, because a whole screen cannot be scrolled meanwhile. */
export const SCREEN_SECOND_TAP = 350;
/** Longer, because it spends money. */
export const ORDER_SECOND_TAP = 1000;
const SHEET_SLIDE = 250;

const MOVING = Symbol('moving');

/** False at first, and again for a moment after `what` has changed. */
export const useSettled = (what: unknown, wait = SECOND_TAP): boolean => {
  const [settled, setSettled] = useState<unknown>(MOVING);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(what), wait);
    return () => {
      clearTimeout(timer);
      setSettled(MOVING);
    };
  }, [what, wait]);
  return settled === what;
};

/**
 * For a button: false while it has only just appeared, also from under the loading overlay. Where one
 * step follows another in the same place, give each step a `key`: its buttons are new then. What
 * slides in or away itself says so.
 */
export const useStandsStill = (slidesIn = false, isLeaving = false): boolean => {
  const isLoading = useSyncExternalStore(handedDown.watchLoading, handedDown.isLoading);
  const isCovered = isLoading || isLeaving;
  const isSettled = useSettled(isCovered, SECOND_TAP + (slidesIn ? SHEET_SLIDE : 0));
  return isSettled && !isCovered;
};

/** Until the work is done, another press does not start it again, and resolves with nothing. */
export const useOneAtATime = <Args extends unknown[], Result>(
  work: (...args: Args) => Promise<Result>,
) => {
  const latest = useRef(work);
  latest.current = work;
  const isUnderWay = useRef(false);
  return useCallback(async (...args: Args): Promise<Result | undefined> => {
    if (isUnderWay.current) return undefined;
    isUnderWay.current = true;
    try {
      return await latest.current(...args);
    } finally {
      isUnderWay.current = false;
    }
  }, []);
};

type RowId = number | string;

/**
 * For buttons in rows that slide when the list changes: takes one press at a time, and none on a row
 * that has only just come to its place. Without one row the page may have got shorter, and moved
 * under the finger as a whole.
 */
export const useStillList = (list: readonly { id: RowId }[]) => {
  const rows = useRef(new Map<RowId, { place: number; since: number }>());
  useEffect(() => {
    const known = list.length < rows.current.size ? undefined : rows.current;
    rows.current = new Map(
      list.map(({ id }, place) => {
        const row = known?.get(id);
        return [id, row?.place === place ? row : { place, since: Date.now() }];
      }),
    );
  }, [list]);
  return useOneAtATime(async (id: RowId, act: () => Promise<unknown>) => {
    const row = rows.current.get(id);
    if (row && Math.abs(Date.now() - row.since) >= SECOND_TAP) await act();
  });
};

/** For what must not be done twice in a row: whether the same was done only just now. */
export const rememberLast = (wait = SECOND_TAP) => {
  let last: { what: string; at: number } | undefined;
  return {
    isRepeated: (what: string) => last?.what === what && Math.abs(Date.now() - last.at) < wait,
    done: (what: string) => {
      last = { what, at: Date.now() };
    },
  };
};
