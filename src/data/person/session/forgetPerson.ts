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
 * All that the device forgets when somebody leaves, by signing out or by making room for another
 * account. Whatever keeps something of a person has its line here. Only the stored accounts, their
 * tokens and the launch lock are not its business: they may outlast a change of account.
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

/** Nobody is signed in any more; the launch lock may guard others. */
export const forgetCurrentUser = async (): Promise<void> => {
  if (restartIfUserChanged()) return;
  try {
    await forgetPerson();
  } finally {
    // Last, since other tabs start over as soon as they hear of it: nothing may be left to find by then.
    dispatch(CacheSlice.setInitial());
    dispatch(PrefsSlice.setInitial());
  }
};
