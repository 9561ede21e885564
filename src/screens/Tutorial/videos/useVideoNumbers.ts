import { itemNumbers, useText } from '#/data/ui/useText';

/** Numbers of a product's videos; its texts decide which there are. */
export const useVideoNumbers = (product: string): number[] => {
  const text = useText({ namespace: 'tutorial' });
  const key: string = `${product}.videos`;
  return itemNumbers(text(key, { ns: 'tutorial', returnObjects: true })).map(Number);
};
