import { deletePersonalFiles } from '#/platform/pickedFiles';
import { dispatch } from '#/state/access';
import { AccountSlice } from '#/state/account';
import { CacheSlice } from '#/state/cache';
import { restartIfUserChanged } from '#/state/persistence';
import { PrefsSlice } from '#/state/prefs';
import { QueryFunctions } from '#/state/queryClient';
import { UserSlice } from '#/state/user';
import { UserSIdStorage } from '#/state/userRecords';
import { WebSession } from '#/state/webSession';
import { NetworkLogStorage } from '../../app/networkLog';
import { deleteUserRecords } from './userData';

/**
 * Deletes the user's data when they sign out or change account. Stored accounts, tokens, the launch
 * lock, unfinished withdrawals and attempts to close a position stay, because they outlast a change
 * of account. Recent searches, markets and coins stay too: they belong to the device, not to the
 * user.
 */
export const forgetPerson = async (): Promise<void> => {
  QueryFunctions.removeQueries();
  dispatch(UserSlice.setInitial());
  dispatch(AccountSlice.setInitial());
  dispatch(CacheSlice.forgetUser());
  dispatch(PrefsSlice.setFavMarkets([]));
  NetworkLogStorage.delete();
  deletePersonalFiles();
  WebSession.leave();
  UserSIdStorage.endMessages();
  await deleteUserRecords();
};

/** Forgets the current user. The launch lock is kept, since it may protect other accounts. */
export const forgetCurrentUser = async (): Promise<void> => {
  if (restartIfUserChanged()) return;
  try {
    await forgetPerson();
  } finally {
    // Last, because other tabs restart on this change: the user's data must be gone by then.
    dispatch(CacheSlice.setInitial());
    dispatch(PrefsSlice.setInitial());
  }
};
