/*
 * Follows sessions through their life on one device: reloading, being ended by the exchange,
 * several accounts side by side, the pin lock and signing out. It also covers how the app starts,
 * by link or with a failing script, and how it asks before being left. Accounts are added with
 * `addAccount`, told apart by their balance in `expectGold`, and locked with `enterPin`. Many
 * steps reload the page on purpose, to separate what is stored from what is only in memory.
 */
import { GOLD } from '../sandbox/coins';
import { openApp, openFromProfile, passSignIn, sandbox, signIn } from './steps';
import { expect, type Page, test } from './test';

test('a person stays signed in until the exchange ends the session, and is then a guest', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  const wallet = page.getByTestId('tab-WALLET');
  await page.reload();
  await wallet.click();
  // A guest who presses this tab gets the sign-in page instead, as at the end of this test, so the
  // selected tab proves that the session survived the reload.
  await expect(wallet).toHaveAttribute('aria-selected', 'true');

  // Counts from here on: the reload below is the first load, and the app's own restart as a guest
  // is the second. The pause afterwards would reveal an app that keeps restarting.
  let starts = 0;
  page.on('load', () => {
    starts += 1;
  });
  await sandbox(page, 'people/verified/end-sessions');
  await page.reload();
  await expect.poll(() => starts).toBe(2);
  await page.waitForTimeout(2000);
  expect(starts).toBe(2);
  await wallet.click();
  await expect(page.getByRole('heading', { name: 'Signup / Login' })).toBeVisible();

  // The step back must lead to Home, not to the wallet, which would ask for a sign-in again.
  await page.goBack();
  await expect(page.getByTestId('tab-HOME')).toHaveAttribute('aria-selected', 'true');
  await page.goBack();
  await expect(page.getByText('To exit, click the back button again')).toBeVisible();
});

test('who only types is asked as well before going back leaves the app', async ({ page }) => {
  await page.goto('/blog');
  await openApp(page, 'EN');
  await page.getByTestId('tab-HOME').waitFor();
  // The key press makes the app add an entry above the blog page. The step back uses up that entry
  // and brings the notice instead of the blog.
  await page.keyboard.press('Tab');
  // Not `page.goBack()`: it may start before the browser has the history entry that the key adds.
  await page.evaluate(() => history.back());
  await expect(page.getByText('To exit, click the back button again')).toBeVisible();
});

test('the app starts although its script breaks off at first', async ({ page }) => {
  // The first two requests for the script fail and the third gets through, so a single retry would
  // not be enough.
  await page.route(/\/index-\w+\.js$/, (route) => route.abort(), { times: 2 });
  await openApp(page);
  await expect(page.getByTestId('tab-HOME')).toBeVisible();
});

test('a link opens its market, also while the app runs', async ({ page }) => {
  await openApp(page, 'EN', '/app/markets/2');
  await expect(page.getByText('BTC / IRR')).toBeVisible();
  await page.evaluate(() => {
    // Changing the hash does not reload the page, so the running app has to notice the new link
    // itself. This one also ends with a slash, unlike the first.
    location.hash = '#/app/markets/11/';
  });
  await expect(page.getByText('USDT / IRR')).toBeVisible();

  await page.getByTestId('tab-MARKETS').click();
  await page.evaluate(() => {
    // An unknown market brings a message and must leave the current tab selected.
    location.hash = '#/app/markets/987654';
  });
  await expect(page.getByText('There is no such market.')).toBeVisible();
  await expect(page.getByTestId('tab-MARKETS')).toHaveAttribute('aria-selected', 'true');

  // The stored list of markets may be too old to tell whether the market exists.
  await page.waitForFunction(() => 'persisted\\dictionary' in localStorage);
  // After the reload, the app has only the stored list and cannot fetch a new one. It must then
  // ask to try again, and not claim that the market does not exist.
  await page.route(/\/pairs\/$/, (route) => route.abort());
  await page.reload();
  await page.getByTestId('tab-MARKETS').click();
  await page.evaluate(() => {
    // Differs from the id used before, since setting an unchanged hash would not trigger anything.
    location.hash = '#/app/markets/987655';
  });
  await expect(page.getByText('Please try again.', { exact: true })).toBeVisible();
});

