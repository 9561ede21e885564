/*
 * Loads the bot accounts and the bots of one type, and shares them with the wallet's header and
 * list. The accounts job covers every bot type and the bots job only the selected one, and the two
 * are joined into the rows to show. Selecting another type therefore filters accounts that are
 * already here, while its bots are requested separately.
 */
import { type PropsWithChildren, useCallback, useMemo, useState } from 'react';
import { useFocusedPrices } from '#/data/money/focusedPrices';
import { createScreenContext } from '#/data/ui/screenContext';
import { useUserBotsFocusJob } from '#/jobs/botJobs';
import { useFocusFundsJob } from '#/jobs/fundJobs';
import type { UserFund } from '#/models/userFund';
import { balancesOf, botFundsOf, type UserFundBot, type WalletBotType } from './userFundBot';

type WalletBotContextValue = {
  /** The balances of all bot accounts. */
  funds: UserFund[];
  /**
   * Both fund flags describe the accounts job alone. Loading or failing bots don't change them.
   */
  fundsIsError: boolean;
  fundsIsLoading: boolean;
  /** The accounts of the selected bot type that aren't empty. */
  botFunds: UserFundBot[];
  /**
   * True while the bots of the selected type load. Until they arrive, the rows are there but
   * without a profit.
   */
  botsLoading: boolean;
  bot: WalletBotType;
  setBot: (bot: WalletBotType) => void;
  refreshWallet: () => void;
};

const [WalletBotContext, useWalletBotContext] =
  createScreenContext<WalletBotContextValue>('WalletBot');

export { useWalletBotContext };

/** Shorter than the default, because running bots trade all the time. */
const BOTS_INTERVAL = { interval: 5, autoRefetch: true };

export const WalletBotContextProvider = ({ children }: PropsWithChildren) => {
  const [bot, setBot] = useState<WalletBotType>('spot-grid');
  const accounts = useFocusFundsJob({ accountType: 'BOT' });
  const bots = useUserBotsFocusJob({ bot, type: 'active', cacheInterval: BOTS_INTERVAL });
  const prices = useFocusedPrices();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the totals are calculated from the last prices in the store
  const botFunds = useMemo(
    () => botFundsOf(accounts.data, bot, bots.data),
    [accounts.data, bot, bots.data, prices],
  );
  // Not filtered by type, so the header's total stays the same when another type is selected.
  const funds = useMemo(() => balancesOf(accounts.data), [accounts.data]);
  const { service: refreshFunds } = accounts;
  const { service: refreshBots } = bots;
  // Depends on the two service functions and not on the job results, so it keeps its identity when
  // only the data changes.
  const refreshWallet = useCallback(() => {
    refreshFunds();
    refreshBots();
  }, [refreshFunds, refreshBots]);

  return (
    <WalletBotContext
      value={{
        funds,
        fundsIsError: accounts.isError,
        fundsIsLoading: accounts.isPending,
        botFunds,
        botsLoading: bots.isLoading,
        bot,
        setBot,
        refreshWallet,
      }}
    >
      {children}
    </WalletBotContext>
  );
};

export const WalletBotProvider = ({ children }: PropsWithChildren) => (
  <WalletBotContextProvider>{children}</WalletBotContextProvider>
);
