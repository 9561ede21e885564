/*
 * Draws the `list` variant of a market row: the avatar at the start, the price above its change at
 * the end. The row passes only the pair id down, and the parts look up their own data with it.
 */
import { CoinAvatar } from '#/components/CoinAvatar/CoinAvatar';
import { PairTrendingChanges } from '#/components/TrendingChanges/TrendingChanges';
import { useSearchPairById } from '#/data/markets/pairs';
import { useIsNarrow } from '#/data/ui/window';
import { SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { type MarketRowProps, STAR_ROOM } from './ListItemMinimal';
import { QuoteSymbol, ValueComponent } from './pieces';

/**
 * The star itself is drawn by `MarketListItem` on top of the row, so an empty view of the same
 * width keeps the avatar from lying under it.
 */
const ListLogoView = ({ pairId, showFav }: MarketRowProps) => {
  // The pair may not be found; the avatar is then left out, while the room for the star remains.
  const pair = useSearchPairById(pairId);
  return (
    <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp3]}>
      {showFav ? <SvView style={{ width: STAR_ROOM }} /> : null}
      {pair ? <CoinAvatar pair={pair} variant="quaternary" size="lg" /> : null}
    </SvView>
  );
};

/**
 * `showFund` has no effect in this variant. `style` comes last in the array, so a caller can
 * override the height and padding.
 */
export const ListItemList = ({ pairId, showFav, style }: MarketRowProps) => {
  const isNarrow = useIsNarrow();
  return (
    <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.px4, { height: 72 }, style]}>
      <ListLogoView pairId={pairId} showFav={showFav} />
      <SvView style={GlobalStyles.flexColEnd}>
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsBaseline, GlobalStyles.gp1]}>
          {/* The avatar also shows the symbol: on narrow screens the price needs the space. */}
          {isNarrow ? null : <QuoteSymbol pairId={pairId} />}
          <ValueComponent pairId={pairId} textVariant="body1-medium" />
        </SvView>
        <PairTrendingChanges pairId={pairId} highlight transparent style={{ height: 'auto' }} />
      </SvView>
    </SvView>
  );
};