/**
 * Needs somebody to be signed in already. The added account becomes the current one, so the
 * balances checked next are its own.
 */
const addAccount = async (page: Page, key: string) => {
  await openFromProfile(page, 'Account Management');
  await page.getByRole('button', { name: 'Add New Account' }).click();
  await passSignIn(page, key, 'email');
};

/**
 * The amount serves as a fingerprint of the account: 42,000 belongs to `cards` and 25,000 to
 * `authenticator`. It is matched as a part of the text, next to whatever else the row shows.
 */
const expectGold = async (page: Page, amount: string) => {
  await page.getByTestId('tab-WALLET').click();
  await expect(page.getByTestId(`fund-${GOLD}`)).toContainText(amount);
};

test('two accounts live on one device, each with its own balances', async ({ page }) => {
  await openApp(page, 'EN');
  await signIn(page, 'cards');
  await expectGold(page, '42,000');

  await addAccount(page, 'authenticator');
  await expectGold(page, '25,000');

  await openFromProfile(page, 'Account Management');
  const cards = page.getByTestId('account-SV100007');
  const authenticator = page.getByTestId('account-SV100004');
  await expect(authenticator).toContainText('Current Account');
  // Switching accounts reloads the app. The wait is set up before the click so that the event is
  // not missed, and without it the next steps could still act on the old page.
  const restart = page.waitForEvent('load');
  await cards.getByRole('button', { name: 'Login' }).click();
  await restart;
  await expectGold(page, '42,000');

  await openFromProfile(page, 'Account Management');
  await expect(cards).toContainText('Current Account');
  // Logs out the account that is not current, so the row of `cards` must stay.
  await authenticator.getByRole('button', { name: 'Logout' }).click();
  await expect(authenticator).toBeHidden();
  await expect(cards).toBeVisible();
});

/**
 * Presses the keys one by one, without a key to confirm: the app reacts to the fourth digit by
 * itself. `exact` keeps a digit from matching longer names that contain it.
 */
const enterPin = async (page: Page, pin: string) => {
  for (const digit of pin) await page.getByRole('button', { name: digit, exact: true }).click();
};

test('a pin that one tab sets is asked for in the others', async ({ page, context }) => {
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  const other = await context.newPage();
  await other.goto('/');
  // Brings both tabs to the point where the new pin has to be repeated, so neither of them has set
  // it yet.
  for (const tab of [other, page]) {
    await tab.bringToFront();
    await openFromProfile(tab, 'Security');
    await tab.getByRole('switch', { name: 'Pin Code' }).click();
    await enterPin(tab, '2468');
    await expect(tab.getByText('Please repeat you code')).toBeVisible();
  }
  // This tab finishes first and sets the pin. The other one is still halfway through setting its
  // own, but from now on must ask for the existing pin.
  await enterPin(page, '2468');
  await expect(page.getByRole('switch', { name: 'Pin Code' })).toBeChecked();

  await other.bringToFront();
  await enterPin(other, '2469');
  await expect(other.getByText('Incorrect Pass Code')).toBeVisible();
  // The right pin now confirms switching the lock off, which both tabs have to show. The wrong
  // 2469 before it must have changed nothing.
  await enterPin(other, '2468');
  for (const tab of [other, page]) {
    await expect(tab.getByRole('switch', { name: 'Pin Code' })).not.toBeChecked();
  }
});

