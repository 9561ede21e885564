import { type RefObject, useEffect } from 'react';

type OpenSheet = { element: HTMLElement; onBack: () => void; focusBefore: Element | null };

/** The open sheets, the topmost last. */
const stack: OpenSheet[] = [];

/**
 * Only the topmost sheet can be reached by touch, keyboard or screen reader. Only the backdrop of
 * the lowest one is visible.
 */
const shutOffTheRest = () => {
  const top = stack[stack.length - 1];
  for (const { element } of stack) {
    element.inert = element !== top?.element;
    const backdrop = element.firstElementChild as HTMLElement;
    backdrop.style.filter = element === stack[0]?.element ? '' : 'opacity(0)';
  }
  const app = document.getElementById('sheets')?.previousElementSibling;
  if (app instanceof HTMLElement) app.inert = top !== undefined;
};

/** A closing sheet catches presses: the second tap of a double tap must not reach the app below. */
const shutOffContent = (element: HTMLElement, isClosing: boolean) => {
  for (const part of element.children) (part as HTMLElement).inert = isClosing;
};

/** Listens in the capture phase, because text fields stop the propagation of their key events. */
const onKeyDown = (event: KeyboardEvent) => {
  const top = stack[stack.length - 1];
  if (event.key !== 'Escape' || event.defaultPrevented || !top) return;
  event.preventDefault();
  top.onBack();
};

/** `onBack` is called on Escape and the browser's Back button while the sheet is the topmost. */
export const openSheet = (element: HTMLElement, onBack: () => void) => {
  if (stack.length === 0) document.addEventListener('keydown', onKeyDown, true);
  stack.push({ element, onBack, focusBefore: document.activeElement });
  shutOffTheRest();
  shutOffContent(element, false);
  if (!element.contains(document.activeElement)) {
    element.querySelector<HTMLElement>('[role="dialog"]')?.focus({ preventScroll: true });
  }
};

export const closeSheet = (element: HTMLElement) => {
  const place = stack.findIndex((sheet) => sheet.element === element);
  const [closed] = place < 0 ? [] : stack.splice(place, 1);
  if (!closed) return;
  if (stack.length === 0) document.removeEventListener('keydown', onKeyDown, true);
  shutOffTheRest();
  element.inert = false;
  shutOffContent(element, true);
  if (closed.focusBefore instanceof HTMLElement && closed.focusBefore.isConnected) {
    closed.focusBefore.focus({ preventScroll: true });
  }
};

/** Phone browsers lay the keyboard over the page, so the sheets' layer has to end above it. */
export const useLayerAboveKeyboard = (layer: RefObject<HTMLElement | null>) => {
  useEffect(() => {
    const viewport = window.visualViewport;
    if (!viewport) return;
    const follow = () => {
      const covered = window.innerHeight - viewport.height - viewport.offsetTop;
      if (layer.current) {
        layer.current.style.bottom = `${viewport.scale === 1 ? Math.max(0, covered) : 0}px`;
      }
    };
    viewport.addEventListener('resize', follow);
    viewport.addEventListener('scroll', follow);
    return () => {
      viewport.removeEventListener('resize', follow);
      viewport.removeEventListener('scroll', follow);
    };
  }, [layer]);
};
