import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';
import type { CoverLayerProps } from './coverLayer';
import { TopLayer } from './topLayer';

const FADE_MS = 200;

const coming: CSSAnimationProperties = {
  animationName: { from: { opacity: 0 } },
  animationDuration: FADE_MS,
};

/**
 * A `Modal` that is shown while it fades, or while another one closes, can stay here unseen and take
 * every touch. This one takes none from the moment that it isn't wanted any more.
 */
export const CoverLayer = ({ visible, children }: CoverLayerProps) => {
  const [isDrawn, setIsDrawn] = useState(false);
  useEffect(() => {
    if (visible) {
      setIsDrawn(true);
      return;
    }
    const timer = setTimeout(() => setIsDrawn(false), FADE_MS);
    return () => clearTimeout(timer);
  }, [visible]);

  if (!visible && !isDrawn) return null;
  return (
    <TopLayer>
      <Animated.View
        pointerEvents={visible ? 'auto' : 'none'}
        style={[
          StyleSheet.absoluteFill,
          coming,
          { opacity: visible ? 1 : 0, transitionProperty: 'opacity', transitionDuration: FADE_MS },
        ]}
      >
        {children}
      </Animated.View>
    </TopLayer>
  );
};
