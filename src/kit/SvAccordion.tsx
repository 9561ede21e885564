/*
 * Folds content away under a pressable header by animating the height of a clipping view. The
 * shared value `fraction` runs from 0 (collapsed) to 1 (open) and drives both the chevron and the
 * clip height, which is that share of the content height reported by `onLayout`. The state
 * `expanded` switches at once and serves accessibility and the folded style, while `fraction`
 * follows over half a second. The owner picks the initial state and can force opening with a new
 * `error`, but can't otherwise control it.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { GlobalStyles } from '#/theme/globalStyles';
import { foldedStyle } from './folded';
import { SvIcon, type SvIconProps } from './SvIcon';
import { SvPressable } from './SvPressable';
import { SvView } from './SvView';

export type SvAccordionProps = {
  headerSlot?: ReactNode;
  children?: ReactNode;
  /** `opens` is false if the press collapses the accordion. */
  onPress?: (opens: boolean) => void;
  openDefault?: boolean;
  /** An error in the content. Each new one opens the accordion. */
  error?: object;
  disableIcon?: boolean;
  iconProps?: Partial<SvIconProps>;
  pressableStyle?: StyleProp<ViewStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

const TURN = { duration: 500, easing: Easing.bezier(0.4, 0, 0.2, 1) };

export const SvAccordion = ({
  headerSlot,
  children,
  onPress,
  openDefault = false,
  error,
  disableIcon = false,
  iconProps,
  pressableStyle,
  wrapperStyle,
  style,
}: SvAccordionProps) => {
  const fraction = useSharedValue(openDefault ? 1 : 0);
  const bodyHeight = useSharedValue(0);
  const [expanded, setExpanded] = useState(openDefault);
  // Until it is first collapsed, the content of an accordion that starts open determines the
  // height itself: lists measure a row before `onLayout` has reported the height.
  const [isInFlow, setIsInFlow] = useState(openDefault);

  const chevronStyle = useAnimatedStyle(() => ({
    transform: [{ rotate: `${fraction.get() * 180}deg` }],
  }));
  // With content 200 high, a fraction of 0.5 gives a height of 100. Fully open but not yet
  // measured, the product would be 0 and hide everything, hence `auto`.
  const clipStyle = useAnimatedStyle(() => ({
    height:
      fraction.get() === 1 && bodyHeight.get() === 0 ? 'auto' : fraction.get() * bodyHeight.get(),
  }));

  const turn = () => {
    // Any fraction above 0 counts as open, so a press during either animation collapses the
    // accordion.
    const opens = fraction.get() === 0;
    onPress?.(opens);
    // Out of the flow, the content keeps its natural height while the clip around it shrinks.
    // Being pinned to the bottom, it slides along with the clip's lower edge.
    setIsInFlow(false);
    fraction.set(withTiming(opens ? 1 : 0, TURN));
    setExpanded(opens);
  };

  // Errors are compared by identity: the same object doesn't reopen an accordion that the user has
  // collapsed, but a new one with equal content does. Clearing the error leaves it open, and
  // `onPress` isn't called for either change.
  useEffect(() => {
    if (!error) return;
    fraction.set(withTiming(1, TURN));
    setExpanded(true);
  }, [error, fraction]);

  return (
    <SvView style={style}>
      <SvPressable
        aria-expanded={expanded}
        hitSlop={{ top: 8, bottom: 8 }}
        onPress={turn}
        style={[GlobalStyles.flexRowBetween, pressableStyle]}
      >
        {headerSlot}
        {disableIcon ? null : (
          <Animated.View style={chevronStyle}>
            <SvIcon name="keyboard_arrow_down" size={24} {...iconProps} />
          </Animated.View>
        )}
      </SvPressable>
      <Animated.View aria-hidden={!expanded} style={[{ overflow: 'hidden' }, clipStyle]}>
        <View
          onLayout={({ nativeEvent }) => bodyHeight.set(nativeEvent.layout.height)}
          style={[
            { position: isInFlow ? 'relative' : 'absolute', bottom: 0, start: 0, paddingTop: 16 },
            foldedStyle(!expanded, TURN.duration),
            wrapperStyle,
          ]}
        >
          {children}
        </View>
      </Animated.View>
    </SvView>
  );
};
