/*
 * Slides a footer up into view when `show` is true and back down when it is false. The children
 * stay mounted while hidden, so touches and screen readers are shut out by separate props that
 * follow `show`.
 */
import { type ReactNode, useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { SvView } from '#/kit';
import { foldedStyle } from '#/kit/folded';
import { GlobalStyles } from '#/theme/globalStyles';
import { FooterLayout } from './FooterLayout';

const HIDDEN_OFFSET = 180;
const SLIDE_MS = 350;

type AnimatedFooterLayoutProps = {
  show: boolean;
  /** Duration of the slide, in milliseconds. */
  duration?: number;
  children?: ReactNode;
};

export const AnimatedFooterLayout = ({
  show,
  duration = SLIDE_MS,
  children,
}: AnimatedFooterLayoutProps) => {
  // Starts at the hidden offset, so a footer mounted with `show` already true slides in too.
  const offset = useSharedValue(HIDDEN_OFFSET);

  useEffect(() => {
    // If `show` flips in mid-slide, the new animation carries on from the current offset instead
    // of jumping.
    offset.value = withTiming(show ? 0 : HIDDEN_OFFSET, { duration });
  }, [show, duration, offset]);

  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }));

  return (
    <Animated.View
      style={[{ position: 'absolute', bottom: 0, start: 0, end: 0 }, slide]}
      pointerEvents={show ? 'auto' : 'none'}
      accessibilityElementsHidden={!show}
      importantForAccessibility={show ? 'auto' : 'no-hide-descendants'}
      aria-hidden={!show}
    >
      <FooterLayout staticHeight={false} style={[GlobalStyles.px6, foldedStyle(!show, duration)]}>
        <SvView style={[GlobalStyles.flex, GlobalStyles.gp3]}>{children}</SvView>
      </FooterLayout>
    </Animated.View>
  );
};
