/*
 * Drives the security page, the settings page, the update check and the suggestion form in a
 * browser against the sandbox exchange. The tests sign in the ready-made user `verified` and reach
 * their pages through the profile tab. Special answers are ordered from the sandbox before the
 * press that meets them, and the displayed text then shows how the app took them. Steps within a
 * test build on each other: the password set at first is needed for both later sign-ins, and the
 * authenticator must be enabled before it can be asked for and disabled.
 */
import { AUTHENTICATOR_CODE, CODE, makePeople } from '../sandbox/people';
import { codeField, enterPassword, openApp, openFromProfile, sandbox, signIn } from './steps';
import { expect, type Page, test } from './test';

/**
 * The exact name matters: without it, "Confirm" would also match a longer name such as
 * "Confirmation Limit-Market".
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

test('a new password and an authenticator guard the next sign-ins', async ({ page }) => {
  // The number is needed on its own, because `signIn` always enters the standard password, which
  // is no longer valid after the change.
  const { cellNumber = '' } = makePeople().find(({ key }) => key === 'verified') ?? {};
  const password = 'Sorvena7Guard';
  await openApp(page, 'EN');
  await signIn(page, 'verified');

  await openFromProfile(page, 'Security');
  await press(page, 'Login Password');
  await page.getByLabel('Current Password', { exact: true }).fill('Sandbox1!');
  await page.getByLabel('New Password', { exact: true }).fill(password);
  await page.getByLabel('Repeat New Password').fill(password);
  await press(page, 'Continue');
  await expect(codeField(page)).toBeVisible();
  await codeField(page).fill('999999');
  await press(page, 'Confirm');
  await expect(page.getByText('This code is wrong.')).toBeVisible();
  await codeField(page).fill(CODE);
  // Checked as hidden first, so that its later appearance can only come from the failed answer and
  // not from the wrong code.
  const isUnsure = page.getByText('your new password may be valid already');
  await expect(isUnsure).toBeHidden();
  // A gateway error leaves open whether the exchange has changed the password, so the app has to
  // say so. The second press then gets through.
  await sandbox(page, 'answers', { path: 'confirm_change_password', action: 'gateway' });
  await press(page, 'Confirm');
  await expect(isUnsure).toBeVisible();
  await press(page, 'Confirm');
  // There is no `openSignIn` before this: the app itself must have led to the sign-in page after
  // the change.
  await enterPassword(page, cellNumber, password);

  await openFromProfile(page, 'Security');
  await page.getByRole('button', { name: 'Google Authenticator' }).click();
  await press(page, 'Next Step');
  // The locator is evaluated anew at each use, so reading it again later returns the key displayed
  // by then, not the one scanned here.
  const key = page.getByText(/^[A-Z2-7]{16}$/);
  const scanned = await key.textContent();
  // A user who returns from the authenticator app must find the same key.
  await page.evaluate(() => {
    for (const name of ['offline', 'online', 'focus']) window.dispatchEvent(new Event(name));
    document.dispatchEvent(new Event('visibilitychange'));
  });
  await press(page, 'Next Step');
  await press(page, 'Confirm');
  const code = page.getByLabel('Enter the 6-digit Google Authenticator code');
  await code.fill('999999');
  await press(page, 'Next Step');
  await expect(page.getByText('This authenticator code is wrong.')).toBeVisible();
  // By now the app has been left and entered again, and a wrong code was refused. Neither may have
  // replaced the key, or the entry in the authenticator app would be worthless.
  expect(await key.textContent()).toBe(scanned);
  await code.fill(AUTHENTICATOR_CODE);
  await press(page, 'Next Step');
  await expect(page.getByText('Google Authenticator is enabled')).toBeVisible();
  await press(page, 'Confirm');

  await enterPassword(page, cellNumber, password);
  await codeField(page).fill(AUTHENTICATOR_CODE);
  await openFromProfile(page, 'Security');
  // The name is matched as a part, so the button is still found when its text also contains the
  // state, such as "Disabled".
  const authenticator = page.getByRole('button', { name: 'Google Authenticator' });
  await authenticator.click();
  await press(page, 'Disable');
  await page.getByRole('dialog').getByRole('textbox').fill(AUTHENTICATOR_CODE);
  await press(page, 'Confirm');
  await expect(authenticator).toContainText('Disabled');
});

test('settings hold from the first press on, and after a restart in the other language', async ({
  page,
}) => {
  await openApp(page, 'FA');
  await signIn(page, 'verified');
  await openFromProfile(page, 'تنظیمات');
  await page.getByRole('switch', { name: 'حالت تیره' }).click();
  await page.getByRole('button', { name: 'صفحه پیش‌فرض' }).click();
  await page.getByRole('radio', { name: 'کیف پول' }).click();
  await page.goBack();
  await page.getByRole('button', { name: 'تاییدیه ثبت سفارش' }).click();
  await page.getByRole('checkbox', { name: 'محدود' }).click();
  await page.goBack();
  // Both order types are ticked by default, so the click on the limit type has removed it and only
  // the market type remains in the button's name.
  await expect(page.getByRole('button', { name: 'تاییدیه ثبت سفارش بازار' })).toBeVisible();

  await page.getByRole('button', { name: 'زبان' }).click();
  // Waiting starts before the click, since the page could otherwise load before anyone listens.
  const restart = page.waitForEvent('load');
  await page.getByRole('radio', { name: 'English' }).click();
  await restart;
  // No tab has been pressed since the restart, so the selection comes from the chosen default
  // page.
  await expect(page.getByTestId('tab-WALLET')).toHaveAttribute('aria-selected', 'true');
  await openFromProfile(page, 'Settings');
  const dark = page.getByRole('switch', { name: 'Dark Theme' });
  await expect(dark).toHaveAttribute('aria-checked', 'true');
  await expect(page.getByRole('button', { name: 'Default Page Wallet' })).toBeVisible();

  await press(page, 'Clear Cache');
  await press(page, 'Confirm');
  // Clearing brings back the defaults, but the names below are still English: the language is
  // kept.
  await expect(dark).toHaveAttribute('aria-checked', 'false');
  await expect(page.getByRole('button', { name: 'Default Page Home' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Confirmation Limit-Market' })).toBeVisible();
});

test('a new app can be put off, and a suggestion reaches the exchange', async ({ page }) => {
  await sandbox(page, 'update', { type: 'native_update', latest_native_version: '9.0.0' });
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await openFromProfile(page, 'Settings');
  const check = page.getByRole('button', { name: 'Check Update' });
  const offer = page.getByText('it is recommended to update the app');
  // The signature does not match an offer that was changed on the way.
  await page.route(/check-update/, async (route) => {
    // Fetches the real answer and changes only the version in its body. Status and headers stay
    // those of the exchange.
    const response = await route.fetch();
    const body = (await response.text()).replaceAll('9.0.0', '9.9.9');
    await route.fulfill({ response, body });
  });
  await check.click();
  // The changed version on the button proves that the answer has arrived. Only then does the pause
  // give a wrong offer time to appear; `toBeHidden` alone would pass at once.
  await expect(check).toContainText('9.9.9');
  await page.waitForTimeout(500);
  await expect(offer).toBeHidden();
  await page.unroute(/check-update/);
  await check.click();
  await expect(offer).toBeVisible();
  await press(page, 'Remind Me Later');
  await expect(offer).toBeHidden();

  await press(page, 'Help');
  await press(page, 'Submit Suggestion');
  await page.getByRole('radio', { name: '4' }).click();
  await page.getByRole('textbox').fill('Larger charts, please');
  await press(page, 'Submit');
  await expect(page.getByText('Thank you for helping')).toBeVisible();
  const feedback = await (await page.request.get('/sandbox/feedback')).json();
  // `toMatchObject` compares the length of arrays too, so a suggestion that was sent twice would
  // fail here.
  expect(feedback.data).toMatchObject([{ Rating: 4, Comment: 'Larger charts, please' }]);
});
