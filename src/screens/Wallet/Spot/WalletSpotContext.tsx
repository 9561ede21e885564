/*
 * Holds the state that the parts of the spot wallet share: the funds, the search text and the
 * switch for small funds. Balances come from the job and prices from the store, and a change of
 * either gives a new `funds` array. The list here is unfiltered; the search text and the switch
 * are applied where the rows are built.
 */
import { type PropsWithChildren, useCallback, useMemo, useState } from 'react';
import { useFocusedPrices } from '#/data/money/focusedPrices';
import { createScreenContext } from '#/data/ui/screenContext';
import { useFocusUserFundsJob } from '#/jobs/fundJobs';
import { UserFund } from '#/models/userFund';

type WalletSpotContextValue = {
  search: string;
  funds: UserFund[];
  fundsIsLoading: boolean;
  fundsIsError: boolean;
  /** Starts as true. Not persisted, unlike the same switch of the margin wallet. */
  hideSmallFunds: boolean;
  refreshWallet: () => void;
  onSearchChange: (search?: string) => void;
  onToggleHideSmallFunds: () => void;
};

const [WalletSpotContext, useWalletSpotContext] =
  createScreenContext<WalletSpotContextValue>('WalletSpot');

export { useWalletSpotContext };

export const WalletSpotContextProvider = ({ children }: PropsWithChildren) => {
  const { data, isPending, isError, service } = useFocusUserFundsJob();
  // The prices aren't passed to `UserFund`; they serve only as a dependency of the memo below.
  // While the tab is hidden they stay the same, so the funds aren't rebuilt either.
  const prices = useFocusedPrices();
  // biome-ignore lint/correctness/useExhaustiveDependencies: new objects make the rows re-render with the last prices
  const funds = useMemo(() => data.map((fund) => new UserFund(fund)), [data, prices]);
  const [search, setSearch] = useState('');
  const [hideSmallFunds, setHideSmallFunds] = useState(true);
  // A cleared input may report `undefined`, which is stored as an empty string to keep `search` a
  // string.
  const onSearchChange = useCallback((text?: string) => setSearch(text ?? ''), []);
  const onToggleHideSmallFunds = useCallback(() => setHideSmallFunds((hidden) => !hidden), []);

  // Without the memo, each render of the provider would make a new object and re-render every
  // consumer.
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
