/**
 * `isUp` is true while the splash screen covers the app, so that changes of the content are
 * invisible.
 */
export const splashCover = { isUp: true };
