/*
 * Presents the market picker as a sheet that slides up over a dimmed, transparent screen. One
 * shared value drives the slide in both directions. The close button, a press outside, the back
 * press and a selected market all end in `close`, which starts the slide, leaves the route and
 * then runs the follow-up navigation.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { RootStackParamList } from '#/constants/routes';
import { useText } from '#/data/ui/useText';
import { useSafeArea } from '#/data/ui/window';
import { useBackPressOf } from '#/kit/popoverBack';
import { ScreenWrapper } from '#/layouts';
import { useWindowSize } from '#/platform/windowSize';
import { type MarketSelectParams, MarketSelectView } from './MarketSelectView';

const SLIDE = { duration: 350 };

type MarketSelectScreenProps = NativeStackScreenProps<RootStackParamList, 'MARKET_SELECT'>;

/** The market picker: a sheet above the previous screen, which stays visible. */
export const MarketSelectScreen = ({ navigation, route }: MarketSelectScreenProps) => {
  const text = useText();
  // The route can be opened without parameters; the empty object then lets the view use its
  // defaults.
  const params = (route.params ?? {}) as MarketSelectParams;
  const { top } = useSafeArea();
  const window = useWindowSize();
  // A window of 800 with a top inset of 40 and a margin of 60 gives a sheet of 700.
  const height = window.height - top - (params.marginTop ?? 0);

  // A share of the sheet's height: 1 places it fully below the screen's edge and 0 in its final
  // position. It starts at 1 so that the first frame doesn't show the sheet before the effect
  // slides it in.
  const hidden = useSharedValue(1);
  useEffect(() => {
    hidden.value = withTiming(0, SLIDE);
  }, [hidden]);
  const slide = useAnimatedStyle(
    () => ({ transform: [{ translateY: hidden.value * height }] }),
    [height],
  );

  // Going back comes before `andThen`, so that the follow-up starts from the screen below and the
  // picker isn't left in the history. With `keepRoute`, the follow-up must remove the route
  // itself. The timeout lets the current press handler finish before the route changes.
  const close = (andThen?: () => void, keepRoute = false) => {
    hidden.value = withTiming(1, SLIDE);
    setTimeout(() => {
      if (!keepRoute) navigation.goBack();
      andThen?.();
    }, 0);
  };

  useBackPressOf(true, close);

  // The backdrop calls `close()` through an arrow function, because `onPress={close}` would pass
  // the press event as `andThen`.
  return (
    <ScreenWrapper fullScreen bgColor="transparent">
      <Pressable
        aria-hidden
        tabIndex={-1}
        onPress={() => close()}
        style={[StyleSheet.absoluteFill, { backgroundColor: '#000000', opacity: 0.5 }]}
      />
      <Animated.View
        role="dialog"
        aria-modal
        aria-label={text('selectMarket')}
        style={[{ position: 'absolute', bottom: 0, start: 0, end: 0, height }, slide]}
      >
        <MarketSelectView {...params} onClose={close} />
      </Animated.View>
    </ScreenWrapper>
  );
};
