import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Saves a mounted view as a PNG file and resolves to its URI. */
export const captureView = (view: RefObject<View | null>): Promise<string> =>
  captureRef(view, { format: 'png', quality: 1, result: 'tmpfile' });
