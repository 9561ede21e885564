import { type PropsWithChildren, useState } from 'react';
import { View } from 'react-native';
import { useSafeArea } from '#/data/ui/window';
import { useWindowSize } from '#/platform/windowSize';

/** The height of the sheet without the picture, in points: the button and the space around it. */
const REST = 112;

/** Scales the picture down to fit a low window, without changing the size of the shared image. */
export const InWindow = ({ children }: PropsWithChildren) => {
  const { height } = useWindowSize();
  const { top, safeBottom } = useSafeArea();
  const [own, setOwn] = useState(0);
  const room = height - top - safeBottom - REST;
  const scale = own > room ? room / own : 1;
  return (
    <View style={own ? { height: own * scale } : undefined}>
      <View
        onLayout={({ nativeEvent }) => setOwn(nativeEvent.layout.height)}
        style={{ transform: [{ scale }], transformOrigin: 'top' }}
      >
        {children}
      </View>
    </View>
  );
};
