import { itemNumbers, useText } from '#/data/ui/useText';

/** Of the videos that a product has texts for; the texts decide which there are. */
export const useVideoNumbers = (product: string): number[] => {
  const text = useText({ namespace: 'tutorial' });
  const key: string = `${product}.videos`;
  return itemNumbers(text(key, { ns: 'tutorial', returnObjects: true })).map(Number);
};
