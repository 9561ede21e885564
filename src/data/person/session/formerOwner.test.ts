import { CredentialManager } from '#/platform/credentials';
import { UserAccountsStorageModal } from '#/state/userRecords';
import { forgetFormerOwner } from './formerOwner';
import { PinCodeStorageModal } from './pinCode';
import { UserTokenStorageModal } from './userTokens';

jest.mock('#/platform/secureStore', () => {
  const entries = new Map<string, string>();
  return {
    OUTLIVES_APP: true,
    secureStore: {
      getItem: async (key: string) => entries.get(key) ?? null,
      setItem: async (key: string, text: string) => void entries.set(key, text),
      deleteItem: async (key: string) => void entries.delete(key),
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

test('only the first start of an install deletes what the last owner left', async () => {
  const removeSignIn = jest.spyOn(CredentialManager, 'remove');
  await leaveTraces();
  await forgetFormerOwner();
  expect(await traces()).toEqual([null, null, null]);
  expect(removeSignIn).toHaveBeenCalledTimes(1);

  await leaveTraces();
  await forgetFormerOwner();
  expect(await traces()).not.toContain(null);
});
