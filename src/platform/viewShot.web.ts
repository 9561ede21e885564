import type { RefObject } from 'react';
import type { View } from 'react-native';

/** The drawing library is only loaded when a picture is wanted. */
export const captureView = async (view: RefObject<View | null>): Promise<string> => {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'png', quality: 1, result: 'data-uri' });
};
