/*
 * Checks two things about accounts on one device: the stored list keeps its order when an account
 * is saved again or deleted, and a push registration is stored only if the same account is still
 * signed in when the reply arrives. Both tests render the real hooks and use the real store or
 * storage.
 */
import { NotificationsChapar } from '#/services/notifications/notificationsChapar';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { type UserAccountRecord, UserAccountsStorageModal } from '#/state/userRecords';
import { renderHook } from '#/testing/renderHook';
import { useSetFirebaseToken } from './pushToken';
import { useUserAccounts } from './user';

const account = (username: string, name: string) =>
  ({ username, user: { name, sId: username }, kycStatus: { statusId: 2 } }) as UserAccountRecord;

test('accounts on the device keep their places', async () => {
  const owner = renderHook(() => useUserAccounts());
  await owner.draw();
  expect(owner.current().data).toEqual([]);

  // Applies a change to the storage, refetches, and returns the names in the order the hook gives
  // them.
  const namesAfter = async (change: () => Promise<unknown>) => {
    await owner.run(async () => {
      await change();
      await owner.current().refetch();
    });
    return owner.current().data?.map(({ user }) => user.name);
  };
  await UserAccountsStorageModal.writeOne(account('09120000000', 'Old'));
  await UserAccountsStorageModal.writeOne(account('a@b.c', 'Second'));
  // Saving a known username replaces its entry in place: `New` takes the first position of `Old`
  // and is not added after `Second`.
  expect(
    await namesAfter(() => UserAccountsStorageModal.writeOne(account('09120000000', 'New'))),
  ).toEqual(['New', 'Second']);
  expect(await namesAfter(() => UserAccountsStorageModal.deleteOne('09120000000'))).toEqual([
    'Second',
  ]);
  expect(await namesAfter(() => UserAccountsStorageModal.deleteOne('a@b.c'))).toEqual([]);
  await owner.unmount();
});

test('a push registration is remembered only for the account that asked for it', async () => {
  const signIn = (token: string) =>
    store.dispatch(UserSlice.setUserToken({ token, refreshToken: '' }));
  const owner = renderHook(useSetFirebaseToken);
  await owner.draw();
  const register = jest.spyOn(NotificationsChapar, 'setUserFirebaseToken');

  signIn('first');
  // Another account signs in while the request is under way, so the reply with id 1 belongs to an
  // account that is no longer current.
  register.mockImplementationOnce(async () => {
    signIn('second');
    return { success: true, data: { id: 1 } };
  });
  await owner.run(() => owner.current().mutateAsync({ token: 'push' }));
  // Storing id 1 here would tie the second account to the registration of the first.
  expect(store.getState().Account.firebaseTokenId).toBeNull();

  // No sign-in happens during this request, so its id is kept. This shows that the null above came
  // from the change of account.
  register.mockResolvedValueOnce({ success: true, data: { id: 2 } });
  await owner.run(() => owner.current().mutateAsync({ token: 'push' }));
  expect(store.getState().Account.firebaseTokenId).toBe(2);
  await owner.unmount();
});
