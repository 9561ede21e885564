import { useCallback, useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';

/** Safety margin: a line that is a fraction of a pixel too wide would be cut off. */
const SLACK = 0.98;

/** The text's exact width; the element's `scrollWidth` is rounded to whole pixels. */
const lineWidth = (element: HTMLElement): number => {
  const line = document.createRange();
  line.selectNodeContents(element);
  return line.getBoundingClientRect().width;
};

/** A text whose font shrinks until it fits: browsers have no `adjustsFontSizeToFit`. */
export const FitText = ({ style, onLayout, ...props }: TextProps) => {
  const ref = useRef<Text>(null);
  const isShrunk = useRef(false);
  const fontSize = StyleSheet.flatten(style)?.fontSize;

  const fitLine = useCallback(() => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element || !fontSize) return;
    // Most texts fit and only read their size, and all of these share one layout pass. Each write
    // forces another, so the font size is only reset if it was changed.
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
