/** A page has no boot splash: the app's own start screen is the first thing seen. */
export const keepBootSplash = (): void => {};
export const hideBootSplash = (): void => {};
