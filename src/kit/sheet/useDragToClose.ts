/*
 * Lets a finger or the mouse pull a sheet down, and calls `onClose` when the release is far or
 * fast enough. Touch and mouse listeners feed the same three steps: `begin` records a start point
 * where a drag is allowed, `move` turns it into a drag past a threshold and shifts the sheet, and
 * `end` closes the sheet or lets it glide back. The steps share `start`, `dragging` and `finger`,
 * which live in the effect, so they begin afresh when its dependencies change.
 */
import { type RefObject, useEffect, useRef } from 'react';
import { isPageZoomed } from '#/platform/web/pageZoom';

type DragOptions = {
  enabled: boolean;
  byHeader: boolean;
  byContent: boolean;
  onClose: () => void;
};

const START_DISTANCE = 8;
/**
 * Share of the sheet's own height: a sheet of 600 px closes when released more than 180 px down.
 */
const CLOSE_SHARE = 0.3;
/**
 * In pixels per millisecond, averaged since the press: 60 px in 100 ms is 0.6 and closes, 60 px in
 * 200 ms is 0.3 and doesn't.
 */
const CLOSE_SPEED = 0.5;

/** A drag inside an element that is scrolled down scrolls it instead of moving the sheet. */
const isScrolled = (from: EventTarget | null, within: HTMLElement) => {
  for (let node = from as Element | null; node && node !== within; node = node.parentElement) {
    if (node.scrollTop > 0) return true;
  }
  return false;
};

/** The sheet follows a downward drag, and closes if released far enough down or fast enough. */
export const useDragToClose = (
  panel: RefObject<HTMLElement | null>,
  { enabled, byHeader, byContent, onClose }: DragOptions,
) => {
  // The ref holds the newest callback, so a caller may pass a new function at each render without
  // the listeners being replaced in mid-drag.
  const close = useRef(onClose);
  close.current = onClose;

  useEffect(() => {
    const sheet = panel.current;
    if (!sheet || !enabled) return;
    let start: { x: number; y: number; time: number } | undefined;
    let dragging = false;
    let finger: number | undefined;

    const begin = (target: EventTarget | null, x: number, y: number, byMouse: boolean) => {
      const inHeader = target instanceof Element && target.closest('[data-sheet-header]') !== null;
      const allowed = inHeader ? byHeader : byContent && !byMouse && !isScrolled(target, sheet);
      start = allowed && !isPageZoomed() ? { x, y, time: Date.now() } : undefined;
    };

    const move = (x: number, y: number, event: Event) => {
      if (!start) return;
      const down = y - start.y;
      if (!dragging) {
        // Moving sideways or up first gives up the gesture until the next press, which leaves it
        // to scrolling.
        if (Math.abs(x - start.x) > START_DISTANCE || down < -START_DISTANCE) start = undefined;
        if (!start || down < START_DISTANCE) return;
        dragging = true;
        // A running animation overrides the inline transform, so the sheet would not follow the
        // finger until it ended.
        for (const animation of sheet.getAnimations?.() ?? []) animation.cancel();
      }
      if (event.cancelable) event.preventDefault();
      sheet.style.transform = `translateY(${Math.max(0, down)}px)`;
    };

    const end = (y: number) => {
      if (dragging && start) {
        const down = y - start.y;
        // At least 1 ms, so that a release in the same millisecond doesn't divide by zero.
        const speed = down / Math.max(1, Date.now() - start.time);
        if (down > sheet.offsetHeight * CLOSE_SHARE || speed > CLOSE_SPEED) {
          close.current();
        } else {
          const from = sheet.style.transform;
          // The resting style is set before the animation, which only plays the way back: where
          // `animate` is missing, the sheet jumps home.
          sheet.style.transform = '';
          sheet.animate?.([{ transform: from }, { transform: 'translateY(0)' }], 150);
        }
      }
      start = undefined;
      dragging = false;
    };

    // Undefined if the tracked finger isn't in the list, so lifting another finger doesn't end the
    // drag.
    const firstFinger = (touches: TouchList) =>
      Array.from(touches).find(({ identifier }) => identifier === finger);

    const listening = new AbortController();
    // `move` calls `preventDefault`, which browsers ignore in a passive listener.
    const options = { signal: listening.signal, passive: false };
    sheet.addEventListener(
      'touchstart',
      ({ target, touches: [touch, second] }) => {
        if (!touch || second) return;
        finger = touch.identifier;
        begin(target, touch.clientX, touch.clientY, false);
      },
      { signal: listening.signal, passive: true },
    );
    sheet.addEventListener(
      'touchmove',
      (event) => {
        // Two fingers zoom the page, unless one of them was already dragging the sheet.
        if (event.touches.length > 1 && !dragging) start = undefined;
        const touch = firstFinger(event.touches);
        if (touch) move(touch.clientX, touch.clientY, event);
      },
      options,
    );
    sheet.addEventListener(
      'touchend',
      ({ changedTouches }) => {
        const touch = firstFinger(changedTouches);
        if (touch) end(touch.clientY);
      },
      options,
    );
    // A canceled drag must not close the sheet, wherever the finger was.
    sheet.addEventListener('touchcancel', () => end(start?.y ?? 0), options);
    sheet.addEventListener(
      'mousedown',
      (event) => begin(event.target, event.clientX, event.clientY, true),
      options,
    );
    // On the document, because the pointer can leave the sheet during a drag.
    document.addEventListener(
      'mousemove',
      (event) => move(event.clientX, event.clientY, event),
      options,
    );
    document.addEventListener('mouseup', (event) => end(event.clientY), options);
    return () => listening.abort();
  }, [panel, enabled, byHeader, byContent]);
};
