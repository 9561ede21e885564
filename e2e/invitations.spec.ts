/*
 * Tests invitation links and messages against an exchange that refuses a request once. In both
 * tests a refusal is arranged shortly before a click, the app must keep its state, and repeating
 * the same click then succeeds, so the refusal has to be used up by the first attempt. The number
 * of matching texts or rows tells what state the app is in.
 */
import { openApp, openFromProfile, sandbox, signIn } from './steps';
import { expect, type Page, test } from './test';

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).first().click();

test('an invitation link is made, made the default and deleted', async ({ page }) => {
  await openApp(page, 'EN');
  await signIn(page, 'authenticator');
  await openFromProfile(page, 'Referral');

  await press(page, 'Create Invite Link');
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('slider').press('ArrowLeft');
  await sheet.getByRole('textbox').fill('For my friends');
  await sandbox(page, 'answers', { path: 'make_invite_link', action: 'refuse' });
  await sheet.getByRole('button', { name: 'Create Invite Link' }).click();
  await expect(page.getByText('Refused by the sandbox')).toBeVisible();
  await expect(sheet.getByRole('textbox')).toHaveValue('For my friends');
  await sheet.getByRole('button', { name: 'Create Invite Link' }).click();
  await expect(page.getByText('For my friends')).toHaveCount(1);
  // The \D before the 5 keeps 15% or 25% from matching, so the share is exactly 5% after one step
  // of the slider.
  await expect(page.getByText('My Share').last().locator('..')).toHaveText(/\D5%$/);

  await press(page, 'Make Default');
  await sheet.getByRole('button', { name: 'Confirm' }).click();
  // The link is now displayed in the card of the default link too.
  await expect(page.getByText('For my friends')).toHaveCount(2);
  // The first such button now belongs to another link, so pressing it takes the default away from
  // the new one, whose name drops from two places to one.
  await press(page, 'Make Default');
  await sheet.getByRole('button', { name: 'Confirm' }).click();
  await expect(page.getByText('For my friends')).toHaveCount(1);
  await press(page, 'Delete Link');
  await sheet.getByRole('button', { name: 'Delete' }).click();
  await expect(page.getByText('For my friends')).toHaveCount(0);
});

test('a message counts as read only when the exchange has said so', async ({ page }) => {
  await openApp(page, 'FA');
  await signIn(page, 'verified');
  await press(page, 'اعلان‌ها');
  const tab = (name: string) => page.getByRole('tab', { name });
  const messages = page.getByRole('tabpanel').locator('[aria-expanded]');
  // Leaves the unread tab and opens it again, so the count does not depend on rows listed before a
  // message was read.
  const expectUnread = async (count: number) => {
    await tab('همه اعلان‌ها').click();
    await tab('خوانده‌نشده').click();
    await expect(messages).toHaveCount(count);
  };
  await expectUnread(4);

  await sandbox(page, 'answers', { path: 'message/seen', action: 'refuse' });
  await messages.first().click();
  await expect(page.getByText('رد کرد')).toBeVisible();
  await expectUnread(4);
  // Waiting starts before the click, so a quick answer is not missed.
  const answer = page.waitForResponse(/message\/seen/);
  await messages.first().click();
  await answer;
  await expectUnread(3);

  await tab('همه اعلان‌ها').click();
  const unreadDots = messages.locator('svg[width="8"]');
  await expect(unreadDots).toHaveCount(3);
  await press(page, 'همه را خواندم');
  await expect(unreadDots).toHaveCount(0);
  await tab('خوانده‌نشده').click();
  await expect(page.getByText('موردی یافت نشد')).toBeVisible();
  // With nothing left unread, the button leads back to the tab of all messages.
  await press(page, 'همه را خواندم');
  await expect(tab('همه اعلان‌ها')).toHaveAttribute('aria-selected', 'true');
});
