import { secureStore } from '#/platform/secureStore';
import { inTurn } from '#/platform/turns';
import { dispatch, getState } from '#/state/access';
import { restartIfUserChanged } from '#/state/persistence';
import { PrefsSlice } from '#/state/prefs';
import { UserAccountsStorageModal } from '#/state/userRecords';
import { Logger } from '#/utils/logger';
import { newAccount } from './accountList';
import { forgetCurrentUser } from './forgetPerson';
import { PinCodeStorageModal, showPinCode } from './pinCode';
import { deleteUserRecords, hasUserRecords } from './userData';
import { UserTokenStorageModal } from './userTokens';

/** Locks the app if it has to be, and answers the changes that mend all else that does not agree with the tokens. */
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
  // This can't wait for other tabs: the first screen would open without the lock.
  if (isLocked) showPinCode(true);

  const mends: (() => unknown)[] = [];
  if (here.join() !== listed.join()) {
    const kept = here.map((name) => [name, accounts[name] ?? newAccount(name)]);
    mends.push(() => UserAccountsStorageModal.write(Object.fromEntries(kept)));
  }
  if (currentUser && !here.includes(currentUser)) mends.push(forgetCurrentUser);
  // Another tab may have written them down just after somebody has left.
  if (!currentUser && (await hasUserRecords())) mends.push(deleteUserRecords);
  if (isPinStored && isNobodyHere) mends.push(() => PinCodeStorageModal.delete());
  if (pinCode && !isLocked) mends.push(() => showPinCode(false));
  if (biometric && isNobodyHere) mends.push(() => dispatch(PrefsSlice.toggleBiometric()));
  return mends;
};

/**
 * Whoever has a token is on this device: makes list, current user and lock agree with the tokens. While
 * the device cannot say who is there nothing changes: better a lock too many than an open door.
 */
export const settleAccounts = async (): Promise<void> => {
  try {
    // A start with nothing to mend does not wait for other tabs.
    if ((await lockAndFindMends()).length === 0) return;
    await inTurn(async () => {
      for (const mend of await lockAndFindMends()) await mend();
    });
  } catch (error) {
    // The next start tries again.
    Logger.log({ fileName: 'settleAccounts', log: error });
  }
};

/** Where nothing outlasts the page, the store of a new one is empty whoever is here. */
export const settleAtStart = async (): Promise<void> => {
  if (await secureStore.isLasting()) await settleAccounts();
};
