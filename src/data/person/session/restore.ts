import { dispatch, getState } from '#/state/access';
import { UserSlice } from '#/state/user';
import { loadUserData, restoreUserData } from './userData';
import { UserTokenStorageModal } from './userTokens';

/** Puts the stored session of the account, or of the current one, in place; false when there is none. */
export const readTokenFromStorage = async (username?: string): Promise<boolean> => {
  const target = username || getState().Prefs.currentUser;
  const record = target ? await UserTokenStorageModal.readOne(target) : null;
  if (!record) return false;
  const { token, refreshToken } = record;
  dispatch(UserSlice.setUserToken({ token, refreshToken }));
  return true;
};

/** Brings an account back; what the server says now is only waited for where asked. */
export const setup = async (username?: string, waitForData = false): Promise<void> => {
  if (!(await readTokenFromStorage(username))) return;
  await restoreUserData();
  const loading = loadUserData();
  if (waitForData) await loading;
};
