/*
 * Shows the trade and transfer history of one currency in the cross-margin wallet. Each list is
 * its own component that calls its query hook while rendering, so a list's hook runs only once
 * that component is rendered, not when its element is created for the tabs. Rial gets the
 * transfers alone, while other currencies get two tabs.
 */
import { useMemo } from 'react';
import { TransferCard } from '#/components';
import { MarketType } from '#/constants/enums';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { useMarginAccountTransactions } from '#/data/money/accountTransactions';
import { useOrderList } from '#/data/money/orderLists';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvCard, SvTabView, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { HistoryTitle } from '../currencyPage/HistoryTitle';
import { LatestRecords } from '../currencyPage/LatestRecords';
import { RecentTrades } from '../currencyPage/RecentTrades';

type CurrencyProps = { currencyId: number };

/**
 * Asks for executed and partially executed cross-margin orders of this currency. The currency is
 * in the query key as well as in the filter, because the result differs by currency.
 */
const WalletMarginIdTradesView = ({ currencyId }: CurrencyProps) => (
  <RecentTrades
    {...useOrderList({
      queryKey: ['wallet-margin-id-trades', currencyId],
      filter: {
        states: ['EXECUTED', 'PARTIALLY_EXECUTED'],
        currencies: [currencyId],
        marketType: MarketType.CROSS_MARGIN,
      },
    })}
  />
);

const WalletMarginIdTransfersView = ({ currencyId }: CurrencyProps) => (
  <LatestRecords
    {...useMarginAccountTransactions({
      queryKey: ['transfer', 'margin-wallet-id', String(currencyId)],
      filter: { txType: 'TRANSFER', currencyId },
    })}
  >
    {(transfer) => <TransferCard transfer={transfer} />}
  </LatestRecords>
);

export const WalletMarginIdHistoryView = ({ currencyId }: CurrencyProps) => {
  const text = useText({ namespace: 'wallet' });
  const { navigate } = useAppNavigation();
  // This hook has to run for rial too, although the tabs are not drawn then, because React needs
  // the same hooks in each render. The elements capture currencyId, so it must stay in the
  // dependencies or the tabs would keep showing the previous currency.
  const tabs = useMemo(
    () => [
      {
        path: 'trade',
        title: text('detailsTable.trades'),
        component: <WalletMarginIdTradesView currencyId={currencyId} />,
      },
      {
        path: 'transfer',
        title: text('detailsTable.transfers'),
        component: <WalletMarginIdTransfersView currencyId={currencyId} />,
      },
    ],
    [text, currencyId],
  );
  return (
    <SvCard disablePadding style={GlobalStyles.py4}>
      <HistoryTitle onMore={() => navigate('TRANSACTIONS_MARGIN', {})} />
      {currencyId === RIAL_CURRENCY_ID ? (
        <SvView style={GlobalStyles.pt4}>
          <WalletMarginIdTransfersView currencyId={currencyId} />
        </SvView>
      ) : (
        <SvTabView
          isV2
          tabs={tabs}
          tabsContainerStyle={GlobalStyles.px4}
          contentContainerStyle={GlobalStyles.pt4}
        />
      )}
    </SvCard>
  );
};
