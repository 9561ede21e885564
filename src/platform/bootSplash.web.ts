import { fetchNextFonts } from './fonts.web';

/** Milliseconds to wait for fonts; after that the text is shown in fallback fonts. */
const FONTS_TIMEOUT = 3000;
const IMAGES_TIMEOUT = 1000;
/** Duration of the fade-out in `public/index.html`, in milliseconds. */
const FADE = 300;

/** The splash screen is part of `public/index.html` and visible from the start. */
export const keepBootSplash = (): void => {};

const within = (time: number, work?: Promise<unknown>) =>
  Promise.race([work, new Promise((resolve) => setTimeout(resolve, time))]);

/** Images further down the page load only on scroll, so they are not waited for. */
const picturesInSight = () =>
  Promise.allSettled(
    Array.from(document.images)
      .filter((picture) => picture.getBoundingClientRect().top < window.innerHeight)
      .map((picture) => picture.decode()),
  );

/**
 * Waits for the fonts and images of the first screen, so that it doesn't visibly change afterwards.
 */
export const hideBootSplash = (): void => {
  const sign = document.getElementById('boot');
  if (!sign) return;
  const drawn = new Promise<void>((resolve) => {
    requestAnimationFrame(() => requestAnimationFrame(() => resolve()));
  });
  void drawn
    .then(() =>
      Promise.all([
        within(FONTS_TIMEOUT, document.fonts?.ready),
        within(IMAGES_TIMEOUT, picturesInSight()),
      ]),
    )
    .then(() => {
      sign.className = 'leaving';
      setTimeout(() => sign.remove(), FADE);
      fetchNextFonts();
    });
};
