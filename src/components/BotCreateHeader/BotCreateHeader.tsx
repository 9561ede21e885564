/*
 * Joins the market selector, the live figures of the pair and a collapsible chart in one card. The
 * header passes on only the pair id; the price and chart parts look up their own data by it. One
 * open state drives the button and the chart.
 */
import type { ReactNode } from 'react';
import { MarketChart } from '#/components/MarketChart/MarketChart';
import { PairTrendingChanges } from '#/components/TrendingChanges/TrendingChanges';
import { ValueSymbolText } from '#/components/ValueSymbolText/ValueSymbolText';
import { usePair, usePairLastTradePriceStr, usePairQuoteSymbol } from '#/data/markets/pairs';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { SvCard, SvCollapse, SvIconButton, SvView } from '#/kit';
import { useWindowSize } from '#/platform/windowSize';
import { GlobalStyles } from '#/theme/globalStyles';

/** Margins and paddings of the card, both sides together. */
const SIDE_SPACE = 64;

/**
 * The price hooks are called here and not in `BotCreateHeader`, so a new price re-renders this
 * text without the rest of the header.
 */
const BotCreateHeaderPairPriceView = ({ pairId }: { pairId: number }) => (
  <ValueSymbolText
    value={usePairLastTradePriceStr(pairId)}
    symbol={usePairQuoteSymbol(pairId)}
    valueProps={{ variant: 'caption-bold' }}
    symbolProps={{ variant: 'caption-medium', color: 'textPrimary' }}
  />
);

/**
 * Loads the pair and measures the window here, which keeps both out of the header itself.
 */
const BotCreateHeaderMarketChartView = ({ pairId, open }: { pairId: number; open: boolean }) => {
  const pair = usePair(pairId);
  // The chart has to fit inside the card, so the side space is taken off its width. The height is
  // three quarters of the full window width: a window of 400 gives a chart of 336 by 300.
  const { width } = useWindowSize();
  return (
    <SvCollapse open={open} style={GlobalStyles.pb2}>
      <MarketChart pair={pair} width={width - SIDE_SPACE} height={width * 0.75} />
    </SvCollapse>
  );
};

type BotCreateHeaderProps = {
  pairId: number;
  /** The control that selects the market. */
  marketController: ReactNode;
};

/** Header of the forms for new bots: the market, its price and an expandable chart. */
export const BotCreateHeader = ({ pairId, marketController }: BotCreateHeaderProps) => {
  // Sets the icon, `aria-expanded` and the collapse together, so the button can't disagree with
  // the chart.
  const { open, onToggle } = useOpenClose();
  return (
    <SvCard
      variant="outlined"
      disablePadding
      style={[
        GlobalStyles.mx4,
        GlobalStyles.mt4,
        GlobalStyles.mb2,
        GlobalStyles.pt2,
        GlobalStyles.px4,
        GlobalStyles.gp2,
      ]}
    >
      <SvView style={GlobalStyles.flexRowBetween}>
        {marketController}
        <SvView style={GlobalStyles.flexColEnd}>
          <SvIconButton
            icon={open ? 'chart_data_Fill' : 'chart_data'}
            edge="end"
            size={20}
            aria-expanded={open}
            onPress={onToggle}
          />
          <SvView style={[GlobalStyles.flexRowEnd, GlobalStyles.gp2]}>
            <PairTrendingChanges pairId={pairId} transparent style={{ width: 'auto' }} />
            <BotCreateHeaderPairPriceView pairId={pairId} />
          </SvView>
        </SvView>
      </SvView>
      <BotCreateHeaderMarketChartView pairId={pairId} open={open} />
    </SvCard>
  );
};
