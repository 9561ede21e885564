import { withAccountsLock } from '#/platform/accountsLock';
import { secureStore } from '#/platform/secureStore';
import { dispatch, getState } from '#/state/access';
import { restartIfUserChanged } from '#/state/persistence';
import { PrefsSlice } from '#/state/prefs';
import { UserAccountsStorageModal } from '#/state/userRecords';
import { Logger } from '#/utils/logger';
import { newAccount } from './accountList';
import { forgetCurrentUser } from './forgetPerson';
import { PinCodeStorageModal, setPinCodePreference } from './pinCode';
import { deleteUserRecords, hasUserRecords } from './userData';
import { UserTokenStorageModal } from './userTokens';

/**
 * Sets the lock if one is needed, and returns the other changes that make the stored data agree
 * with the tokens.
 */
const lockAndFindMends = async (): Promise<(() => unknown)[]> => {
  if (restartIfUserChanged()) return [];
  const { currentUser, pinCode, biometric } = getState().Prefs;
  const accounts = await UserAccountsStorageModal.readForChange();
  const listed = Object.keys(accounts);
  const names = [...new Set([...listed, ...(currentUser ? [currentUser] : [])])];
  const [isPinStored, ...hasToken] = await Promise.all([
    PinCodeStorageModal.isStored(),
    ...names.map((name) => UserTokenStorageModal.hasOne(name)),
  ]);
  const here = names.filter((_, index) => hasToken[index]);
  const isNobodyHere = here.length === 0;
  const isLocked = isPinStored && !isNobodyHere;
  // Must not wait for other tabs: the first screen would open without the lock.
  if (isLocked) setPinCodePreference(true);

  const mends: (() => unknown)[] = [];
  if (here.join() !== listed.join()) {
    const kept = here.map((name) => [name, accounts[name] ?? newAccount(name)]);
    mends.push(() => UserAccountsStorageModal.write(Object.fromEntries(kept)));
  }
  if (currentUser && !here.includes(currentUser)) mends.push(forgetCurrentUser);
  // Another tab may have written user records just after the user signed out.
  if (!currentUser && (await hasUserRecords())) mends.push(deleteUserRecords);
  if (isPinStored && isNobodyHere) mends.push(() => PinCodeStorageModal.delete());
  if (pinCode && !isLocked) mends.push(() => setPinCodePreference(false));
  if (biometric && isNobodyHere) mends.push(() => dispatch(PrefsSlice.toggleBiometric()));
  return mends;
};

/**
 * Makes the list of accounts, the current user and the lock agree with the stored tokens. If a
 * record can't be read, nothing is changed, so that the lock is never removed by mistake.
 */
export const settleAccounts = async (): Promise<void> => {
  try {
    // Without changes there is no need to wait for other tabs.
    if ((await lockAndFindMends()).length === 0) return;
    await withAccountsLock(async () => {
      for (const mend of await lockAndFindMends()) await mend();
    });
  } catch (error) {
    // The next start tries again.
    Logger.log({ fileName: 'settleAccounts', log: error });
  }
};

/** Skipped if the secure store lasts only as long as the page: it is empty at every start then. */
export const settleAtStart = async (): Promise<void> => {
  if (await secureStore.isLasting()) await settleAccounts();
};
