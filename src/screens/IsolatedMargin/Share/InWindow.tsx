import { type PropsWithChildren, useState } from 'react';
import { View } from 'react-native';
import { useSafeArea } from '#/data/ui/window';
import { useWindowSize } from '#/platform/windowSize';

/** What the sheet needs besides: the button and the space around it. */
const REST = 112;

/** Shows the picture smaller where the window is too low for it; what is inside keeps its own size. */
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
