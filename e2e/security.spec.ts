/*
 * Works through the security page: a first password, the second factors, and sign-ins on other
 * devices. Each test reaches the page through `openFromProfile` and finds its rows with `rowOf`,
 * whose text also tells the current state. The sandbox changes a person behind the page's back or
 * loses answers, so that the page has to cope with outdated knowledge. Where the page alone would
 * prove too little, the tests ask the server directly.
 */
import { MAIN } from '../sandbox/paths';
import { AUTHENTICATOR_CODE, CODE, PASSWORD } from '../sandbox/people';
import {
  codeField,
  identifierField,
  openApp,
  openFromProfile,
  openSignIn,
  sandbox,
  signIn,
} from './steps';
import { expect, type Page, test } from './test';

/**
 * The name is matched as a part, because a row's name may also contain its state, such as
 * 'Disabled'. A title that occurs in two rows would make a click fail.
 */
const rowOf = (page: Page, title: string) => page.getByRole('button', { name: title });

test('who has signed up by code sets a first password', async ({ page }) => {
  await openApp(page, 'EN');
  await openSignIn(page);
  await identifierField(page).fill('09351234567');
  await page.getByRole('button', { name: 'Signup / Login' }).click();
  await codeField(page).fill(CODE);
  // Signing up leads here first. Going back before the heading appears could interrupt the
  // sign-up.
  await page.getByRole('heading', { name: 'Authentication' }).waitFor();
  await page.goBack();
  await openFromProfile(page, 'Security');
  await rowOf(page, 'Set Password').click();

  const confirm = page.getByRole('button', { name: 'Confirm' });
  // A wrong code must leave the form usable: the right one is then entered into the same field.
  await codeField(page).fill('999999');
  await confirm.click();
  await expect(page.getByText('This code is wrong. Check it and try again.')).toBeVisible();
  await codeField(page).fill(CODE);
  await confirm.click();

  const sheet = page.getByRole('dialog', { name: 'Set Password' });
  const save = sheet.getByRole('button', { name: 'Set Password' });
  // Both passwords have eight characters, but the first has no digit and keeps the button
  // disabled. With 'Abcdefg1' it can be clicked.
  await sheet.getByLabel('Password', { exact: true }).fill('Abcdefgh');
  await expect(save).toBeDisabled();
  await sheet.getByLabel('Password', { exact: true }).fill('Abcdefg1');
  await sheet.getByRole('button', { name: 'Show', exact: true }).click();
  await expect(sheet.getByLabel('Password', { exact: true })).toHaveJSProperty('type', 'text');
  await save.click();
  await expect(rowOf(page, 'Login Password')).toBeVisible();

  // Asks the sandbox what was really stored. `at(-1)` takes the last person, so nobody may be
  // added after this one.
  const people = await (await page.request.get('/sandbox/people')).json();
  expect(people.data.at(-1)).toMatchObject({ password: 'Abcdefg1' });
});

