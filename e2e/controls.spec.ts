/*
 * Checks that controls can be reached with a screen reader and with the keyboard. The first test
 * walks through the main tabs, the settings and some of their pages, and searches each for
 * controls nested in other controls. The second one opens a sheet by keyboard and follows the
 * focus into it and back out.
 */
import { openApp, openFromProfile, signIn } from './steps';
import { expect, type Page, test } from './test';

/**
 * Joined with commas into a single selector, which can be used for searching the page as well as
 * for testing the ancestors of an element.
 */
const CONTROL = [
  'button, a[href], input, textarea, select, [role~="button"]',
  ...['checkbox', 'combobox', 'link', 'menuitem', 'option', 'radio', 'slider', 'switch', 'tab'].map(
    (role) => `[role="${role}"]`,
  ),
].join();

/** Screen readers treat a control as a single element, so controls inside it can't be reached. */
const expectNoneInside = async (page: Page) => {
  const controls = page.locator(CONTROL);
  // evaluateAll doesn't wait, so on a page that is still empty it would find nothing and the check
  // would pass.
  await expect(controls.first()).toBeAttached();
  const inner = await controls.evaluateAll(
    (found, control) =>
      found.flatMap((element) => {
        // The search starts at the parent, because closest also considers the element itself and
        // would report every control.
        const outer = element.parentElement?.closest(control);
        return outer ? [`${element.outerHTML.slice(0, 200)} in ${outer.textContent}`] : [];
      }),
    CONTROL,
  );
  // Comparing with an empty list, rather than a count, makes a failure print the nested elements.
  expect(inner).toEqual([]);
};

test('no control stands inside another one, and the star of a market beside its row', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  for (const tab of ['HOME', 'WALLET', 'TRADE', 'MARKETS']) {
    await page.getByTestId(`tab-${tab}`).click();
    await page.waitForLoadState('networkidle');
    await expectNoneInside(page);
  }

  const star = page.getByRole('switch', { name: 'Favorites: ETH' }).last();
  await expect(star).toHaveAttribute('aria-checked', 'false');
  await star.click();
  await expect(star).toHaveAttribute('aria-checked', 'true');

  await openFromProfile(page, 'Settings');
  await expectNoneInside(page);
  for (const row of [/^Language/, /^Default Page/, /Confirmation Limit/]) {
    await page.getByRole('button', { name: row }).click();
    // The options of a page are radios or checkboxes. Waiting for one of them keeps the check from
    // running on the settings behind.
    await expect(page.getByRole('radio').or(page.getByRole('checkbox')).last()).toBeVisible();
    await expectNoneInside(page);
    await page.goBack();
  }
});

test('the sheet of markets has the keyboard to itself, and closes on Escape', async ({ page }) => {
  await openApp(page, 'EN');
  await page.getByTestId('tab-MARKETS').click();
  const opener = page.getByRole('button', { name: 'Search Markets' }).last();
  await opener.press('Enter');
  const sheet = page.getByRole('dialog', { name: 'Select Market' });
  await expect(sheet).toBeVisible();
  for (let stop = 0; stop < 5; stop += 1) {
    await page.keyboard.press('Tab');
    // Exactly one focused element inside the sheet after each Tab means that the focus has not
    // slipped to the page below.
    await expect(sheet.locator(':focus')).toHaveCount(1);
  }
  await page.keyboard.press('Escape');
  await expect(sheet).toBeHidden();
  await expect(opener).toBeFocused();
});
