/*
 * Stacks the parts of the trade page in one card, from the app bar and the chart down to the
 * user's orders and assets. The market and the account come from the trade context, while the
 * props let a screen replace single parts or leave them out.
 */
import type { ReactNode } from 'react';
import { LoginChecker } from '#/components';
import { SvCard } from '#/kit';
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
  /**
   * Wins over info: if both are given, neither the replacement nor the default view is rendered.
   */
  noInfoView?: boolean;
  noCurrencyTip?: boolean;
};

export const TradeLayoutView = ({
  upChart,
  children,
  info,
  noInfoView,
  noCurrencyTip,
}: TradeLayoutViewProps) => {
  const { pair, accountType } = useTradeLayoutContext();
  const { currencyId } = pair.baseCurrency;

  return (
    <SvCard disablePadding>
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
