/*
 * Holds the signed-in user's session and data in memory. Plain setters replace one field at a
 * time, and the selectors read the fields back. Whether somebody counts as signed in is derived
 * from two of them: the token alone isn't enough until the two-factor status has arrived as well.
 */
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { REDUCERS_NAMES } from '#/constants/keys';
import type { TwoFaStatusRecord, UserToken } from '#/services/auth/types';
import type { UserCommission } from '#/services/fund/types';
import type { KYCStatusRecord, PersonalInfo } from '#/services/kyc/types';
import type { CommissionFees, TurnOver } from '#/services/user/types';
import { isTwoFaConfirmed } from './twoFa';

/**
 * Merged from two responses, so the slice holds either both parts or null.
 */
export interface UserCommissionLevel extends UserCommission {
  turnOver: TurnOver;
}

/** Not persisted with the store: at start-up it is filled from the secure store. */
export interface UserState {
  /** Its `token` also identifies the session: the app treats a new one as another sign-in. */
  userToken: UserToken | null;
  user: PersonalInfo | null;
  kycStatus: KYCStatusRecord | null;
  twoFaStatus: TwoFaStatusRecord | null;
  userCommissionLevel: UserCommissionLevel | null;
  userCommissionFees: CommissionFees | null;
  userIP: string | null;
}

const initialState: UserState = {
  userToken: null,
  user: null,
  kycStatus: null,
  twoFaStatus: null,
  userCommissionLevel: null,
  userCommissionFees: null,
  userIP: null,
};

/**
 * Makes a reducer for one field. `K` ties the payload to that field: `setter('userIP')` accepts a
 * string or null, and null clears it.
 */
const setter =
  <K extends keyof UserState>(field: K) =>
  (state: UserState, { payload }: PayloadAction<UserState[K]>) => {
    // `state` is an Immer draft, so the assignment produces a new state object; assigning the
    // value already held leaves the old one in place.
    state[field] = payload;
  };

const slice = createSlice({
  name: REDUCERS_NAMES.USER_REDUCER_NAME,
  initialState,
  reducers: {
    setUser: setter('user'),
    setUserToken: setter('userToken'),
    setTwoFaStatus: setter('twoFaStatus'),
    setKYCStatus: setter('kycStatus'),
    setUserCommissionLevel: setter('userCommissionLevel'),
    setUserCommissionFees: setter('userCommissionFees'),
    setUserIP: setter('userIP'),
    // The IP address belongs to the device, not to the user.
    setInitial: ({ userIP }) => ({ ...initialState, userIP }),
  },
});

export const UserSlice = slice.actions;
export const userReducer = slice.reducer;

/**
 * The selectors need only this key. Importing `RootState` instead would make this module and the
 * root reducer depend on each other.
 */
type Root = { User: UserState };

const userTokenSelector = (state: Root) => state.User.userToken;
const twoFaStatusSelector = (state: Root) => state.User.twoFaStatus;

export const UserSelectors = {
  userSelector: (state: Root) => state.User.user,
  userTokenSelector,
  kycStatusSelector: (state: Root) => state.User.kycStatus,
  twoFaStatusSelector,
  userCommissionLevelSelector: (state: Root) => state.User.userCommissionLevel,
  userCommissionFeesSelector: (state: Root) => state.User.userCommissionFees,
  userIP: (state: Root) => state.User.userIP,
  /** False while a second factor is still to be passed. */
  userIsLoggedInSelector: createSelector(
    [userTokenSelector, twoFaStatusSelector],
    (userToken, twoFaStatus) =>
      Boolean(userToken?.token && twoFaStatus && isTwoFaConfirmed(twoFaStatus)),
  ),
};
