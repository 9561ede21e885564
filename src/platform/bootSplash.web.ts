/** A page that waits longer for its letters is better read in others. */
const PATIENCE = 3000;

/** The sign stands in the page from the first byte (public/index.html). */
export const keepBootSplash = (): void => {};

/** Goes when what is drawn under it has its letters: nothing is set a second time before one's eyes. */
export const hideBootSplash = (): void => {
  const sign = document.getElementById('boot');
  if (!sign) return;
  const drawn = new Promise<void>((resolve) => {
    requestAnimationFrame(() => requestAnimationFrame(() => resolve()));
  });
  const patience = new Promise((resolve) => setTimeout(resolve, PATIENCE));
  void Promise.race([drawn.then(() => document.fonts?.ready), patience]).then(() => sign.remove());
};
