import { fetchNextFonts } from './fonts.web';
import { startPicture } from './startPicture';

/** A page that waits longer for its letters is better read in others. */
const PATIENCE = 3000;
const PATIENCE_WITH_PICTURES = 1000;
/** As long as the page's own style says. */
const FADE = 300;

/** The sign stands in the page from the first byte (public/index.html). */
export const keepBootSplash = (): void => {};

const within = (time: number, work?: Promise<unknown>) =>
  Promise.race([work, new Promise((resolve) => setTimeout(resolve, time))]);

/** Pictures below the fold are fetched when they are scrolled to, so nobody waits for them. */
const picturesInSight = () =>
  Promise.allSettled(
    Array.from(document.images)
      .filter((picture) => picture.getBoundingClientRect().top < window.innerHeight)
      .map((picture) => picture.decode()),
  );

/** Goes when what is drawn under it has its letters and icons: nothing is set again before one's eyes. */
export const hideBootSplash = (): void => {
  const sign = document.getElementById('boot');
  if (!sign) return;
  const drawn = new Promise<void>((resolve) => {
    requestAnimationFrame(() => requestAnimationFrame(() => resolve()));
  });
  void drawn
    .then(() =>
      Promise.all([
        within(PATIENCE, document.fonts?.ready),
        within(PATIENCE_WITH_PICTURES, picturesInSight()),
      ]),
    )
    .then(() => {
      startPicture.isUp = false;
      sign.className = 'leaving';
      setTimeout(() => sign.remove(), FADE);
      fetchNextFonts();
    });
};
