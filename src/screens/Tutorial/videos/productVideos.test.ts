/*
 * Keeps the video files and the English texts in step, by product and video number.
 */
import { EnLocales, type TextTree } from '#/locales';
import { PRODUCT_VIDEOS } from './productVideos';

test('each video that has texts has a file, and the other way round', () => {
  // Texts without a videos subtree are skipped. The inner pair survives because flatMap flattens
  // one level only.
  const told = Object.entries(EnLocales.tutorial as TextTree).flatMap(([product, tree]) =>
    typeof tree !== 'string' && tree.videos ? [[product, Object.keys(tree.videos)]] : [],
  );
  const filed = Object.entries(PRODUCT_VIDEOS).map(([product, videos = {}]) => [
    product,
    Object.keys(videos),
  ]);
  // Arrays are compared in order, so the products must also be listed in the same order in both
  // places.
  expect(filed).toEqual(told);
});
