import { useCallback, useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';

/** Widths are whole numbers here; a hair too much would cut the text after all. */
const SLACK = 0.98;

/** A text whose font shrinks until it fits. Browsers don't offer it, so the line is measured. */
export const FitText = ({ style, onLayout, ...props }: TextProps) => {
  const ref = useRef<Text>(null);
  const fontSize = StyleSheet.flatten(style)?.fontSize;

  const fitLine = useCallback(() => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element || !fontSize) return;
    element.style.fontSize = `${fontSize}px`;
    const { clientWidth, scrollWidth } = element;
    if (clientWidth && scrollWidth > clientWidth) {
      element.style.fontSize = `${((fontSize * clientWidth) / scrollWidth) * SLACK}px`;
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
