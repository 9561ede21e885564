/*
 * Draws the top bar of the trade page, with the market picker, the action icons and the options
 * menu. The account type and the chart's open state come from the trade context, the chart
 * position from the preferences. A press on the chart icon changes the shared state, to which the
 * chart elsewhere on the page responds.
 */
import { useRoute } from '@react-navigation/native';
import type { StyleProp, ViewStyle } from 'react-native';
import { AppbarActions, MarketSelectNavigator } from '#/components';
import { AccountType } from '#/constants/enums';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { GlobalStyles } from '#/theme/globalStyles';
import { OptionsModal } from './OptionsModal';
import { useTradeLayoutContext } from './TradeLayoutContext';

/** The market picker's name for each account: it opens the route `TRADE_<name>`. */
const ACCOUNT_NAMES: Partial<Record<AccountType, 'MARGIN' | 'ISOLATED_MARGIN'>> = {
  [AccountType.CROSS_MARGIN]: 'MARGIN',
  [AccountType.ISOLATED_MARGIN]: 'ISOLATED_MARGIN',
};

type TradeLayoutAppbarProps = {
  pairId: number;
  /** The market's base currency. */
  currencyId: number;
  /**
   * Applied last, so it can override the padding and the background of the bar.
   */
  style?: StyleProp<ViewStyle>;
};

export const TradeLayoutAppbar = ({ pairId, currencyId, style }: TradeLayoutAppbarProps) => {
  const text = useText();
  // The picker has two separate inputs: the account type gives the name of the route to open,
  // while the current route's name sets the two flags for the pair groups. On TRADE_SPOT both
  // flags are false, and the main account has no entry in ACCOUNT_NAMES, so the name falls back to
  // SPOT.
  const { name: routeName } = useRoute();
  const { navigate } = useAppNavigation();
  const { colors } = useAppTheme();
  const { chartIsOpen, accountType, toggleChartIsOpen } = useTradeLayoutContext();
  const chartPosition = useAppSelector(PrefsSelectors.chartPositionSelector);

  // Left out of the actions below if the chart position is "none", since neither place on the page
  // renders a chart then and the toggle would have no visible effect.
  const chartToggle = {
    icon: chartIsOpen ? 'chart_data_Fill' : 'chart_data',
    'aria-expanded': chartIsOpen,
    onPress: toggleChartIsOpen,
  };
  const marketPage = {
    icon: 'leaderboard',
    'aria-label': text('markets'),
    onPress: () => navigate('MARKET', { pairId }),
  };

  return (
    <SvView
      style={[
        GlobalStyles.flexRowBetween,
        GlobalStyles.px4,
        GlobalStyles.py2,
        { backgroundColor: colors.surface },
        style,
      ]}
    >
      <MarketSelectNavigator
        pairId={pairId}
        touchable
        withTrendingChanges
        withLeverage={accountType !== AccountType.MAIN}
        action="trade"
        marginTop={50}
        account={ACCOUNT_NAMES[accountType] ?? 'SPOT'}
        showLeveragePairs={routeName === 'TRADE_ISOLATED_MARGIN'}
        showMarginPairs={routeName === 'TRADE_MARGIN'}
      />
      <AppbarActions
        color={colors.iconPrimary}
        withHelp={false}
        actions={chartPosition === 'none' ? [marketPage] : [chartToggle, marketPage]}
      >
        <OptionsModal pairId={pairId} currencyId={currencyId} />
      </AppbarActions>
    </SvView>
  );
};
