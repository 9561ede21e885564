/*
 * Folds content away by animating the height of a clipping outer view. The inner view measures
 * itself through `onLayout`, the state passes that height to the outer view, and the `Folded`
 * context tells descendants whether they are hidden.
 */
import { createContext, type ReactNode, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { foldedStyle } from './folded';

export type SvCollapseProps = {
  open?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/**
 * In milliseconds. The height transition and `foldedStyle` both receive it.
 */
const DURATION = 250;

/** True inside a collapsed `SvCollapse`, whose content stays mounted. */
export const Folded = createContext(false);

/** Animates between the height of its content and zero; the content stays mounted. */
export const SvCollapse = ({ open = false, children, style }: SvCollapseProps) => {
  // Zero until the first layout. The inner view is positioned absolutely, so it can be measured at
  // full height even while the outer one has none.
  const [contentHeight, setContentHeight] = useState(0);
  return (
    <Animated.View
      aria-hidden={!open}
      style={[
        { width: '100%', overflow: 'hidden' },
        {
          height: open ? contentHeight : 0,
          transitionProperty: 'height',
          transitionDuration: DURATION,
        },
      ]}
    >
      <View
        onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}
        style={[
          { position: 'absolute', top: 0, start: 0, end: 0 },
          foldedStyle(!open, DURATION),
          style,
        ]}
      >
        <Folded value={!open}>{children}</Folded>
      </View>
    </Animated.View>
  );
};
