import type { WalletTabParamList } from '#/constants/routes';
import { AccountSelectors } from '#/state/account';
import type { RootState } from '#/state/rootReducer';

type WalletTab = keyof WalletTabParamList;

const { betaService, isMarginUserSelector, isSubAccountUserSelector, mainAccountIdSelector } =
  AccountSelectors;

/** Wallet tabs that only some users have, with the condition for each. */
const OWNERS: Partial<Record<WalletTab, (state: RootState) => boolean>> = {
  WALLET_OVERVIEW: isSubAccountUserSelector,
  WALLET_MARGIN: isMarginUserSelector,
  WALLET_BOT: isSubAccountUserSelector,
};

export const hasWallet = (state: RootState, tab: WalletTab): boolean =>
  OWNERS[tab]?.(state) ?? true;

/** Whether the user's wallets are loaded. Until then, `hasWallet` is false for a wallet they have. */
export const areWalletsKnown = (state: RootState): boolean =>
  isSubAccountUserSelector(state)
    ? mainAccountIdSelector(state) !== null
    : betaService(state) !== null;
