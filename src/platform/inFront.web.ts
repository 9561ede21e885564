/** Whether the main pointer is a finger. */
const isTouchDevice = () => matchMedia('(pointer: coarse)').matches;

/**
 * Whether the user can see the app. Browsers call a window visible while another one covers it, so
 * with a mouse it also needs the focus. There is no event for that if the focus was in a frame of
 * the page. Browsers on iPhones report no focus before the first tap.
 */
export const isInFront = (): boolean =>
  document.visibilityState === 'visible' && (isTouchDevice() || document.hasFocus());
