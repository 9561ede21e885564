/*
 * Loads the user's preference flags and favourite actions into the Cache slice.
 * `createUserLoadAction` does the requesting, repeating and dropping of old responses; the
 * callbacks here compare the data with the stored value and dispatch only a difference.
 */
import equal from 'fast-deep-equal';
import { REDUCERS_NAMES } from '#/constants/keys';
import { UserChapar } from '#/services/user/userChapar';
import { createUserLoadAction } from './asyncAction';
import { CacheSlice } from './cache';

// Both actions load user data, so their types have the user slice's prefix.
const { USER_REDUCER_NAME } = REDUCERS_NAMES;

export const CacheActions = {
  getPreferenceFlagsAction: createUserLoadAction(
    `${USER_REDUCER_NAME}/getPreferenceFlags`,
    'getPreferenceFlags',
    () => UserChapar.getPreferenceFlagsService(),
    (flags, { dispatch, getState }) => {
      // Skipping equal flags keeps the stored object and its identity. The action then resolves to
      // undefined, just as after a failed request.
      if (equal(flags, getState().Cache.preferenceFlags)) return undefined;
      dispatch(CacheSlice.setPreferenceFlags(flags));
      return flags;
    },
  ),
  getFavActionsAction: createUserLoadAction(
    `${USER_REDUCER_NAME}/getFavActions`,
    'getFavActions',
    () => UserChapar.getUserFavActionsService(),
    (actions, { dispatch, getState }) => {
      if (equal(actions, getState().Cache.favActions)) return undefined;
      dispatch(CacheSlice.setFavActions(actions));
      return actions;
    },
  ),
};
