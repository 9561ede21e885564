import type { WalletTabParamList } from '#/constants/routes';
import { AccountSelectors } from '#/state/account';
import type { RootState } from '#/state/rootReducer';

type WalletTab = keyof WalletTabParamList;

const { isSubAccountUserSelector, isMarginUserSelector } = AccountSelectors;

/** Wallet tabs that only some users have, with the condition for each. */
const OWNERS: Partial<Record<WalletTab, (state: RootState) => boolean>> = {
  WALLET_OVERVIEW: isSubAccountUserSelector,
  WALLET_MARGIN: isMarginUserSelector,
  WALLET_BOT: isSubAccountUserSelector,
};

export const hasWallet = (state: RootState, tab: WalletTab): boolean =>
  OWNERS[tab]?.(state) ?? true;
