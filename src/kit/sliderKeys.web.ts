/*
 * Turns key presses on a slider into steps for `moveBy`. Home and End send infinite steps, so
 * `moveBy` has to limit the result to its range.
 */
import type { KeyboardEvent } from 'react';

const FAR = 10;

export const useSliderKeys = (moveBy: (steps: number) => void, fromLeft: boolean) => {
  const towardsRight = fromLeft ? 1 : -1;
  const moves: Record<string, number> = {
    ArrowUp: 1,
    ArrowDown: -1,
    ArrowRight: towardsRight,
    ArrowLeft: -towardsRight,
    PageUp: FAR,
    PageDown: -FAR,
    Home: Number.NEGATIVE_INFINITY,
    End: Number.POSITIVE_INFINITY,
  };
  return {
    onKeyDown: (event: KeyboardEvent) => {
      const steps = moves[event.key];
      // Other keys, such as Tab, keep their usual effect.
      if (steps === undefined) return;
      event.preventDefault();
      moveBy(steps);
    },
  };
};
