/*
 * Signs people in by code, by password and with second factors, and checks that a lost, late or
 * refused answer leaves a way forward. The sandbox is told beforehand which request to delay, drop
 * or refuse, then the form is used as a person would. Most flows end in `expectSignedIn`, which
 * opens a tab that guests can't see. Entering a complete code submits it, so an answer for that
 * request has to be ordered before the code is filled in.
 */
import { CODE } from '../sandbox/people';
import { codeField, identifierField, openApp, openSignIn, sandbox, signIn } from './steps';
import { expect, type Page, test } from './test';

/**
 * Works in both languages, because it relies on a test id and not on a label. The sign-in must be
 * finished before the call, since the tap would leave its page.
 */
const expectSignedIn = async (page: Page) => {
  // Without a signed-in user, this tab opens the sign-in page.
  await page.getByTestId('tab-WALLET').click();
  await expect(page.getByTestId('tab-WALLET')).toHaveAttribute('aria-selected', 'true');
};

test('a new person signs up by code and is led to the verification', async ({ page }) => {
  await openApp(page);
  await openSignIn(page);
  // Numbers copied from a contact list can contain invisible direction marks.
  await identifierField(page).fill('\u202a۰۹۳۵۱۲۳۴۵۶۷\u202c');
  // Delays the response, so that the loading overlay takes the focus.
  await sandbox(page, 'answers', { path: 'otp/send', action: 'delay', seconds: 1 });
  await page.getByRole('button', { name: 'ثبت‌نام / ورود' }).click();
  await expect(codeField(page)).toBeFocused();
  // Types to whatever has the focus, unlike `fill`, which would focus the field itself and hide a
  // lost focus.
  await page.keyboard.type(CODE);
  await expect(page.getByRole('heading', { name: 'احراز هویت' })).toBeVisible();

  const people = await (await page.request.get('/sandbox/people')).json();
  // The new person is the last in the list. The number is stored without the direction marks and
  // in Latin digits: ۰۹۳۵ has become 0935.
  expect(people.data.at(-1)).toMatchObject({ cellNumber: '09351234567' });
});

// `as const` keeps the languages as the literals that `openApp` accepts. The second factor isn't
// named here, as `passSignIn` takes it from the person.
for (const [way, person, lang] of [
  ['by password', 'verified', 'EN'],
  ['by password and SMS code', 'sms', 'FA'],
  ['by password and authenticator', 'authenticator', 'EN'],
] as const) {
  test(`a known person signs in ${way}`, async ({ page }) => {
    await openApp(page, lang);
    await signIn(page, person);
    await expectSignedIn(page);
  });
}

test('a code counts although the next request is lost, and can be sent again', async ({ page }) => {
  await openApp(page);
  await openSignIn(page);
  await identifierField(page).fill('verified@sandbox.test');
  await page.getByRole('button', { name: 'ثبت‌نام / ورود' }).click();
  // All requests for the status until the app gives up.
  await sandbox(page, 'answers', { path: '2fa_status', action: 'gateway', times: 3 });
  // The next request hangs, and is overtaken by its repeat.
  await sandbox(page, 'answers', { path: '2fa_status', action: 'delay', seconds: 30 });
  await codeField(page).fill(CODE);
  // The code was accepted before the status requests failed. This press must therefore continue
  // from there and not demand another code.
  await page.getByRole('button', { name: 'تایید ایمیل' }).click();
  await expectSignedIn(page);
});

test('an SMS code counts although the answer to it was lost', async ({ page }) => {
  await openApp(page);
  await sandbox(page, 'answers', { path: 'confirm_sms2fa_token', action: 'lose' });
  // `signIn` presses nothing after the code and waits for the home tab, so the app has to recover
  // from the lost answer by itself.
  await signIn(page, 'sms');
  await expectSignedIn(page);
});

