/**
 * Whether the user has zoomed the page with two fingers. One finger then moves the visible part of
 * the page. An accidental touch of a second finger can zoom a little and doesn't count.
 */
export const isPageZoomed = (): boolean => (window.visualViewport?.scale ?? 1) > 1.1;
