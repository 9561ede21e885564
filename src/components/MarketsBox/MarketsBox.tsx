/*
 * Draws a titled card with one tile for each related pair of a currency. `MarketsBox` reads the
 * pair ids from the currency, and each `MarketBox` decides by itself whether it appears. A tile
 * shows the pair's name, leverage, last price and change, and a press opens the trade screen.
 * `marginPairs` flows down unchanged and affects both which tiles appear and which kind of trade
 * screen opens.
 */
import { LeverageBadge } from '#/components/CoinAvatar/LeverageBadge';
import { PairTrendingChanges } from '#/components/TrendingChanges/TrendingChanges';
import { useCurrency } from '#/data/markets/currencies';
import { useIsMarginPair, usePairFullName, usePairLastTradePriceStr } from '#/data/markets/pairs';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvCard, SvText, SvTouchRipple, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * The tiles share the row through `flex1`. The cap keeps a single tile from stretching over the
 * full width of the card.
 */
const MAX_TILE_WIDTH = 200;

type MarketBoxProps = { pairId: number; marginPairs?: boolean };

/**
 * The name and the price each have a small component that calls its own hook, so a tile need not
 * read these values itself. Both may shrink, which lets a long text give way to its neighbour.
 */
const MarketFullName = ({ pairId }: { pairId: number }) => (
  <SvText variant="subtitle2-regular" numberOfLines={1} style={GlobalStyles.flexShrink}>
    {usePairFullName(pairId)}
  </SvText>
);

const MarketPrice = ({ pairId }: { pairId: number }) => (
  <SvText variant="subtitle2-regular" ltr fitView style={GlobalStyles.flexShrink}>
    {usePairLastTradePriceStr(pairId)}
  </SvText>
);

/**
 * The margin check is made per tile because it needs a hook, and hooks cannot be called in the
 * `map` callback of `MarketsBox`.
 */
const MarketBox = ({ pairId, marginPairs = false }: MarketBoxProps) => {
  const { navigateTradeScreen } = useAppNavigation();
  const isMarginPair = useIsMarginPair(pairId);
  // Must stay below the hooks, which have to run in the same order on every render. With
  // `marginPairs` set, a pair without margin trading gives no tile; without it, each pair with a
  // nonzero id gives one.
  if (!pairId || (marginPairs && !isMarginPair)) return null;
  return (
    <SvCard
      variant="outlined"
      disablePadding
      style={[GlobalStyles.flex1, { maxWidth: MAX_TILE_WIDTH }]}
    >
      <SvTouchRipple
        onPress={() => navigateTradeScreen({ pairId }, marginPairs ? 'MARGIN' : 'SPOT')}
      >
        <SvView style={[GlobalStyles.p3, GlobalStyles.gp2]}>
          <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp1]}>
            <MarketFullName pairId={pairId} />
            <LeverageBadge pairId={pairId} />
          </SvView>
          <SvView style={[GlobalStyles.flexRowBetween, { columnGap: 4, flexWrap: 'wrap' }]}>
            <MarketPrice pairId={pairId} />
            <PairTrendingChanges
              pairId={pairId}
              highlight
              transparent
              style={{ width: 'auto', height: 22 }}
            />
          </SvView>
        </SvView>
      </SvTouchRipple>
    </SvCard>
  );
};

type MarketsBoxProps = {
  currencyId: number;
  /** Lists only cross-margin markets and opens their margin trade screen. */
  marginPairs?: boolean;
};

/** The markets of a currency, with links to their trade screens. */
export const MarketsBox = ({ currencyId, marginPairs }: MarketsBoxProps) => {
  const text = useText({ namespace: 'wallet' });
  const currency = useCurrency(currencyId);
  return (
    <SvCard
      title={text('detailsMarkets', { currency: currency.nameText() })}
      titleProps={{ variant: 'h6-medium', color: 'textTitle' }}
    >
      <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp2, GlobalStyles.mt3]}>
        {currency.relatedPairs.map((pairId) => (
          <MarketBox key={pairId} pairId={pairId} marginPairs={marginPairs} />
        ))}
      </SvView>
    </SvCard>
  );
};
