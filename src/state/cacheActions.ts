import equal from 'fast-deep-equal';
import { REDUCERS_NAMES } from '#/constants/keys';
import { UserChapar } from '#/services/user/userChapar';
import { askForUser, createLoadAction } from './asyncAction';
import { CacheSlice } from './cache';

// Both actions load user data, so their types have the user slice's prefix.
const { USER_REDUCER_NAME } = REDUCERS_NAMES;

export const CacheActions = {
  getPreferenceFlagsAction: createLoadAction(
    `${USER_REDUCER_NAME}/getPreferenceFlags`,
    'getPreferenceFlags',
    async ({ dispatch, getState }) => {
      const { data: flags } = await askForUser(UserChapar.getPreferenceFlagsService);
      if (!flags || equal(flags, getState().Cache.preferenceFlags)) return undefined;
      dispatch(CacheSlice.setPreferenceFlags(flags));
      return flags;
    },
  ),
  getFavActionsAction: createLoadAction(
    `${USER_REDUCER_NAME}/getFavActions`,
    'getFavActions',
    async ({ dispatch, getState }) => {
      const { data: actions } = await askForUser(UserChapar.getUserFavActionsService);
      if (!actions || equal(actions, getState().Cache.favActions)) return undefined;
      dispatch(CacheSlice.setFavActions(actions));
      return actions;
    },
  ),
};
