/*
 * Stacks the parts of a currency's margin page: the balance card, the box of margin markets and
 * the history. Rial has no markets box, matching the history, which drops its trades tab for rial.
 */
import { MarketsBox } from '#/components';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { WalletMarginIdHistoryView } from './WalletMarginIdHistoryView';
import { WalletMarginIdOverviewView } from './WalletMarginIdOverviewView';

export const WalletMarginIdView = ({ currencyId }: { currencyId: number }) => (
  <SvView style={GlobalStyles.gp2}>
    <WalletMarginIdOverviewView currencyId={currencyId} />
    {currencyId === RIAL_CURRENCY_ID ? null : <MarketsBox marginPairs currencyId={currencyId} />}
    <WalletMarginIdHistoryView currencyId={currencyId} />
  </SvView>
);
