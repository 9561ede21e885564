/*
 * Makes a wheel come to rest with an item in its centre through CSS scroll snapping, and turns key
 * presses into row steps.
 */
import type { ViewProps, ViewStyle } from 'react-native';

export const snapWheel = { scrollSnapType: 'y mandatory', scrollbarWidth: 'none' } as ViewStyle;
export const snapItem = { scrollSnapAlign: 'center' } as ViewStyle;

const STEPS: Record<string, number> = { ArrowDown: 1, ArrowUp: -1, PageDown: 5, PageUp: -5 };

/** Lets the arrow and page keys turn a focused wheel. */
export const useWheelKeys = (step: (rows: number) => void): ViewProps =>
  ({
    tabIndex: 0,
    onKeyDown: (event: KeyboardEvent) => {
      const rows = STEPS[event.key];
      if (!rows) return;
      // Without this the browser would scroll the wheel as well.
      event.preventDefault();
      step(rows);
    },
  }) as ViewProps;
