/*
 * Draws the default market row in two lines: name and price above, volume or balance and price
 * change below. The row measures the window once and hands `isNarrow` to the parts of the first
 * line. Small components read the market data by pair id, so a changed value needs to re-render
 * only the part that shows it.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { LeverageBadge } from '#/components/CoinAvatar/LeverageBadge';
import { PrivateText } from '#/components/PrivateText/PrivateText';
import { TrendingChanges } from '#/components/TrendingChanges/TrendingChanges';
import { EMPTY_STRING } from '#/constants/identifiers';
import {
  usePairBaseCurrencyId,
  usePairBaseSymbol,
  usePairChangePercent,
  usePairIcon,
  usePairNameText,
  usePairQuoteValueStr,
} from '#/data/markets/pairs';
import { useMainFundsId } from '#/data/money/funds';
import { useIsNarrow } from '#/data/ui/window';
import { SvAvatar, SvText } from '#/kit';
import { DEFAULT_USER_FUND } from '#/models/userFund';
import { GlobalStyles } from '#/theme/globalStyles';
import { QuoteSymbol, ValueComponent } from './pieces';

type OfPair = { pairId: number };

/**
 * These props are shared by the row variants, but not every variant uses all of them.
 */
export type MarketRowProps = OfPair & {
  style?: StyleProp<ViewStyle>;
  showFav?: boolean;
  /** Shows the user's balance instead of the 24-hour volume. */
  showFund?: boolean;
};

/** Space for the star, which `MarketListItem` renders on top of the row. */
export const STAR_ROOM = 24;

/**
 * The empty view must be as wide as the star's room, or the overlaid star would cover the icon.
 */
const MinimalStartView = ({ pairId, showFav }: MarketRowProps) => (
  <>
    {showFav ? <View style={{ width: STAR_ROOM }} /> : null}
    <SvAvatar src={usePairIcon(pairId)} size={30} />
  </>
);

type NameProps = OfPair & { isNarrow: boolean };

/**
 * The name takes the free width and shrinks with an ellipsis, while the leverage badge stays
 * visible. On wide screens the symbol follows in brackets and is part of the same text, so it is
 * cut off first.
 */
const MinimalNameView = ({ pairId, isNarrow }: NameProps) => {
  const name = usePairNameText(pairId);
  const symbol = usePairBaseSymbol(pairId);
  return (
    <View style={[GlobalStyles.flexRowStart, GlobalStyles.flex1, GlobalStyles.gp1]}>
      <SvText variant="body2-medium" numberOfLines={1} style={GlobalStyles.flexShrink}>
        {isNarrow ? name : `${name} (${symbol})`}
      </SvText>
      <LeverageBadge pairId={pairId} />
    </View>
  );
};

/** On narrow screens no symbol precedes the price if the name contains it, as in "BTC/IRR". */
const MinimalPrice = ({ pairId, isNarrow }: NameProps) => {
  // The hook comes before `isNarrow` because it must run on every render; the other way round,
  // `&&` would skip it on wide screens. "BTC/IRR" hides the leading symbol on a narrow screen
  // only. The symbol after the price is not affected.
  const isToldByName = usePairNameText(pairId).includes('/') && isNarrow;
  return (
    <View style={[GlobalStyles.flexRow, GlobalStyles.alignItemsBaseline, GlobalStyles.gp1]}>
      {isToldByName ? null : <QuoteSymbol pairId={pairId} />}
      <ValueComponent pairId={pairId} />
      <QuoteSymbol pairId={pairId} side="end" />
    </View>
  );
};

/**
 * `as const` keeps the literal types, so the object can be spread into both text components below.
 */
const CAPTION = { variant: 'caption-regular', color: 'textSecondary', numberOfLines: 1 } as const;

/**
 * Being a component of its own, it runs the funds hook only in rows that show a balance.
 */
const MinimalAssetValue = ({ pairId }: OfPair) => {
  const { data: fund, isPending, isError } = useMainFundsId(usePairBaseCurrencyId(pairId));
  // A failed request makes the balance unknown only if the fund is still the default object,
  // compared by identity. A balance loaded earlier stays visible when a later request fails.
  const isUnknown = isPending || (isError && fund === DEFAULT_USER_FUND);
  return <PrivateText {...CAPTION}>{isUnknown ? EMPTY_STRING : fund.totalStr()}</PrivateText>;
};

const MinimalQuoteValue = ({ pairId }: OfPair) => (
  <SvText {...CAPTION}>{usePairQuoteValueStr(pairId, false)}</SvText>
);

const MinimalChangePercent = ({ pairId }: OfPair) => (
  <TrendingChanges highlight changes={usePairChangePercent(pairId)} />
);

/**
 * Shared by both lines of every row, so the array isn't created again on each render.
 */
const LINE = [GlobalStyles.flexRowBetween, GlobalStyles.gp2];

/** Two separate lines: a long price takes no space from the volume below the name. */
export const ListItemMinimal = ({ pairId, showFav, showFund, style }: MarketRowProps) => {
  const isNarrow = useIsNarrow();
  return (
    <View
      style={[
        GlobalStyles.flexRowStart,
        isNarrow ? GlobalStyles.gp2 : GlobalStyles.gp3,
        GlobalStyles.px4,
        { height: 68 },
        style,
      ]}
    >
      <MinimalStartView pairId={pairId} showFav={showFav} />
      <View style={[GlobalStyles.flex1, GlobalStyles.gp1]}>
        <View style={LINE}>
          <MinimalNameView pairId={pairId} isNarrow={isNarrow} />
          <MinimalPrice pairId={pairId} isNarrow={isNarrow} />
        </View>
        <View style={LINE}>
          {showFund ? <MinimalAssetValue pairId={pairId} /> : <MinimalQuoteValue pairId={pairId} />}
          <MinimalChangePercent pairId={pairId} />
        </View>
      </View>
    </View>
  );
};
