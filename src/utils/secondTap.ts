import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { injected } from './injected';

/*
 * The second tap of a double tap can hit a button that has only just moved under the finger. So
 * buttons ignore presses until they have stayed in place for a moment, and no action runs twice.
 */

/** Milliseconds for which a button ignores presses after it has appeared or moved. */
export const SECOND_TAP = 500;
/** Shorter for a whole screen, because the user can't scroll it during this time. */
export const SCREEN_SECOND_TAP = 350;
/**
 * Milliseconds after an order in which the same order counts as a double tap. Longer than for other
 * actions, because orders cost money.
 */
export const ORDER_SECOND_TAP = 1000;
const SHEET_SLIDE = 250;

const MOVING = Symbol('moving');

/** Returns true once `what` has stayed the same for `wait` milliseconds. */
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
 * Returns false if the button has only just appeared, or the loading overlay has only just closed.
 * If one step replaces another in the same place, give each a `key`, so that its buttons are
 * mounted again.
 */
export const useStandsStill = (slidesIn = false, isLeaving = false): boolean => {
  const isLoading = useSyncExternalStore(injected.watchLoading, injected.isLoading);
  const isCovered = isLoading || isLeaving;
  const isSettled = useSettled(isCovered, SECOND_TAP + (slidesIn ? SHEET_SLIDE : 0));
  return isSettled && !isCovered;
};

/** While `work` is running, further calls do nothing and resolve to undefined. */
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
 * For buttons in rows that move when the list changes. Returns a function that tells whether a row
 * has stayed in place long enough to take a press; call it when the press happens. If the list gets
 * shorter or any row changes its place, all rows count as moved, because the page may have scrolled:
 * browsers hold the first visible row in place and move the others instead.
 */
export const useIsRowStill = (list: readonly { id: RowId }[]) => {
  const rows = useRef(new Map<RowId, { place: number; since: number }>());
  useEffect(() => {
    const known = rows.current;
    const hasMoved =
      list.length < known.size ||
      list.some(({ id }, place) => (known.get(id)?.place ?? place) !== place);
    const since = Date.now();
    rows.current = new Map(
      list.map(({ id }, place) => [id, (!hasMoved && known.get(id)) || { place, since }]),
    );
  }, [list]);
  return useCallback((id: RowId): boolean => {
    const row = rows.current.get(id);
    return row !== undefined && Math.abs(Date.now() - row.since) >= SECOND_TAP;
  }, []);
};

/** Detects whether an action is repeated within `wait` milliseconds, e.g. by a double tap. */
export const createRepeatDetector = (wait = SECOND_TAP) => {
  let last: { what: string; at: number } | undefined;
  return {
    isRepeated: (what: string) => last?.what === what && Math.abs(Date.now() - last.at) < wait,
    done: (what: string) => {
      last = { what, at: Date.now() };
    },
  };
};
