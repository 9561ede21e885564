/*
 * Draws the compact `recent` variant of a market row, with icon, name and symbol at the start and
 * the price change at the end.
 */
import { PairTrendingChanges } from '#/components/TrendingChanges/TrendingChanges';
import { usePairBaseCurrencyName, usePairBasePureSymbol, usePairIcon } from '#/data/markets/pairs';
import { SvAvatar, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

type OfPair = { pairId: number };

/**
 * Only the name may shrink, so a long one is cut off before the symbol in brackets is.
 */
const RecentNameView = ({ pairId }: OfPair) => (
  <>
    <SvText variant="body2-medium" numberOfLines={1} style={GlobalStyles.flexShrink}>
      {usePairBaseCurrencyName(pairId)}
    </SvText>
    <SvText variant="body2-regular" color="textSecondary">
      {`(${usePairBasePureSymbol(pairId)})`}
    </SvText>
  </>
);

/**
 * Ignores `style` and `showFav`, and leaves no room for a star; `MarketListItem` draws none for
 * this variant.
 */
export const ListItemListRecent = ({ pairId }: OfPair) => (
  <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2, { height: 44 }]}>
    <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2, GlobalStyles.flexShrink]}>
      <SvAvatar src={usePairIcon(pairId)} size={20} />
      <RecentNameView pairId={pairId} />
    </SvView>
    <PairTrendingChanges pairId={pairId} highlight width={66} />
  </SvView>
);
