import type { StyleProp, ViewStyle } from 'react-native';
import { LeverageBadge } from '#/components/CoinAvatar/LeverageBadge';
import { FavIcon } from '#/components/FavIcon/FavIcon';
import { TrendingChanges } from '#/components/TrendingChanges/TrendingChanges';
import { useMainFundsId } from '#/data/funds';
import {
  usePairBaseCurrencyId,
  usePairBaseSymbol,
  usePairChangePercent,
  usePairIcon,
  usePairNameText,
  usePairQuoteValueStr,
} from '#/data/pairs';
import { SvAvatar, SvText, SvView } from '#/kit';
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
  <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp3]}>
    {showFav ? <FavIcon pairId={pairId} /> : null}
    <SvAvatar src={usePairIcon(pairId)} size={30} />
  </SvView>
);

const MinimalNameView = ({ pairId }: OfPair) => (
  <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp1, { maxWidth: '70%' }]}>
    <SvText variant="body2-medium" numberOfLines={1} style={GlobalStyles.flexShrink}>
      {`${usePairNameText(pairId)} (${usePairBaseSymbol(pairId)})`}
    </SvText>
    <LeverageBadge pairId={pairId} />
  </SvView>
);

const Caption = ({ children }: { children: string }) => (
  <SvText variant="caption-regular" color="textSecondary" numberOfLines={1}>
    {children}
  </SvText>
);

const MinimalAssetValue = ({ pairId }: OfPair) => (
  <Caption>{useMainFundsId(usePairBaseCurrencyId(pairId)).data.totalStr()}</Caption>
);

const MinimalQuoteValue = ({ pairId }: OfPair) => (
  <Caption>{usePairQuoteValueStr(pairId, false)}</Caption>
);

const MinimalChangePercent = ({ pairId }: OfPair) => (
  <TrendingChanges highlight changes={usePairChangePercent(pairId)} />
);

export const ListItemMinimal = ({ pairId, showFav, showFund, style }: MarketRowProps) => (
  <SvView
    style={[GlobalStyles.flexRowStart, GlobalStyles.gp3, GlobalStyles.px4, { height: 68 }, style]}
  >
    <MinimalStartView pairId={pairId} showFav={showFav} />
    <SvView style={[GlobalStyles.flex1, GlobalStyles.gp1]}>
      <MinimalNameView pairId={pairId} />
      {showFund ? <MinimalAssetValue pairId={pairId} /> : <MinimalQuoteValue pairId={pairId} />}
    </SvView>
    <SvView style={[GlobalStyles.flexColEnd, GlobalStyles.gp1]}>
      <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsBaseline, GlobalStyles.gp1]}>
        <QuoteSymbol pairId={pairId} />
        <ValueComponent pairId={pairId} />
        <QuoteSymbol pairId={pairId} side="end" />
      </SvView>
      <MinimalChangePercent pairId={pairId} />
    </SvView>
  </SvView>
);
