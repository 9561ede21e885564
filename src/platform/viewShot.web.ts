import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * Puts each word into its own text node. For a word within a longer text WebKit returns two
 * rectangles, and the library then draws it letter by letter, which separates joined Persian
 * letters.
 */
const separateWords = (node: Node): void => {
  if (node instanceof Text) node.replaceWith(...node.data.split(/([\s.,:،])/).filter(Boolean));
  else for (const child of [...node.childNodes]) separateWords(child);
};

/**
 * Renders a copy outside the visible page, where a view that is displayed scaled down has its full
 * size.
 */
export const copyOutOfSight = (element: HTMLElement) => {
  const place = document.createElement('div');
  place.inert = true;
  Object.assign(place.style, {
    position: 'fixed',
    top: '0',
    left: '-10000px',
    width: `${element.offsetWidth}px`,
  });
  const copy = element.cloneNode(true);
  separateWords(copy);
  place.append(copy);
  document.body.append(place);
  return { copy, remove: () => place.remove() };
};

/** The library is loaded only when an image is needed. */
export const captureView = async (view: RefObject<View | null>): Promise<string> => {
  const { captureRef } = await import('react-native-view-shot');
  const { copy, remove } = copyOutOfSight(view.current as unknown as HTMLElement);
  try {
    return await captureRef(
      { current: copy as never },
      {
        format: 'png',
        quality: 1,
        result: 'data-uri',
      },
    );
  } finally {
    remove();
  }
};
