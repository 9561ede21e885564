/**
 * Whether the user can see the app. Browsers call a window visible while another one covers it, so
 * it also needs the focus. There is no event for that if the focus was in a frame of the page.
 */
export const isInFront = (): boolean =>
  document.visibilityState === 'visible' && document.hasFocus();
