/*
 * Stacks the balance, the markets and the history of one currency; rial gets no markets box. The
 * parts share nothing but the id, and each loads its own data.
 */
import { MarketsBox } from '#/components';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { WalletSpotIdHistoryView } from './WalletSpotIdHistoryView';
import { WalletSpotIdOverviewView } from './WalletSpotIdOverviewView';

export const WalletSpotIdView = ({ currencyId }: { currencyId: number }) => (
  <SvView style={GlobalStyles.gp2}>
    <WalletSpotIdOverviewView currencyId={currencyId} />
    {currencyId === RIAL_CURRENCY_ID ? null : <MarketsBox currencyId={currencyId} />}
    <WalletSpotIdHistoryView currencyId={currencyId} />
  </SvView>
);
