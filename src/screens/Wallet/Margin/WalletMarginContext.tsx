/*
 * Shares the funds of the cross margin wallet, their loading state and the two list filters with
 * the header, the action bar and the list. The balances of all accounts are joined into one array,
 * which is built again when the data or the prices change.
 */
import { type PropsWithChildren, useMemo } from 'react';
import { useToggleShowDebtsPrefs, useToggleSmallFundsPrefs } from '#/data/app/preferences';
import { useFocusedPrices } from '#/data/money/focusedPrices';
import { createScreenContext } from '#/data/ui/screenContext';
import { useFocusFundsJob } from '#/jobs/fundJobs';
import { UserFund } from '#/models/userFund';

type WalletMarginContextValue = {
  /**
   * Not filtered. The header needs every fund for its totals, and the list applies the filters
   * itself.
   */
  funds: UserFund[];
  fundsIsError: boolean;
  fundsIsLoading: boolean;
  showDebts: boolean;
  onToggleShowDebts: () => void;
  hideSmallFunds: boolean;
  onToggleHideSmallFunds: () => void;
  refreshWallet: () => void;
};

const [WalletMarginContext, useWalletMarginContext] =
  createScreenContext<WalletMarginContextValue>('WalletMargin');

export { useWalletMarginContext };

export const WalletMarginContextProvider = ({ children }: PropsWithChildren) => {
  const { data, isPending, isError, service } = useFocusFundsJob({ accountType: 'CROSS_MARGIN' });
  // Both filters are stored preferences and not state of this screen, so they outlast the
  // provider.
  const { pref: showDebts, togglePref: onToggleShowDebts } = useToggleShowDebtsPrefs();
  const { pref: hideSmallFunds, togglePref: onToggleHideSmallFunds } = useToggleSmallFundsPrefs();
  const prices = useFocusedPrices();
  // biome-ignore lint/correctness/useExhaustiveDependencies: new objects make the rows re-render with the last prices
  const funds = useMemo(
    () => data.flatMap(({ balances }) => balances.map((fund) => new UserFund(fund))),
    [data, prices],
  );
  // The filters are passed on as they are, so toggling one leaves the funds array untouched and
  // the totals unchanged.
  return (
    <WalletMarginContext
      value={{
        funds,
        fundsIsError: isError,
        fundsIsLoading: isPending,
        showDebts,
        onToggleShowDebts,
        hideSmallFunds,
        onToggleHideSmallFunds,
        refreshWallet: service,
      }}
    >
      {children}
    </WalletMarginContext>
  );
};

export const WalletMarginProvider = ({ children }: PropsWithChildren) => (
  <WalletMarginContextProvider>{children}</WalletMarginContextProvider>
);
