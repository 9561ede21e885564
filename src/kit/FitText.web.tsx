import { useCallback, useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';

/** A hair too much would cut the text after all. */
const SLACK = 0.98;

/** A text whose font shrinks until it fits. Browsers don't offer it, so the line is measured. */
/** To a fraction of a pixel: the element's own `scrollWidth` is a whole number. */
const lineWidth = (element: HTMLElement): number => {
  const line = document.createRange();
  line.selectNodeContents(element);
  return line.getBoundingClientRect().width;
};

export const FitText = ({ style, onLayout, ...props }: TextProps) => {
  const ref = useRef<Text>(null);
  const fontSize = StyleSheet.flatten(style)?.fontSize;

  const fitLine = useCallback(() => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element || !fontSize) return;
    element.style.fontSize = `${fontSize}px`;
    if (!element.clientWidth) return;
    const [room, needed] = [element.getBoundingClientRect().width, lineWidth(element)];
    if (needed > room + 0.01) {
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
