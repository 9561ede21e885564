/*
 * Loads the user's funds while the wallet is in use and shares them as totals per account type,
 * along with the loading and error flags and a refresh function. The views below the provider read
 * this one context, so they work from the same totals.
 */
import { type PropsWithChildren, useMemo } from 'react';
import { useFocusedPrices } from '#/data/money/focusedPrices';
import { WalletFunctions } from '#/data/money/walletFigures';
import { createScreenContext } from '#/data/ui/screenContext';
import { useFocusFundsJob } from '#/jobs/fundJobs';
import type { UserFundDetail } from '#/models/userFundDetail';

type WalletContextValue = {
  /** One entry for each type of account. */
  funds: UserFundDetail[];
  fundsIsLoading: boolean;
  fundsIsError: boolean;
  refreshWallet: () => void;
};

const [WalletContext, useWalletContext] = createScreenContext<WalletContextValue>('Wallet');

export { useWalletContext };

export const WalletContextProvider = ({ children }: PropsWithChildren) => {
  const { data, isPending, isError, service } = useFocusFundsJob({ mainSort: true });
  const prices = useFocusedPrices();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the totals are calculated from the last prices in the store
  const funds = useMemo(() => WalletFunctions.groupAndCombineBalances(data), [data, prices]);
  // Keeps the same object until one of its four parts changes. A new object in each render would
  // re-render the consumers without new data.
  const value = useMemo(
    () => ({
      funds,
      fundsIsLoading: isPending,
      fundsIsError: isError,
      refreshWallet: service,
    }),
    [funds, isPending, isError, service],
  );
  return <WalletContext value={value}>{children}</WalletContext>;
};
