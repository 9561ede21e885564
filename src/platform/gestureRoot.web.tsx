import { useRef } from 'react';
import { View, type ViewProps } from 'react-native';

/** Whether a horizontal drag that begins at `element` moves a slider or scrolls a list. */
const isDraggable = (element: Element | null): boolean =>
  element !== null &&
  (element.getAttribute('role') === 'slider' ||
    (element.scrollWidth > element.clientWidth && getComputedStyle(element).overflowX === 'auto') ||
    isDraggable(element.parentElement));

/**
 * Browsers need no root view for gestures, so the gesture library can load with the first screen
 * that uses it. This view is asked before the pagers, which would take over every horizontal drag:
 * also one that moves a slider, scrolls a list or selects text with the mouse.
 */
export const GestureRoot = (props: ViewProps) => {
  const isKeptFromPagers = useRef(false);
  return (
    <View
      {...props}
      onStartShouldSetResponderCapture={({ nativeEvent }) => {
        const { type, target, touches } = nativeEvent as unknown as TouchEvent;
        // A second finger does not end the drag of the first one.
        isKeptFromPagers.current =
          (touches.length > 1 && isKeptFromPagers.current) ||
          type === 'mousedown' ||
          isDraggable(target as Element);
        return false;
      }}
      onMoveShouldSetResponderCapture={(event) => {
        if (isKeptFromPagers.current) event.stopPropagation();
        return false;
      }}
    />
  );
};
