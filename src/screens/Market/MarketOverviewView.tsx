/*
 * Shows a market's key figures in two columns: volume, lowest and highest price in one, and the
 * last price with its tether value and trend in the other. Each figure is a small component that
 * takes the pairId and reads its value through its own hook, so the parent holds no market data
 * and passes none down.
 */
import { KeyValue, PairTrendingChanges, ValueSymbolText } from '#/components';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import {
  usePairHighestStr,
  usePairLastTradePriceWithType,
  usePairLowestStr,
  usePairQuoteCurrencyId,
  usePairQuoteValueStr,
  useTetherPairPrice,
} from '#/data/markets/pairs';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import { GlobalStyles } from '#/theme/globalStyles';

type PairProps = { pairId: number };

const LABEL: Partial<SvTextProps> = { variant: 'caption-regular', color: 'textSecondary' };
/**
 * ltr keeps the digits and signs of a figure in order when the surrounding text runs right to
 * left.
 */
const FIGURE: Partial<SvTextProps> = {
  variant: 'caption-regular',
  color: 'textPrimary',
  ltr: true,
};

const Figure = ({ label, value }: { label: string; value: string }) => (
  <KeyValue label={label} value={value} labelProps={LABEL} valueProps={FIGURE} />
);

/**
 * Both hooks are called while the props are built, which is allowed because they run on every
 * render in the same order.
 */
const OverviewQuoteVolume = ({ pairId }: PairProps) => (
  <Figure
    label={useText({ namespace: 'market' })('mVolume')}
    value={usePairQuoteValueStr(pairId)}
  />
);

const OverviewLowest = ({ pairId }: PairProps) => (
  <Figure label={useText({ namespace: 'market' })('mMinPrice')} value={usePairLowestStr(pairId)} />
);

const OverviewHighest = ({ pairId }: PairProps) => (
  <Figure label={useText({ namespace: 'market' })('mMaxPrice')} value={usePairHighestStr(pairId)} />
);

const LastPrice = ({ pairId }: PairProps) => {
  // Any type other than BUY, including one that isn't known, gives the error colour.
  const { pairLastTradePriceStr, pairLastTradeType } = usePairLastTradePriceWithType(pairId);
  return (
    <SvText
      ltr
      variant="body1-medium"
      color={pairLastTradeType === 'BUY' ? 'success' : 'error'}
      aria-label={pairLastTradePriceStr}
    >
      {pairLastTradePriceStr}
    </SvText>
  );
};

/** The last price converted to tether. Only shown for markets in rial. */
const TetherPrice = ({ pairId }: PairProps) => {
  // Read before the early return, since hooks must run in the same order on every render.
  const value = useTetherPairPrice(pairId, false);
  if (usePairQuoteCurrencyId(pairId) !== RIAL_CURRENCY_ID) return null;
  return (
    <ValueSymbolText
      value={value}
      symbol="USDT"
      valueProps={{ variant: 'body2-regular' }}
      symbolProps={{ variant: 'caption-regular' }}
      containerStyle={GlobalStyles.alignItemsBaseline}
    />
  );
};

/** The market's figures for the last 24 hours. */
export const MarketOverviewView = ({ pairId }: PairProps) => (
  <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.p4, { gap: 32 }]}>
    <SvView style={[GlobalStyles.flex1, GlobalStyles.gp2]}>
      <OverviewQuoteVolume pairId={pairId} />
      <OverviewLowest pairId={pairId} />
      <OverviewHighest pairId={pairId} />
    </SvView>
    <SvView style={[GlobalStyles.alignItemsEnd, GlobalStyles.gp1]}>
      <LastPrice pairId={pairId} />
      <TetherPrice pairId={pairId} />
      <PairTrendingChanges pairId={pairId} highlight isWithIcon={false} />
    </SvView>
  </SvView>
);
