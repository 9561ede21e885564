import { type StyleProp, View, type ViewStyle } from 'react-native';
import { LeverageBadge } from '#/components/CoinAvatar/LeverageBadge';
import { FavIcon } from '#/components/FavIcon/FavIcon';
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
import { SvAvatar, SvText } from '#/kit';
import { DEFAULT_USER_FUND } from '#/models/userFund';
import { GlobalStyles } from '#/theme/globalStyles';
import { QuoteSymbol, ValueComponent } from './pieces';

type OfPair = { pairId: number };

export type MarketRowProps = OfPair & {
  style?: StyleProp<ViewStyle>;
  showFav?: boolean;
  /** What the user holds of the currency, in place of the day's volume. */
  showFund?: boolean;
};

const MinimalStartView = ({ pairId, showFav }: MarketRowProps) => (
  <>
    {showFav ? <FavIcon pairId={pairId} /> : null}
    <SvAvatar src={usePairIcon(pairId)} size={30} />
  </>
);

const MinimalNameView = ({ pairId }: OfPair) => (
  <View style={[GlobalStyles.flexRowStart, GlobalStyles.gp1]}>
    <SvText variant="body2-medium" numberOfLines={1} style={GlobalStyles.flexShrink}>
      {`${usePairNameText(pairId)} (${usePairBaseSymbol(pairId)})`}
    </SvText>
    <LeverageBadge pairId={pairId} />
  </View>
);

const CAPTION = { variant: 'caption-regular', color: 'textSecondary', numberOfLines: 1 } as const;

const MinimalAssetValue = ({ pairId }: OfPair) => {
  const { data: fund, isPending, isError } = useMainFundsId(usePairBaseCurrencyId(pairId));
  const isUnknown = isPending || (isError && fund === DEFAULT_USER_FUND);
  return <PrivateText {...CAPTION}>{isUnknown ? EMPTY_STRING : fund.totalStr()}</PrivateText>;
};

const MinimalQuoteValue = ({ pairId }: OfPair) => (
  <SvText {...CAPTION}>{usePairQuoteValueStr(pairId, false)}</SvText>
);

const MinimalChangePercent = ({ pairId }: OfPair) => (
  <TrendingChanges highlight changes={usePairChangePercent(pairId)} />
);

export const ListItemMinimal = ({ pairId, showFav, showFund, style }: MarketRowProps) => (
  <View
    style={[GlobalStyles.flexRowStart, GlobalStyles.gp3, GlobalStyles.px4, { height: 68 }, style]}
  >
    <MinimalStartView pairId={pairId} showFav={showFav} />
    <View style={[GlobalStyles.flex1, GlobalStyles.gp1]}>
      <MinimalNameView pairId={pairId} />
      {showFund ? <MinimalAssetValue pairId={pairId} /> : <MinimalQuoteValue pairId={pairId} />}
    </View>
    <View style={[GlobalStyles.flexColEnd, GlobalStyles.gp1]}>
      <View style={[GlobalStyles.flexRow, GlobalStyles.alignItemsBaseline, GlobalStyles.gp1]}>
        <QuoteSymbol pairId={pairId} />
        <ValueComponent pairId={pairId} />
        <QuoteSymbol pairId={pairId} side="end" />
      </View>
      <MinimalChangePercent pairId={pairId} />
    </View>
  </View>
);
