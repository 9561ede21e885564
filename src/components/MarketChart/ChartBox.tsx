/*
 * Measures its own container and passes the size to a render function inside an `Svg` of that
 * size. Nothing is drawn while a side is 0, so charts need not handle an empty box.
 */
import { type ReactNode, useState } from 'react';
import { Svg } from 'react-native-svg';
import { SvView } from '#/kit';

export type ChartSize = { width: number; height: number };

/** Fills the available space and renders its children once the size is measured. */
export const ChartBox = ({ children }: { children: (size: ChartSize) => ReactNode }) => {
  const [size, setSize] = useState<ChartSize>();
  return (
    <SvView
      flex={1}
      style={{ overflow: 'hidden' }}
      onLayout={({ nativeEvent }) => {
        const { width, height } = nativeEvent.layout;
        // Every layout event stores a new object, so the children render again even if the size is
        // the same.
        setSize({ width, height });
      }}
    >
      {size && size.width > 0 && size.height > 0 && (
        <Svg width={size.width} height={size.height}>
          {children(size)}
        </Svg>
      )}
    </SvView>
  );
};
