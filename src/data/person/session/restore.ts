import { dispatch, getState } from '#/state/access';
import { UserSlice } from '#/state/user';
import { loadUserData, restoreUserData } from './userData';
import { type UserTokenRecord, UserTokenStorageModal } from './userTokens';

const restoreToken = async (username?: string): Promise<UserTokenRecord | null> => {
  const target = username || getState().Prefs.currentUser;
  const record = target ? await UserTokenStorageModal.readOne(target) : null;
  if (!record) return null;
  const { token, refreshToken } = record;
  dispatch(UserSlice.setUserToken({ token, refreshToken }));
  return record;
};

/** Restores the session of an account, by default the current one; false if none is stored. */
export const readTokenFromStorage = async (username?: string): Promise<boolean> =>
  Boolean(await restoreToken(username));

/** Restores an account and reloads its data. `waitForData` also waits for the server's response. */
export const setup = async (username?: string, waitForData = false): Promise<void> => {
  const session = await restoreToken(username);
  if (!session) return;
  await restoreUserData(session.username, session.twoFaStatus);
  const loading = loadUserData();
  if (waitForData) await loading;
};
