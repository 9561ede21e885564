import { numericKeys, useText } from '#/data/ui/useText';

/** The numbers of a product's videos. The translations define which videos are listed. */
export const useVideoNumbers = (product: string): number[] => {
  const text = useText({ namespace: 'tutorial' });
  const key: string = `${product}.videos`;
  return numericKeys(text(key, { ns: 'tutorial', returnObjects: true })).map(Number);
};
