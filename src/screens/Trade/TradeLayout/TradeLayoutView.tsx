import type { ReactNode } from 'react';
import { LoginChecker } from '#/components';
import { SvCard } from '#/kit';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { TradeLayoutInfoView } from '../Info/TradeLayoutInfoView';
import { CurrencyTip } from './CurrencyTip';
import { TradeLayoutAppbar } from './TradeLayoutAppbar';
import { useTradeLayoutContext } from './TradeLayoutContext';
import { TradeLayoutFormView } from './TradeLayoutFormView';

export type TradeLayoutViewProps = {
  upChart?: ReactNode;
  /** Replaces the order forms and the order book. */
  children?: ReactNode;
  /** Replaces the user's orders and assets. */
  info?: ReactNode;
  noInfoView?: boolean;
  noCurrencyTip?: boolean;
};

/** In points. Lets the user scroll the last rows away from the chart below the page. */
const CHART_SPACE = 240;

export const TradeLayoutView = ({
  upChart,
  children,
  info,
  noInfoView,
  noCurrencyTip,
}: TradeLayoutViewProps) => {
  const { pair, accountType, chartIsOpen } = useTradeLayoutContext();
  const chartPosition = useAppSelector(PrefsSelectors.chartPositionSelector);
  const { currencyId } = pair.baseCurrency;
  const isChartBelow = chartIsOpen && chartPosition === 'down';

  return (
    <SvCard disablePadding style={isChartBelow && { paddingBottom: CHART_SPACE }}>
      <TradeLayoutAppbar pairId={pair.pairId} currencyId={currencyId} />
      {upChart}
      {children ?? <TradeLayoutFormView />}
      {noCurrencyTip ? null : <CurrencyTip currencyId={currencyId} />}
      {noInfoView ? null : (
        <LoginChecker>
          {info ?? <TradeLayoutInfoView pair={pair} accountType={accountType} />}
        </LoginChecker>
      )}
    </SvCard>
  );
};
