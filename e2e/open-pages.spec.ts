/*
 * Checks pages of the app that are already open when something changes around them: another tab
 * signs in or out, a session ends, the browser keeps a page for going back, or script files are
 * replaced, late or wrong. Tabs that must affect each other are opened in one browser context,
 * where they share storage. Restarts are recognised by counting `load` events, by a mark on
 * `window`, or by what the page shows afterwards. Listeners and routes are set up before the
 * action that they observe.
 */
import { openApp, openFromProfile, passSignIn, sandbox, signIn } from './steps';
import { expect, type Page, test } from './test';

// By default, Playwright turns off the browser's cache for going back and forward.
test.use({
  // Keeps the configured launch options and replaces `ignoreDefaultArgs` alone. Launch options
  // need a worker of their own, so this has to stay at the top level of the file, outside any
  // `describe`.
  launchOptions: async ({ launchOptions }, use) =>
    use({ ...launchOptions, ignoreDefaultArgs: ['--disable-back-forward-cache'] }),
});

/**
 * The name may stand in several places, and an expectation on more than one match would fail,
 * hence `first()`.
 */
const person = (page: Page, name: string) => page.getByText(name).first();
const SARA = 'سارا محمدی';

/**
 * Waits for the login button first: on a page that is still empty, a count of zero names would
 * pass too early. The count includes hidden elements.
 */
const expectGuest = async (page: Page) => {
  await expect(page.getByRole('button', { name: 'Login / Signup' })).toBeVisible();
  await expect(page.getByText(SARA)).toHaveCount(0);
};

test('every open tab follows who signs in, changes the account or signs out, once', async ({
  page,
  context,
}) => {
  await openApp(page, 'EN');
  const other = await context.newPage();
  await other.goto('/');
  await expectGuest(other);
  let starts = 0;
  // Added after the first load of the tab, so only restarts count: one for signing in and one for
  // signing out make 2. The pause before the comparison gives a superfluous third one time to
  // happen.
  other.on('load', () => {
    starts += 1;
  });

  await signIn(page, 'verified');
  await expect(person(other, SARA)).toBeVisible();

  await page.getByTestId('tab-PROFILE').click();
  await page.getByRole('button', { name: 'Logout' }).click();
  await expect(page.getByText('You logout successfully')).toBeVisible();
  await expectGuest(other);
  await page.waitForTimeout(2000);
  expect(starts).toBe(2);
});

/** Blocks `storage` events, as in a suspended tab that does not hear of changes in other tabs. */
const deafen = (page: Page) =>
  page.addInitScript(() => {
    // An init script runs before the page's own scripts, so this listener is registered first and
    // can keep the event from all later ones on `window`.
    window.addEventListener('storage', (event) => event.stopImmediatePropagation(), true);
  });

test('a tab that has slept signs out its own person only, and loses only its own session', async ({
  page,
  context,
}) => {
  await openApp(page, 'EN');
  await signIn(page, 'cards');
  const old = await context.newPage();
  // Has to come before `goto`, since init scripts affect only later navigations.
  await deafen(old);
  await old.goto('/');
  await old.getByTestId('tab-PROFILE').click();
  // The tab must have loaded the account `cards` before the other tab moves on, or it would not be
  // out of date.
  await old.getByRole('button', { name: 'Logout' }).waitFor();

  await openFromProfile(page, 'Account Management');
  await page.getByRole('button', { name: 'Add New Account' }).click();
  await passSignIn(page, 'verified');

  // This tab still shows `cards`, while `verified` has become the current account. Logging out
  // must remove SV100007, which the tab shows, and leave SV100002 signed in.
  await old.getByRole('button', { name: 'Logout' }).click();
  await expect(person(old, SARA)).toBeVisible();
  await page.reload();
  await expect(person(page, SARA)).toBeVisible();
  await openFromProfile(page, 'Account Management');
  await expect(page.getByTestId('account-SV100002')).toContainText('Current Account');
  await expect(page.getByTestId('account-SV100007')).toHaveCount(0);

  await page.getByRole('button', { name: 'Add New Account' }).click();
  await passSignIn(page, 'cards');
  // Now the roles are reversed: `cards` is current again, and the old tab still belongs to
  // `verified`, whose sessions end here. Opening the wallet there must drop SV100002 and spare
  // SV100007.
  await sandbox(page, 'people/verified/end-sessions');
  await old.getByTestId('tab-WALLET').click();
  await expect(old.getByTestId('tab-HOME')).toHaveAttribute('aria-selected', 'true');
  await page.reload();
  await openFromProfile(page, 'Account Management');
  await expect(page.getByTestId('account-SV100007')).toContainText('Current Account');
  await expect(page.getByTestId('account-SV100002')).toHaveCount(0);
});