test('second factors go off and on, each with a code', async ({ page, context }) => {
  // The test writes to the clipboard from within the page, and the Paste button reads it.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openApp(page, 'EN');
  await signIn(page, 'authenticator');
  // Another device has switched the SMS factor on, but the page only learns that after the user has
  // pressed to switch it on.
  await sandbox(page, 'people/authenticator', { smsFactor: true });
  const status = /2fa_status/;
  let tell = () => {};
  // Holds back the first reading of the status until `tell()` is called, so the page shows
  // 'Disabled' although the factor is already on.
  const isTold = new Promise<void>((resolve) => {
    tell = resolve;
  });
  await page.route(status, (reading) => isTold.then(() => reading.continue()), { times: 1 });
  await openFromProfile(page, 'Security');
  const message = rowOf(page, 'Text Message');
  await expect(message).toContainText('Disabled');
  await message.click();
  await codeField(page).fill(CODE);
  tell();
  await expect(message).toContainText('Active');
  // The page has learnt by now that the factor is on. Confirming must close the form and leave it
  // on, not toggle it off.
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(codeField(page)).toBeHidden();
  await expect(message).toContainText('Active');

  const authenticator = rowOf(page, 'Google Authenticator');
  await expect(authenticator).toContainText('Active');
  await authenticator.click();
  await page.getByRole('button', { name: 'Disable', exact: true }).click();
  const sheet = page.getByRole('dialog', { name: 'Disable Google Authenticator' });
  const code = sheet.getByRole('textbox');
  // Each pair is the copied text and what the field holds afterwards. An unsuitable text is
  // refused as a whole: '12e456' does not leave its digits behind.
  for (const [copied, taken] of [
    ['12345', ''],
    ['12e456', ''],
    [AUTHENTICATOR_CODE, AUTHENTICATOR_CODE],
  ] as const) {
    await page.evaluate((text) => navigator.clipboard.writeText(text), copied);
    await sheet.getByRole('button', { name: 'Paste' }).click();
    await expect(code).toHaveValue(taken);
  }
  // Both the response and the new status are lost; a second attempt must not switch it on again.
  await sandbox(page, 'answers', { path: 'toggle_ga2fa_conf2', action: 'lose' });
  // The status reading to be aborted is chosen only once the toggle request is on its way, so that
  // an earlier reading cannot use up the single failure.
  await page.route(/toggle_ga2fa_conf2/, async (route) => {
    await page.route(status, (reading) => reading.abort(), { times: 1 });
    await route.continue();
  });
  const isUnknown = page.waitForEvent('requestfailed', (request) => status.test(request.url()));
  const remove = sheet.getByRole('button', { name: 'Confirm' });
  await remove.click();
  // The second press must come after the status reading has failed, when the page still does not
  // know that the factor is off.
  await isUnknown;
  await remove.click();
  await expect(authenticator).toContainText('Disabled');

  // The factor starts as active, so the first round switches it off and the second on again. The
  // answer is lost both times, and the row must show the right state nevertheless. The empty field
  // shows that no code is left over from the time before.
  for (const state of ['Disabled', 'Active']) {
    await message.click();
    await expect(codeField(page)).toHaveValue('');
    await codeField(page).fill(CODE);
    await sandbox(page, 'answers', { path: 'toggle_sms2fa_conf', action: 'lose' });
    await page.getByRole('button', { name: 'Confirm' }).click();
    await expect(message).toContainText(state);
    await expect(codeField(page)).toBeHidden();
  }
});

test('past sign-ins are listed, and another device is logged out', async ({ page, request }) => {
  // Signs in as another device. The `request` fixture keeps its cookies apart from the page, and
  // the user agent makes the session recognisable as Firefox in the list.
  const signedIn = await request.post(`${MAIN}/auth/v4/login`, {
    headers: { 'User-Agent': 'Mozilla/5.0 (X11; Linux x86_64) Gecko/20100101 Firefox/128.0' },
    data: { cell_number: '09120000002', password: PASSWORD },
  });
  const headers = { Authorization: `Bearer ${(await signedIn.json()).data.token}` };
  // Uses the other device's own token, so it tells whether that session really ended on the
  // server: 200 before, 401 after.
  const otherDeviceGets = async () =>
    (await request.get(`${MAIN}/users/me/listSession`, { headers })).status();
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await openFromProfile(page, 'Security');
  await rowOf(page, 'Login History').click();
  await expect(page.getByText('192.0.2.1', { exact: true })).toBeVisible();
  // This session has ended, so it is listed here but not among the active sessions.
  await expect(page.getByText('192.0.2.3', { exact: true })).toBeVisible();

  await page.goBack();
  await rowOf(page, 'Active Sessions').click();
  const logOut = rowOf(page, 'Logout Device');
  const device = page.getByText('Firefox');
  await expect(device).toBeVisible();
  expect(await otherDeviceGets()).toBe(200);
  // The newest of the other sessions is listed first.
  await logOut.first().click();
  // Without `exact`, the name would also match the 'Logout Device' buttons.
  await page.getByRole('button', { name: 'Logout', exact: true }).click();
  await expect(device).toBeHidden();
  await expect(logOut).toHaveCount(2);
  expect(await otherDeviceGets()).toBe(401);
  await rowOf(page, 'Logout From All Other Devices').click();
  await expect(logOut).toHaveCount(0);
});
