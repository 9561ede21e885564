/*
 * Shows yesterday's profit or loss under a heading with a button to the portfolio. The heading is
 * drawn at once, while an inner component fetches the figures and passes through three states:
 * shimmer, placeholder or amount with its change. The usage given by the caller selects both the
 * figures and the account that the portfolio opens with.
 */
import { ArrowButton } from '#/components/ArrowButton/ArrowButton';
import { PrivateText } from '#/components/PrivateText/PrivateText';
import { TrendingChanges } from '#/components/TrendingChanges/TrendingChanges';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvShimmer, SvText, SvView } from '#/kit';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { useYesterdayPNL, type YesterdayPNLType } from './useYesterdayPNL';

/**
 * The minimum height equals that of the shimmers, so the row does not jump when the figures
 * arrive.
 */
const ROW = [GlobalStyles.flexRowStart, GlobalStyles.gp2, { minHeight: 26 }];

/**
 * Separate from the heading, so that a change in the query or the chosen currency renders only
 * this row again.
 */
const Figures = ({ usage }: { usage: YesterdayPNLType }) => {
  const { data, isLoading } = useYesterdayPNL(usage);
  const isRial = useAppSelector(PrefsSelectors.walletQuoteFundSelector) === 'rial';

  // True during every fetch, so a refetch also replaces figures that are already there.
  if (isLoading) {
    return (
      <SvView style={ROW}>
        <SvShimmer width={80} height={26} />
        <SvShimmer width={56} height={26} />
      </SvView>
    );
  }
  // The figures could not be loaded: that must not look like a day without profit or loss.
  if (!data) {
    return (
      <SvView style={ROW}>
        <SvText variant="body2-medium">{EMPTY_STRING}</SvText>
      </SvView>
    );
  }
  // Amount and ratio must come from the same currency; any choice other than rial uses the USDT
  // pair.
  const amount = isRial ? data.rialAmount : data.usdtAmount;
  const ratio = isRial ? data.rialRatio : data.usdtRatio;
  // An answer without an entry for the day has no amounts, so it shows 0 with a change of 0. That
  // differs from missing data, which has already returned above.
  return (
    <SvView style={ROW}>
      <PrivateText ltr variant="body2-medium" textAlign="left">
        {`${addComma(amount ?? 0)} ${isRial ? 'IRR' : 'USDT'}`}
      </PrivateText>
      <TrendingChanges highlight changes={ratio ?? 0} />
    </SvView>
  );
};

export const YesterdayPNL = ({ usage }: { usage: YesterdayPNLType }) => {
  const text = useText({ namespace: 'portfolio' });
  const { navigate } = useAppNavigation();
  return (
    <SvView style={GlobalStyles.gp1}>
      <SvView style={GlobalStyles.flexRowBetween}>
        <SvText color="textSecondary">{text('yesterdayPnl')}</SvText>
        <ArrowButton
          size="xsm"
          color="tertiary"
          onPress={() => navigate('PORTFOLIO', { account: usage, tab: 'pnl' })}
        >
          {text('portfolio')}
        </ArrowButton>
      </SvView>
      <Figures usage={usage} />
    </SvView>
  );
};
