import { useCallback, useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';

/** A hair too much would cut the text after all. */
const SLACK = 0.98;

/** To a fraction of a pixel: the element's own `scrollWidth` is a whole number. */
const lineWidth = (element: HTMLElement): number => {
  const line = document.createRange();
  line.selectNodeContents(element);
  return line.getBoundingClientRect().width;
};

/** A text whose font shrinks until it fits. Browsers don't offer it, so the line is measured. */
export const FitText = ({ style, onLayout, ...props }: TextProps) => {
  const ref = useRef<Text>(null);
  const isShrunk = useRef(false);
  const fontSize = StyleSheet.flatten(style)?.fontSize;

  const fitLine = useCallback(() => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element || !fontSize) return;
    // Most lines fit. Only reading, they all share one layout; each that is written costs its own.
    if (isShrunk.current) element.style.fontSize = `${fontSize}px`;
    if (!element.clientWidth) return;
    const [room, needed] = [element.getBoundingClientRect().width, lineWidth(element)];
    isShrunk.current = needed > room + 0.01;
    if (isShrunk.current) {
      element.style.fontSize = `${((fontSize * room) / needed) * SLACK}px`;
    }
  }, [fontSize]);

  useLayoutEffect(fitLine);

  return (
    <Text
      {...props}
      ref={ref}
      style={style}
      onLayout={(event) => {
        fitLine();
        onLayout?.(event);
      }}
    />
  );
};