test('with a pin the app starts locked, also for a link to a market', async ({ page }) => {
  await openApp(page, 'EN');
  await signIn(page, 'cards');
  // The account added last is the current one, so the push message sent to `verified` further down
  // concerns the person who is signed in.
  await addAccount(page, 'verified');
  await openFromProfile(page, 'Security');
  const pinSwitch = page.getByRole('switch', { name: 'Pin Code' });
  await pinSwitch.click();
  await enterPin(page, '1357');
  await expect(page.getByText('Please repeat you code')).toBeVisible();
  await enterPin(page, '1357');
  await expect(pinSwitch).toHaveAttribute('aria-checked', 'true');

  // Leaves the app first. Otherwise, the address with a new hash might not load the page again,
  // and the app would not start locked.
  await page.goto('about:blank');
  await page.goto('/#/app/markets/2');
  const market = page.getByText('BTC / IRR');
  await page.getByRole('button', { name: '1', exact: true }).waitFor();
  // On a small phone, the link for a forgotten pin must be above the system's navigation bar.
  await page.setViewportSize({ width: 360, height: 640 });
  const line = await page.context().newCDPSession(page);
  // With a screen height of 640 and a bar of 48, the lower edge of the link (`y` plus `height`)
  // may be at 592 at most.
  const insets = { top: 24, bottom: 48 };
  await line.send('Emulation.setSafeAreaInsetsOverride', { insets });
  const endOfWayOut = async () => {
    const box = await page.getByRole('button', { name: 'Forgot Pass Code?' }).boundingBox();
    return box && box.y + box.height;
  };
  await expect.poll(endOfWayOut).toBeLessThanOrEqual(640 - insets.bottom);
  // Arrives while the app is locked. The message must stay hidden until the right pin is entered,
  // and must not be lost either.
  await sandbox(page, 'push', {
    title: 'You have sold a coin',
    person: 'verified',
    variant: 'constructor',
  });
  await enterPin(page, '1358');
  await expect(page.getByText('Incorrect Pass Code')).toBeVisible();
  await expect(market).toBeHidden();
  await expect(page.getByTestId('tab-HOME')).toBeHidden();
  // A wrong pin stays in the field: deleting the 8 from 1358 leaves 135, and the 7 then completes
  // 1357.
  await page.getByRole('button', { name: 'Delete the last digit' }).click();
  await expect(page.getByText('You have sold a coin')).toBeHidden();
  await enterPin(page, '7');
  await expect(page.getByText('You have sold a coin')).toBeVisible();
  await expect(market).toBeVisible();

  // The lock stays as long as one account does.
  await page.reload();
  // Whoever has forgotten the pin loses the accounts with it: after confirming, the app shows a
  // guest.
  await page.getByRole('button', { name: 'Forgot Pass Code?' }).click();
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(page.getByRole('button', { name: 'Login / Signup' })).toBeVisible();
});

test('signing out leaves neither the cookie of the web pages nor a trace in the log', async ({
  page,
  context,
}) => {
  const cookie = async () => (await context.cookies()).find(({ name }) => name === 'token');
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await openFromProfile(page, 'API Management');
  await expect(page.frameLocator('iframe').getByText('Signed in as')).toBeVisible();
  // The embedded page comes with the cookie. If there were none here, the later checks for its
  // absence would prove nothing.
  const held = await cookie();
  expect(held).toBeDefined();

  // Opening a second tab must not delete the cookie.
  const other = await context.newPage();
  await other.goto('/');
  await other.getByTestId('tab-HOME').waitFor();
  expect(await cookie()).toBeDefined();
  await other.close();

  // Delays one answer until after the logout. The reload sends the request, so both the delay and
  // the wait for the answer have to be set up before it.
  await sandbox(page, 'answers', { path: 'personal_info', action: 'delay', seconds: 8 });
  const lateAnswer = page.waitForResponse(/personal_info/);
  await page.reload();
  await page.getByTestId('tab-PROFILE').waitFor();
  // Restarting this tab removes the cookie, unlike opening a second one.
  await expect.poll(cookie).toBeUndefined();

  // Puts the cookie back, so that the logout below has one to delete.
  if (held) await context.addCookies([held]);
  // Slows down these requests as well, so that answers may still be outstanding when the person
  // logs out.
  await sandbox(page, 'answers', {
    path: 'accounts/detail',
    action: 'delay',
    seconds: 4,
    times: 9,
  });
  await page.getByTestId('tab-WALLET').click();
  await page.getByTestId('tab-PROFILE').click();
  await page.getByRole('button', { name: 'Logout' }).click();
  await expect(page.getByText('You logout successfully')).toBeVisible();
  await expect.poll(cookie).toBeUndefined();
  // The log is read only after the late answer has come and a batch has had time to be written.
  // Before that, a missing entry would say nothing.
  await lateAnswer;
  // The network log is written in batches, with a delay.
  await page.waitForTimeout(3000);
  const log = await page.evaluate(() => localStorage.getItem('default\\NETWORK_LOGS'));
  expect(log).not.toContain('personal_info');
});
