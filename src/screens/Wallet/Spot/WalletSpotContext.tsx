import { createContext, type PropsWithChildren, use, useCallback, useMemo, useState } from 'react';
import { useFocusUserFundsJob } from '#/jobs/fundJobs';
import type { UserFund } from '#/models/userFund';

type WalletSpotContextValue = {
  search: string;
  funds: UserFund[];
  fundsIsLoading: boolean;
  fundsIsError: boolean;
  /** Not kept: each visit begins with the balances that matter. */
  hideSmallFunds: boolean;
  refreshWallet: () => void;
  onSearchChange: (search?: string) => void;
  onToggleHideSmallFunds: () => void;
};

const WalletSpotContext = createContext<WalletSpotContextValue | null>(null);

export const useWalletSpotContext = () => {
  const value = use(WalletSpotContext);
  if (!value) throw new Error('useWalletSpotContext must be used within WalletSpotContext');
  return { ...value };
};

export const WalletSpotContextProvider = ({ children }: PropsWithChildren) => {
  const { data: funds, isPending, isError, service } = useFocusUserFundsJob();
  const [search, setSearch] = useState('');
  const [hideSmallFunds, setHideSmallFunds] = useState(true);
  const onSearchChange = useCallback((text?: string) => setSearch(text ?? ''), []);
  const onToggleHideSmallFunds = useCallback(() => setHideSmallFunds((hidden) => !hidden), []);

  const value = useMemo(
    () => ({
      search,
      funds,
      fundsIsLoading: isPending,
      fundsIsError: isError,
      hideSmallFunds,
      refreshWallet: service,
      onSearchChange,
      onToggleHideSmallFunds,
    }),
    [
      search,
      funds,
      isPending,
      isError,
      hideSmallFunds,
      service,
      onSearchChange,
      onToggleHideSmallFunds,
    ],
  );
  return <WalletSpotContext value={value}>{children}</WalletSpotContext>;
};
