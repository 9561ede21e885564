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
 * On iOS a `Modal` that is shown again while it fades out, or while another one closes, can remain
 * as an invisible layer that blocks all touches. This view lets touches through as soon as
 * `visible` is false.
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
