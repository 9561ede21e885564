import type { HapticKind, HapticOptions } from './haptics';

export type { HapticKind, HapticOptions } from './haptics';

const VIBRATION = 20;

/** Browsers have no haptics, but some on phones can vibrate. */
export const playHaptic = (_kind: HapticKind, { vibrationFallback }: HapticOptions = {}): void => {
  if (vibrationFallback && navigator.userActivation?.hasBeenActive) {
    navigator.vibrate?.(VIBRATION);
  }
};
