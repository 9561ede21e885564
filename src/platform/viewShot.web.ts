import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * Makes each word a text node of its own. WebKit tells two rectangles for a word inside a longer text,
 * and the library then draws it letter by letter: Persian ones no longer join.
 */
const separateWords = (node: Node): void => {
  if (node instanceof Text) node.replaceWith(...node.data.split(/([\s.,:،])/).filter(Boolean));
  else for (const child of [...node.childNodes]) separateWords(child);
};

/** Lays a copy out of sight: a view that is shown smaller is drawn in its own size there. */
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

/** The drawing library is only loaded when a picture is wanted. */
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
