import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { REDUCERS_NAMES } from '#/constants/keys';
import type { BetaServices } from '#/services/core/types';

/** Money that was asked to leave and has not come to its end. */
export interface UnfinishedWithdraw {
  /** Who has asked for it: a late answer may find somebody else here. */
  username: string;
  currencyId: number;
  networkId?: number;
  amount: number;
  address: string;
  memo?: string;
  /** When this was noted, in milliseconds. */
  since: number;
  /** Nobody knows whether the exchange has it, or its codes. */
  isInDoubt?: boolean;
  /** Set once the exchange has taken it on: it waits for its codes then. */
  withdrawId?: number;
  /** How long the code that was sent for it is good, in milliseconds. */
  codeGoodUntil?: number;
}

export interface AccountState {
  isMarginUser: boolean;
  betaService: BetaServices | null;
  mainAccountId: number | null;
  marginAccountId: number | null;
  /** Under this id the server knows the device's push token; signing out takes it back. */
  firebaseTokenId: number | null;
  /** Outlives a restart: after a lost answer many start the app anew, and would send the money again. */
  unfinishedWithdraws: UnfinishedWithdraw[];
}

const initialState: AccountState = {
  isMarginUser: false,
  betaService: null,
  mainAccountId: null,
  marginAccountId: null,
  firebaseTokenId: null,
  unfinishedWithdraws: [],
};

const setter =
  <K extends keyof AccountState>(field: K) =>
  (state: AccountState, { payload }: PayloadAction<AccountState[K]>) => {
    state[field] = payload;
  };

const slice = createSlice({
  name: REDUCERS_NAMES.ACCOUNT_REDUCER_NAME,
  initialState,
  reducers: {
    setBetaService: setter('betaService'),
    setIsMarginUser: setter('isMarginUser'),
    setMainAccountId: setter('mainAccountId'),
    setMarginAccountId: setter('marginAccountId'),
    setFirebaseTokenId: setter('firebaseTokenId'),
    setUnfinishedWithdraws: setter('unfinishedWithdraws'),
    setInitial: () => initialState,
  },
});

export const AccountSlice = slice.actions;
export const accountReducer = slice.reducer;

type Root = { Account: AccountState };

export const AccountSelectors = {
  isMarginUserSelector: (state: Root) => Boolean(state.Account.isMarginUser),
  mainAccountIdSelector: (state: Root) => state.Account.mainAccountId,
  marginAccountIdSelector: (state: Root) => state.Account.marginAccountId,
  /** The user's funds lie in separate wallet accounts. */
  isSubAccountUserSelector: (state: Root) => Boolean(state.Account.betaService?.subAccount),
  betaService: (state: Root) => state.Account.betaService,
  unfinishedWithdraws: (state: Root) => state.Account.unfinishedWithdraws,
};
