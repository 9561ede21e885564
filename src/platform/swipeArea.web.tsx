import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { SwipeAreaProps } from './swipeArea';

const START_OF_SWIPE = 10;
/** The final velocity is measured over this time, in milliseconds. */
const LAST_MOMENTS = 100;

/** Suppresses the click that browsers send to the element under the mouse when a swipe ends. */
const dropPressOfSwipe = () => {
  const drop = (click: Event) => click.stopPropagation();
  window.addEventListener('click', drop, true);
  setTimeout(() => window.removeEventListener('click', drop, true));
};

/** Uses pointer events, because the gesture library would double the work for the first screen. */
export const SwipeArea = ({ vertical, enabled, style, children, ...handlers }: SwipeAreaProps) => {
  const ref = useRef<View>(null);
  const latest = useRef(handlers);
  latest.current = handlers;

  useEffect(() => {
    const area = ref.current as unknown as HTMLElement | null;
    if (!area || !enabled) return;
    area.style.touchAction = vertical ? 'pan-x' : 'pan-y';
    area.style.userSelect = 'none';
    let path: { along: number; across: number; at: number }[] = [];
    let isSwiping = false;

    const place = ({ clientX, clientY }: PointerEvent) => ({
      along: vertical ? clientY : clientX,
      across: vertical ? clientX : clientY,
      at: performance.now(),
    });
    const begin = (event: PointerEvent) => {
      // A slider inside the area is dragged itself.
      if ((event.target as Element).closest('[role="slider"]')) return;
      if (event.isPrimary && event.button === 0) path = [place(event)];
    };
    const move = (event: PointerEvent) => {
      const [start] = path;
      if (!start || !event.isPrimary) return;
      const now = place(event);
      path.push(now);
      const distance = now.along - start.along;
      if (!isSwiping) {
        if (Math.abs(now.across - start.across) > START_OF_SWIPE) path = [];
        if (path.length === 0 || Math.abs(distance) < START_OF_SWIPE) return;
        isSwiping = true;
        latest.current.onStart();
      }
      latest.current.onMove(distance);
    };
    const end = () => {
      const last = path.at(-1);
      const now = performance.now();
      const recent = path.find(({ at }) => now - at < LAST_MOMENTS);
      path = [];
      if (!isSwiping) return;
      isSwiping = false;
      dropPressOfSwipe();
      const seconds = recent ? (now - recent.at) / 1000 : 0;
      latest.current.onEnd(last && recent && seconds ? (last.along - recent.along) / seconds : 0);
    };

    const listening = new AbortController();
    const options = { signal: listening.signal };
    area.addEventListener('pointerdown', begin, options);
    // Otherwise a mouse would drag images instead of swiping.
    area.addEventListener('dragstart', (event) => event.preventDefault(), options);
    // These listen on `window`, because the pointer may leave the area during a swipe.
    window.addEventListener('pointermove', move, options);
    window.addEventListener('pointerup', end, options);
    window.addEventListener('pointercancel', end, options);
    return () => listening.abort();
  }, [vertical, enabled]);

  return (
    <View ref={ref} style={style}>
      {children}
    </View>
  );
};
