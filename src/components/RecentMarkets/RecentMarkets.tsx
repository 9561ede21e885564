/*
 * Shows recently used markets as chips and reports the ID of the pressed one. The markets come
 * from the recents store hook, RecentList lays them out, and the caller's handler is passed down
 * to each chip.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { CoinAvatar } from '#/components/CoinAvatar/CoinAvatar';
import { RecentChip } from '#/components/RecentList/RecentChip';
import { RecentList } from '#/components/RecentList/RecentList';
import { useRecentMarkets } from '#/data/app/recents';
import { SvView } from '#/kit';
import type { Pair } from '#/models/pair';

type OnPress = { onPress: (pairId: number) => void };

const RecentMarketItem = ({ market, onPress }: OnPress & { market: Pair }) => (
  <RecentChip onPress={() => onPress(market.pairId)}>
    <CoinAvatar pair={market} variant="primary" size="sm" />
  </RecentChip>
);

/** The last selected markets, read once on mount so that the chips don't move. */
export const RecentMarkets = ({ style, onPress }: OnPress & { style?: StyleProp<ViewStyle> }) => {
  const markets = useRecentMarkets().readRecentMarkets();
  // RecentList renders nothing for an empty list either, but the view around it would still apply
  // the caller's style, such as a margin.
  if (markets.length === 0) return null;
  return (
    <SvView style={style}>
      <RecentList
        recent={markets}
        keyOf={({ pairId }) => pairId}
        renderItem={(market) => <RecentMarketItem market={market} onPress={onPress} />}
      />
    </SvView>
  );
};