test('a page that the browser has kept starts anew when somebody comes back to it', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await page.evaluate(() => {
    // The mark lives as long as this document does, while `sessionStorage` survives a restart.
    // Together, 'kept' being 'true' and the mark being gone show that the browser did restore the
    // old page and that the app then loaded a new one.
    Object.assign(window, { isKept: true });
    addEventListener('pageshow', ({ persisted }) => {
      sessionStorage.setItem('kept', String(persisted));
    });
  });
  await page.goto('/sandbox');
  await page.evaluate(() => history.back());
  await expect(person(page, SARA)).toBeVisible();
  expect(await page.evaluate(() => sessionStorage.getItem('kept'))).toBe('true');
  expect(await page.evaluate(() => 'isKept' in window)).toBe(false);
});

test('a page whose files a new build has replaced starts anew, in the language just chosen', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await openFromProfile(page, 'Settings');
  await page.getByText('Language').click();

  // While this is true, script files are answered with 404, as if they had been deleted. A
  // navigation to the home page sets it to false.
  let isReplaced = true;
  await page.route('**/_expo/**', (route) =>
    isReplaced ? route.fulfill({ status: 404 }) : route.continue(),
  );
  await page.route('/', async (route) => {
    const response = await route.fetch();
    // Gives the scripts new addresses, as a new build would: `a.js"` becomes `a.js?new"`. A plain
    // fetch of the page gets this text too, but does not end the 404 answers.
    const body = (await response.text()).replaceAll('.js"', '.js?new"');
    if (route.request().isNavigationRequest()) isReplaced = false;
    await route.fulfill({ response, body });
  });
  await page.getByText('Persian').click();
  await expect(page.getByRole('button', { name: 'ورود / ثبت‌نام' })).toBeVisible();
});

test('leaving the page before the other language has loaded cancels the change', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await openFromProfile(page, 'Settings');
  await page.getByText('Language').click();
  // A promise runs its callback at once, so `send` already holds the real function when the route
  // is set up. Requests for files then wait until `send()` is called.
  let send = () => {};
  const maySend = new Promise<void>((resolve) => {
    send = resolve;
  });
  await page.route('**/_expo/**', async (route) => {
    await maySend;
    await route.continue();
  });
  const request = page.waitForRequest('**/_expo/**');
  await page.getByText('Persian').click();
  // Going back must happen while the file is on its way, so the request has to be seen first.
  await request;
  await page.goBack();
  const loaded = page.waitForResponse('**/_expo/**');
  send();
  await loaded;
  // A change would restart the app, which then opens on the home page.
  await page.waitForTimeout(1000);
  await expect(page.getByRole('button', { name: /^Language English/ })).toBeVisible();
});

test('a page in place of the file of the other language leaves the app in the old one', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await openFromProfile(page, 'Settings');
  await page.getByText('Language').click();
  let file = '';
  let answers = 0;
  await page.route('**/_expo/**', async (route) => {
    // The first file requested after the click is taken for that of the other language. Requests
    // for other files pass through, so the app itself can still restart.
    file ||= route.request().url();
    if (route.request().url() !== file) return route.continue();
    answers += 1;
    await route.fulfill({ contentType: 'text/html', body: '<!doctype html><p>Sorry</p>' });
  });
  await page.getByText('Persian').click();
  // The app restarts to request the file once more, and again to return to the old language.
  await expect.poll(() => answers).toBe(2);
  // The second round reloads the page, which shows that the old language was also stored and the
  // bad file is not tried again at the next start.
  for (const isReload of [false, true]) {
    if (isReload) await page.reload();
    await expect(page.getByRole('button', { name: 'Login / Signup' })).toBeVisible();
  }
});

test('two back presses on the home page lead to the page before the app, also after a link', async ({
  page,
}) => {
  await page.goto('/blog');
  const before = page.url();
  await openApp(page, 'EN');
  await page.getByTestId('tab-MARKETS').click();
  await page.goto('/#/app/markets/2');
  await expect(page.getByTestId('tab-TRADE')).toHaveAttribute('aria-selected', 'true');
  await page.getByTestId('tab-HOME').click();
  // The Markets and Trade pages visited before must not come up again: the first step back brings
  // the notice, and the second reaches the address stored in `before`.
  await page.goBack();
  await expect(page.getByText('To exit, click the back button again')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(before);
});
