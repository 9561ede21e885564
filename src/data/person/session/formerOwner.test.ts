/*
 * Exercises `forgetFormerOwner` against an in-memory secure store whose durability can be
 * switched, so that one test can play several starts of the app. Each test begins with an empty
 * local storage, and so without an install mark, but with a token, an account and a pin left in
 * the secure store. A repeated call stands for the next start, and `traces` shows which of the
 * three records survived it.
 */
import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { CredentialManager } from '#/platform/credentials';
import { dispatch } from '#/state/access';
import { PrefsSlice } from '#/state/prefs';
import '#/state/store';
import { MMKVStorage } from '#/state/storages';
import { UserAccountsStorageModal, UserSIdStorage } from '#/state/userRecords';
import { forgetFormerOwner } from './formerOwner';
import { PinCodeStorageModal } from './pinCode';
import { UserTokenStorageModal } from './userTokens';

/**
 * Jest hoists the mock above this line and lets its factory use an outer variable only if the name
 * begins with `mock`.
 */
let mockIsLasting = true;
jest.mock('#/platform/secureStore', () => {
  const entries = new Map<string, string>();
  return {
    secureStore: {
      getItem: async (key: string) => (mockIsLasting && entries.get(key)) || null,
      setItem: async (key: string, text: string) => void entries.set(key, text),
      deleteItem: async (key: string) => void (mockIsLasting && entries.delete(key)),
      isLasting: async () => mockIsLasting,
    },
  };
});

const username = '09120000000';

const leaveTraces = async () => {
  await UserTokenStorageModal.write({ username, token: 't', refreshToken: '' });
  await UserAccountsStorageModal.writeOne({ username, user: { sId: 's' } } as never);
  await PinCodeStorageModal.write('1234');
};
const traces = () =>
  Promise.all([
    UserTokenStorageModal.readOne(username),
    UserAccountsStorageModal.read(),
    PinCodeStorageModal.read(),
  ]);

beforeEach(async () => {
  localStorage.clear();
  dispatch(PrefsSlice.setInitial());
  await leaveTraces();
});

test('only the first start of an install deletes what the last owner left', async () => {
  const removeSignIn = jest.spyOn(CredentialManager, 'remove');
  await forgetFormerOwner();
  expect(await traces()).toEqual([null, null, null]);
  expect(removeSignIn).toHaveBeenCalledTimes(1);

  await leaveTraces();
  await forgetFormerOwner();
  expect(await traces()).not.toContain(null);
});

test.each([
  ['is signed in', () => dispatch(PrefsSlice.setCurrentUser(username))],
  ['has signed out of one account', () => UserSIdStorage.write('s')],
])('a browser without the mark keeps its accounts if its user %s', async (_, use) => {
  use();
  await forgetFormerOwner();
  // With both signs of a sign-in gone, only the mark set by the first call can still save the
  // records from the second.
  MMKVStorage.remove(LOCAL_STORAGE_KEYS.USER_SID);
  dispatch(PrefsSlice.setInitial());
  await forgetFormerOwner();
  expect(await traces()).not.toContain(null);
});

test('accounts that could not be deleted are deleted later, even if someone has signed in', async () => {
  // This call leaves the mark at `pending`, which outweighs the later sign-in.
  mockIsLasting = false;
  await forgetFormerOwner();
  mockIsLasting = true;
  dispatch(PrefsSlice.setCurrentUser('09120000001'));
  await forgetFormerOwner();
  expect(await traces()).toEqual([null, null, null]);
});
