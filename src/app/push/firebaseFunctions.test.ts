/*
 * Checks that the stored `sId` and the current user in the state together decide whether a message
 * is shown.
 */
import { dispatch } from '#/state/access';
import { PrefsSlice } from '#/state/prefs';
import '#/state/store';
import { UserSIdStorage } from '#/state/userRecords';
import { FirebaseFunctions } from './firebaseFunctions';

test.each([
  ['the signed-in user', 'verified', 's1', true],
  ['another user', 'verified', 's2', false],
  ['the user who has signed out', null, 's1', false],
])('whether a message for %s is shown', (_, currentUser, userId, isShown) => {
  // The stored id is the same in each case, so the third fails on the null `currentUser` alone.
  UserSIdStorage.write('s1');
  dispatch(PrefsSlice.setCurrentUser(currentUser));
  expect(FirebaseFunctions.validateNotification({ title: 'Deposit', userId })).toBe(isShown);
});
