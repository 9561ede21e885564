/*
 * Shows the latest deposits, withdrawals and spot trades of one currency in tabs, with a link to
 * the full history. Deposits are queried by the outer component and handed down, while the other
 * two tabs run their own queries. In the first two tabs a pressed card is kept in local state,
 * which both opens the details modal and fills it. Each query key contains the currency id, so
 * currencies don't share cached records.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { DepositCard, DepositDetails, WithdrawCard, WithdrawDetails } from '#/components';
import { MarketType } from '#/constants/enums';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { useOrderList } from '#/data/money/orderLists';
import { useDeposits, useWithdraws } from '#/data/money/spotTransactions';
import { useAppNavigation } from '#/data/ui/navigation';
import { useTransitionEnd } from '#/data/ui/screenEvents';
import { useText } from '#/data/ui/useText';
import { SvCard, SvModal, SvTabView } from '#/kit';
import type { Deposit, Withdraw } from '#/models/transaction';
import { GlobalStyles } from '#/theme/globalStyles';
import { HistoryTitle } from '../currencyPage/HistoryTitle';
import { LatestRecords } from '../currencyPage/LatestRecords';
import { RecentTrades } from '../currencyPage/RecentTrades';

type CurrencyProps = { currencyId: number };

type DetailsModalProps = { open: boolean; onClose: () => void; children: ReactNode };

/**
 * Shared frame for the details of a deposit or a withdrawal. The caller owns the open state, and
 * `onClose` has to clear it.
 */
const DetailsModal = ({ children, ...modalProps }: DetailsModalProps) => (
  <SvModal
    {...modalProps}
    title={useText()('transactionDetails')}
    enableDynamicSizing
    withNoticeButton
    containerStyle={[GlobalStyles.px4, GlobalStyles.gp4]}
  >
    {children}
  </SvModal>
);

type WalletSpotIdDepositsViewProps = { deposits: ReturnType<typeof useDeposits> };

/**
 * The selected deposit doubles as the open flag: `undefined` means closed. The details component
 * is therefore also rendered without a deposit.
 */
const WalletSpotIdDepositsView = ({ deposits }: WalletSpotIdDepositsViewProps) => {
  const [deposit, setDeposit] = useState<Deposit>();
  // `isLoading` comes after the spread to replace the query's own flag. In TanStack Query a
  // disabled query that hasn't fetched is pending but not loading, so the query's flag would show
  // the empty state before the first fetch.
  return (
    <>
      <LatestRecords {...deposits} isLoading={deposits.isPending}>
        {(item) => <DepositCard variant="list" deposit={item} onPress={() => setDeposit(item)} />}
      </LatestRecords>
      <DetailsModal open={deposit !== undefined} onClose={() => setDeposit(undefined)}>
        <DepositDetails deposit={deposit} />
      </DetailsModal>
    </>
  );
};

const WalletSpotIdWithdrawsView = ({ currencyId }: CurrencyProps) => {
  const [withdraw, setWithdraw] = useState<Withdraw>();
  // This query belongs to the tab's component, so unlike the deposits it isn't started before the
  // tab is mounted.
  const withdraws = useWithdraws({
    queryKey: ['wallet-id-withdraws', currencyId],
    filter: { currencyId },
  });
  // Also runs when the details ask for a refetch. The state holds the object that was pressed,
  // which a newly fetched list doesn't replace, so leaving the modal open would show the old
  // record.
  const close = () => setWithdraw(undefined);
  return (
    <>
      <LatestRecords {...withdraws}>
        {(item) => (
          <WithdrawCard variant="list" withdraw={item} onPress={() => setWithdraw(item)} />
        )}
      </LatestRecords>
      <DetailsModal open={withdraw !== undefined} onClose={close}>
        <WithdrawDetails withdraw={withdraw} onRefetch={close} />
      </DetailsModal>
    </>
  );
};

/**
 * The hook is called inside the props, but still on each render, as hooks require. Only executed
 * spot orders are asked for. Being a component of its own keeps the query from running for rial,
 * which has no trades tab.
 */
const WalletSpotIdTradesView = ({ currencyId }: CurrencyProps) => (
  <RecentTrades
    {...useOrderList({
      queryKey: ['wallet-id-trades', currencyId],
      filter: { states: ['EXECUTED'], currencies: [currencyId], marketType: MarketType.SPOT },
    })}
  />
);

/** The minimum height keeps the page from jumping when the tab changes. */
const CONTENT = [GlobalStyles.pt4, { minHeight: 680 }];

export const WalletSpotIdHistoryView = ({ currencyId }: CurrencyProps) => {
  const text = useText({ namespace: 'wallet' });
  const { navigate } = useAppNavigation();
  // Fetched after the page's transition, and not each time the tab is opened.
  const deposits = useDeposits({
    queryKey: ['wallet-id-deposit', currencyId],
    filter: { currencyId },
    enabled: false,
  });
  // `refetch` works although the query is disabled. `void` drops the promise, since the result
  // arrives through `deposits`.
  useTransitionEnd(() => void deposits.refetch());

  // Rial gets two tabs and other currencies three. `deposits` must stay in the dependencies,
  // because the element in the first tab carries it: without it, that tab would keep showing the
  // state from before the fetch.
  const tabs = useMemo(
    () => [
      {
        path: 'deposit',
        title: text('detailsTable.deposits'),
        component: <WalletSpotIdDepositsView deposits={deposits} />,
      },
      {
        path: 'withdrawal',
        title: text('detailsTable.withdraws'),
        component: <WalletSpotIdWithdrawsView currencyId={currencyId} />,
      },
      ...(currencyId === RIAL_CURRENCY_ID
        ? []
        : [
            {
              path: 'trade',
              title: text('detailsTable.trades'),
              component: <WalletSpotIdTradesView currencyId={currencyId} />,
            },
          ]),
    ],
    [text, currencyId, deposits],
  );
  return (
    <SvCard disablePadding style={GlobalStyles.py4}>
      <HistoryTitle onMore={() => navigate('TRANSACTIONS_SPOT', {})} />
      <SvTabView
        isV2
        tabs={tabs}
        tabsContainerStyle={GlobalStyles.px4}
        contentContainerStyle={CONTENT}
      />
    </SvCard>
  );
};
