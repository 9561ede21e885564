/*
 * Keeps facts about the signed-in user's account in Redux, such as margin use and wallet account
 * ids. Other code dispatches `AccountSlice` actions and reads through `AccountSelectors`, which
 * expect this state under the key `Account`.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { REDUCERS_NAMES } from '#/constants/keys';
import type { BetaServices } from '#/services/core/types';

export interface AccountState {
  isMarginUser: boolean;
  betaService: BetaServices | null;
  mainAccountId: number | null;
  marginAccountId: number | null;
  /** The server's id of this device's push registration; signing out deletes that registration. */
  firebaseTokenId: number | null;
}

const initialState: AccountState = {
  isMarginUser: false,
  betaService: null,
  mainAccountId: null,
  marginAccountId: null,
  firebaseTokenId: null,
};

/**
 * Ties the payload type to the field: `setter('mainAccountId')` accepts a number or `null`, but
 * not a boolean.
 */
const setter =
  <K extends keyof AccountState>(field: K) =>
  (state: AccountState, { payload }: PayloadAction<AccountState[K]>) => {
    // Redux Toolkit passes a draft, so this assignment produces a new state instead of changing
    // the old one.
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
    // Returning a value replaces the whole state, so a field added to `initialState` is reset too.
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
  /** Whether the user's funds are kept in separate wallet accounts, such as main and margin. */
  isSubAccountUserSelector: (state: Root) => Boolean(state.Account.betaService?.subAccount),
  betaService: (state: Root) => state.Account.betaService,
};
