/*
 * Lays a horizontal row of minimal bot cards over the top of the page and fades it by `isShown`.
 * It stays mounted while hidden, so that it can fade both ways.
 */
import { ScrollView } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { BOTS } from '#/data/money/botLeaderboards';
import { SvCard, SvIconButton } from '#/kit';
import { foldedStyle } from '#/kit/folded';
import { GlobalStyles } from '#/theme/globalStyles';
import { BotCard } from './BotCard';

const FADE_MS = 300;
/**
 * Absolute, so the list doesn't move when the bar appears. It reaches from 12 above its parent to
 * 48 below that edge. The `zIndex` matters because the list is rendered later and would otherwise
 * cover it.
 */
const BAR = { position: 'absolute', top: -12, start: 0, end: 0, height: 60, zIndex: 100 } as const;

type MinimalBotsListViewProps = { isShown: boolean; onScrollToTop: () => void };

/** A compact bar that replaces the bot cards after they are scrolled away. */
export const MinimalBotsListView = ({ isShown, onScrollToTop }: MinimalBotsListViewProps) => {
  // The animation starts from the current opacity, so a change in the middle of a fade turns
  // around without a jump.
  const fade = useAnimatedStyle(() => ({
    opacity: withTiming(isShown ? 1 : 0, { duration: FADE_MS }),
  }));
  // An opacity of 0 hides the bar from sight only. Touches and screen readers are turned off
  // separately, as soon as the fade-out starts.
  return (
    <Animated.View
      pointerEvents={isShown ? 'auto' : 'none'}
      aria-hidden={!isShown}
      style={[BAR, fade]}
    >
      <SvCard
        disablePadding
        bottomBorder
        style={[
          GlobalStyles.flex1,
          GlobalStyles.flexRowBetween,
          GlobalStyles.px4,
          GlobalStyles.gp2,
          foldedStyle(!isShown, FADE_MS),
        ]}
      >
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={[GlobalStyles.gp2, GlobalStyles.alignItemsCenter]}
        >
          {BOTS.map((bot) => (
            <BotCard key={bot.type} {...bot} minimal />
          ))}
        </ScrollView>
        <SvIconButton icon="expand_circle_up_Fill" size={20} hitSlop={10} onPress={onScrollToTop} />
      </SvCard>
    </Animated.View>
  );
};