test('a refused captcha, an expired code and a wrong one each say what to do', async ({ page }) => {
  await openApp(page, 'EN');
  await openSignIn(page);
  const send = page.getByRole('button', { name: 'Signup / Login' });

  await sandbox(page, 'captcha', { mode: 'error' });
  await identifierField(page).fill('verified@sandbox.test');
  await send.click();
  await expect(page.getByText('The captcha does not answer. Please try again.')).toBeVisible();

  await sandbox(page, 'captcha', { mode: 'challenge' });
  // With a life of one second, the code runs out during the test. The button for another code
  // appears when the countdown has ended, so waiting for it makes sure that the code below is too
  // late.
  await sandbox(page, 'codes', { seconds: 1 });
  await send.click();
  await page.frameLocator('iframe').getByRole('button', { name: 'I am not a robot' }).click();
  const resend = page.getByRole('button', { name: 'Resend Code' });
  await expect(resend).toBeVisible();
  await codeField(page).fill(CODE);
  await expect(page.getByText('This code has expired. Please ask for a new one.')).toBeVisible();

  await sandbox(page, 'captcha', { mode: 'invisible' });
  await sandbox(page, 'codes', { seconds: 120 });
  await resend.click();
  // Matches from 02:59 down to 01:00, so a new countdown of 120 seconds passes at 02:00 or 01:59,
  // while one that kept the old second would not.
  await expect(page.getByText(/^0[12]:\d\d$/)).toBeVisible();
  const confirm = page.getByRole('button', { name: 'Email Verification' });
  await codeField(page).fill('999999');
  await confirm.click();
  await expect(page.getByText('This code is wrong. Check it and try again.')).toBeVisible();
  await codeField(page).fill(CODE);
  // The countdown goes on, because the sent code is still valid.
  await expect(resend).toBeHidden();
  // After a wrong code, the corrected one is confirmed by the button.
  await confirm.click();
  await expectSignedIn(page);
});

test('who has forgotten the password chooses a new one by code', async ({ page }) => {
  const [mobile, password] = ['09120000002', 'Sorvena7Anew'];
  // One name serves three steps: asking for a code, confirming it and saving the password. The
  // locator finds the button of the current step each time.
  const next = page.getByRole('button', { name: 'Password Recovery' });
  const start = async () => {
    await page.getByRole('button', { name: 'Did you forget your Password?' }).click();
    await page.getByRole('textbox', { name: 'Email or Mobile Number' }).fill(mobile);
    await next.click();
    await codeField(page).waitFor();
  };
  // Stops before the password is sent, so that the caller can first order the answer to
  // `reset_password`.
  const choose = async () => {
    await codeField(page).fill(CODE);
    await next.click();
    await page.locator('input#set-password-input').fill(password);
  };
  const isUnsure = page.getByText(/your new password may be valid already/);
  await openApp(page, 'EN');
  await openSignIn(page);
  await page.getByRole('button', { name: 'Login with constant password' }).click();
  await start();
  await codeField(page).fill('999999');
  await next.click();
  await expect(page.getByText('This code is wrong. Check it and try again.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Resend Code' })).toBeHidden();
  await choose();
  await sandbox(page, 'answers', { path: 'reset_password', action: 'refuse' });
  await next.click();
  await expect(page.getByText('Refused by the sandbox')).toBeVisible();
  // A refusal is a clear answer: the old password still holds, so the hint would be wrong. The
  // next press repeats the request and succeeds.
  await expect(isUnsure).toBeHidden();
  await next.click();
  await expect(page.getByText('Your password has been changed')).toBeVisible();

  // Only if the response is lost, the new password may be valid.
  await page.getByRole('button', { name: 'Login with constant password' }).click();
  await start();
  await choose();
  await sandbox(page, 'answers', { path: 'reset_password', action: 'lose' });
  await next.click();
  await expect(isUnsure).toBeVisible();
  await next.click();
  await expect(page.getByText('Please start again')).toBeVisible();
  // The repeat can't complete the change, but its message must not push away the hint, since the
  // first request may have worked.
  await expect(isUnsure).toBeVisible();
  await page.goBack();

  await identifierField(page).fill(mobile);
  // `enterPassword` isn't used, because it would first look for the button that opens this form,
  // and the form is already displayed.
  await page.locator('input#login').fill(password);
  await page.locator('input#login').press('Enter');
  // Waits for the end of the sign-in; tapping the wallet tab earlier would interrupt it.
  await expect(page.getByTestId('tab-HOME')).toBeVisible();
  await expectSignedIn(page);
});
