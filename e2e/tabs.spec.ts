/*
 * Checks what guests and signed-in users find in the tabs: the tiles, the favourites among them,
 * the language, the theme and the state after signing out. Since covered screens stay in the
 * document, the tests choose between two kinds of check: visible matches for what can be tapped,
 * and a count of zero for what must be gone altogether. Answers from the sandbox are ordered
 * before the step that triggers the request.
 */
import { identifierField, openApp, sandbox, signIn } from './steps';
import { expect, type Page, test } from './test';

/** Screens below the current one stay mounted, so only visible tiles count. */
const tile = (page: Page, name: string) => page.locator(`[data-testid="action-${name}"]:visible`);

test('a guest finds markets and news, and is asked to sign in where that is needed', async ({
  page,
}) => {
  // The app sends two of these requests at the start, and cancels the first.
  await sandbox(page, 'answers', { path: '/ping', action: 'delay', times: 2 });
  // Listens before the app is opened, since the response could otherwise come before the wait
  // begins.
  const isOnline = page.waitForResponse(/\/ping/);
  await openApp(page, 'EN');
  await isOnline;
  // Without waiting, since a message would disappear again.
  expect(await page.getByTestId('snackbar').isVisible()).toBe(false);
  await expect(page.getByText('Sorvena Market')).toBeVisible();
  await expect(page.getByRole('link', { name: 'معامله با تتر' })).toBeVisible();
  await expect(page.getByText('Total Assets Overview')).toBeHidden();

  await tile(page, 'more').click();
  await expect(page.getByRole('heading', { name: 'Help and Support' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Edit' })).toBeHidden();
  // Tiles of the same name can be visible more than once, so one has to be picked; a click on
  // several matches would fail.
  await tile(page, 'spotOrders').last().click();
  await expect(identifierField(page)).toBeVisible();
});

test('nothing turns without end in the pages of a tab that were not opened', async ({ page }) => {
  await openApp(page, 'EN');
  await page.getByTestId('tab-TRADE').click();
  await expect(page.getByTestId('book-row').first()).toBeVisible();
  // Runs inside the page, so it can't use variables of the test. Paused animations and those with
  // a finite number of turns don't count.
  const endless = () =>
    document
      .getAnimations()
      .filter(
        (one) => one.playState === 'running' && one.effect?.getTiming().iterations === Infinity,
      ).length;
  // Polls, because loading indicators may still turn for a moment after the first row is
  // displayed.
  await expect.poll(() => page.evaluate(endless)).toBe(0);
});

test('favourites are saved only when the exchange says so', async ({ page }) => {
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await tile(page, 'more').click();
  await page.getByRole('button', { name: 'Edit' }).click();

  // The favourites are full at this point, so the tile is turned down until another one has made
  // room.
  await tile(page, 'markets').click();
  await expect(page.getByText('please remove some from favorites first')).toBeVisible();
  await tile(page, 'bot').first().click();
  await tile(page, 'markets').click();
  // Two tiles mean that it is now displayed among the favourites as well as in the list of all
  // actions.
  await expect(tile(page, 'markets')).toHaveCount(2);

  const apply = page.getByRole('button', { name: 'Apply Changes' });
  await sandbox(page, 'answers', { path: 'users/favorite-actions', action: 'refuse' });
  await apply.click();
  await expect(page.getByText('Refused by the sandbox')).toBeVisible();
  await expect(tile(page, 'markets')).toHaveCount(2);
  // Only the `get` request fails, so saving succeeds and just the reading afterwards is disturbed.
  // Editing must end all the same.
  await sandbox(page, 'answers', {
    path: 'users/favorite-actions',
    method: 'get',
    action: 'gateway',
  });
  await apply.click();
  await expect(apply).toBeHidden();

  await page.goBack();
  // A click needs exactly one match, so this also shows that the saved favourite is displayed
  // once.
  await tile(page, 'markets').click();
  await expect(page.getByTestId('tab-MARKETS')).toHaveAttribute('aria-selected', 'true');
});

test('language and theme change, and signing out leaves a clean guest', async ({ page }) => {
  await openApp(page);
  await signIn(page, 'verified');
  await expect(page.getByText('سارا محمدی')).toBeVisible();

  await page.getByTestId('tab-PROFILE').click();
  await page.getByRole('button', { name: 'تنظیمات' }).click();
  await page.getByRole('switch', { name: 'حالت تیره' }).click();
  await expect(page.getByRole('switch', { name: 'حالت تیره' })).toHaveAttribute(
    'aria-checked',
    'true',
  );
  // Only the start of the name is fixed, as the button can also name the current language.
  await page.getByRole('button', { name: /^زبان/ }).click();
  await page.getByRole('radio').last().click();

  await expect(page.getByText('Total Assets Overview')).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');
  await page.getByTestId('tab-PROFILE').click();
  await page.getByRole('button', { name: 'Logout' }).click();
  await expect(page.getByText('You logout successfully')).toBeVisible();
  // Counts instead of checking visibility: the name must have left the covered screens too.
  await expect(page.getByText('سارا محمدی')).toHaveCount(0);

  await page.getByTestId('tab-HOME').click();
  await expect(page.getByRole('button', { name: 'Login / Signup' })).toBeVisible();
  await expect(page.getByText('Total Assets Overview')).toHaveCount(0);
  await page.reload();
  // Waits for content first, because the count below would also be zero on a page that is still
  // empty.
  await expect(page.getByText('Sorvena Market')).toBeVisible();
  await expect(page.getByText('Total Assets Overview')).toHaveCount(0);
  // Neither the mobile number nor the first name may remain on the device for the next person who
  // uses it.
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/09120000002|سارا/);
});
