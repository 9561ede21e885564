/*
 * Reports a view's place by the browser's own window measure; a null view gets no answer.
 */
import type { View } from 'react-native';
import type { Place } from './placeInWindow';

export const measurePlace = (view: View | null, tell: (place: Place) => void): void =>
  view?.measureInWindow((x, y, width, height) => tell({ x, y, width, height }));
