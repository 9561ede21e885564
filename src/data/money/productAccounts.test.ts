/*
 * Checks that a margin account request sent in the background is marked silent, while one the user
 * starts is not. The mocked service notes the mark at the moment it is called, and both calls go
 * through one rendered hook.
 */
import { isStartedSilently } from '#/services/chapar/silently';
import { MarginChapar } from '#/services/margin/marginChapar';
import { renderHook } from '#/testing/renderHook';
import { useMarginAccount } from './productAccounts';

test('a refused account is displayed only to a user who has asked for it', async () => {
  const isSilent: boolean[] = [];
  // Set before the hook renders, because the hook takes the service function from `MarginChapar`
  // while rendering. The refusal leaves the user without a margin account, so the second call
  // sends a request too.
  jest.spyOn(MarginChapar, 'createMarginAccountService').mockImplementation(async () => {
    isSilent.push(isStartedSilently());
    return { success: false, message: 'No' };
  });
  const hook = renderHook(useMarginAccount);
  await hook.draw();
  await hook.run(() => hook.current().onCreateMarginAccount({ inBackground: true }));
  await hook.run(() => hook.current().onCreateMarginAccount());
  await hook.unmount();
  expect(isSilent).toEqual([true, false]);
});
