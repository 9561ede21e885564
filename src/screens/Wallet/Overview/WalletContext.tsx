import { createContext, type PropsWithChildren, use, useMemo } from 'react';
import { WalletFunctions } from '#/data/walletFigures';
import { useFocusFundsJob } from '#/jobs/fundJobs';
import type { UserFundDetail } from '#/models/userFundDetail';

type WalletContextValue = {
  /** One entry for each type of account. */
  funds: UserFundDetail[];
  fundsIsLoading: boolean;
  fundsIsError: boolean;
  refreshWallet: () => void;
};

const WalletContext = createContext<WalletContextValue | null>(null);

export const useWalletContext = () => {
  const value = use(WalletContext);
  if (!value) throw new Error('useWalletContext must be used within WalletContext');
  return { ...value };
};

export const WalletContextProvider = ({ children }: PropsWithChildren) => {
  const { data, isPending, isError, service } = useFocusFundsJob({ mainSort: true });
  const value = useMemo(
    () => ({
      funds: WalletFunctions.groupAndCombineBalances(data),
      fundsIsLoading: isPending,
      fundsIsError: isError,
      refreshWallet: service,
    }),
    [data, isPending, isError, service],
  );
  return <WalletContext value={value}>{children}</WalletContext>;
};
