import common from '../src/locales/en/common';
import { neverIdle, openApp, openFromProfile, sandbox, signIn, tapTwice } from './steps';
import { expect, test } from './test';

/** Milliseconds between two taps: just long enough to render the result of the first one. */
const DOUBLE_TAP = 250;

// Order books are rarely published, so that displayed prices stay the same while a test uses them.
test.beforeEach(({ page }) => sandbox(page, 'tempo', { perSecond: 0.01 }));

test('a second tap presses nothing on the page, the link or the menu that the first one opens', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await signIn(page, 'cards');
  await sandbox(page, 'people/cards', { authenticator: true });
  await page.reload();
  await page.getByTestId('tab-HOME').click();
  const search = page.getByRole('button', { name: common.marketSearch }).first();
  await search.click({ trial: true });
  const { x, y, width, height } = await search.evaluate((field) =>
    field.getBoundingClientRect().toJSON(),
  );
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  await tap();
  await page.waitForTimeout(150);
  await tap();
  // The search field of the new page keeps the focus, so that the keyboard stays open.
  await expect(page.getByRole('textbox', { name: common.marketSearch })).toBeFocused();
  await page.goBack();

  await page.getByTestId('tab-PROFILE').click();
  await tapTwice(page.getByRole('button', { name: 'Settings', exact: true }), DOUBLE_TAP);
  const theme = page.getByText('Dark Theme');
  await expect(theme).toBeInViewport();
  // By now, a page opened by the second tap would be displayed.
  await page.waitForTimeout(500);
  await expect(theme).toBeInViewport();
  await page.goBack();

  await page.getByTestId('tab-MARKETS').click();
  await page.getByTestId('market-row').filter({ visible: true }).first().click();
  // On the page behind, the search button is at the position of the Back button.
  await tapTwice(page.getByRole('button', { name: 'Back', exact: true }), DOUBLE_TAP);
  await page.waitForTimeout(500);
  await expect(page.getByTestId('tab-MARKETS')).toBeVisible();
  await expect(page.getByPlaceholder('Search...')).toBeHidden();

  await openFromProfile(page, 'Security');
  // Replaces `window.open`: behind a newly opened page, this page's timers would be slower and the
  // pause between the taps longer.
  const opened = await page.evaluateHandle(() => {
    const pages: unknown[] = [];
    window.open = (address) => {
      pages.push(address);
      return window;
    };
    return pages;
  });
  await tapTwice(page.getByRole('button', { name: 'Sorvena Security' }), DOUBLE_TAP);
  expect(await opened.jsonValue()).toHaveLength(1);

  await page.getByRole('button', { name: 'Address Management' }).click();
  await tapTwice(page.getByRole('button', { name: 'More' }).first(), DOUBLE_TAP);
  await page.waitForTimeout(500);
  await expect(page.getByRole('menu')).toBeVisible();
});

test('a second tap never confirms what the first one asks to see', async ({ page }) => {
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await page.getByText('Convert Currency').click();
  await page.getByLabel('Convert From:').fill('5000000');
  await expect(page.getByLabel('Convert To:')).toHaveValue(/\d/);
  const confirmed: string[] = [];
  page.on('request', (request) => {
    if (request.url().includes('conversion/verify')) confirmed.push(request.url());
  });
  // After 500 ms, the sheet's own button is at the position of the first tap.
  await tapTwice(page.getByRole('button', { name: 'Final Conversion Review' }), 500);
  await expect(page.getByRole('dialog').getByRole('button', { name: /^Convert \(/ })).toBeEnabled();
  expect(confirmed).toEqual([]);
});

/** Waits until the element moves, taps its old position and returns the text that was hit there. */
const tapWhenMoved = async (element: Element) => {
  const { x, y, width, height } = element.getBoundingClientRect();
  const frame = () => new Promise(requestAnimationFrame);
  while (element.getBoundingClientRect().y === y) await frame();
  await new Promise((resolve) => setTimeout(resolve, 100));
  const hit = document.elementFromPoint(x + width / 2, y + height / 2);
  if (hit instanceof HTMLElement) hit.click();
  return hit?.textContent;
};

test('an order that moves under the finger is not cancelled, but one after another is', async ({
  page,
}) => {
  await neverIdle(page);
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await page.getByTestId('tab-TRADE').click();
  const openOrders = (count: number) => page.getByRole('tab', { name: `Open orders (${count})` });
  for (const [index, price] of ['840000', '700000', '690000'].entries()) {
    await page.getByTestId('order-price').fill(price);
    await page.getByTestId('order-amount').fill('10');
    await page.getByTestId('submit-BUY').click();
    await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
    await expect(openOrders(index + 1)).toBeVisible();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  // At the end of the page, removing a row moves the rows above it down.
  const cancel = page.getByRole('button', { name: 'Cancel', exact: true });
  await cancel.last().hover();
  await page.mouse.wheel(0, 5000);
  await cancel.nth(1).click({ trial: true });
  const hit = cancel.nth(1).evaluate(tapWhenMoved);
  await sandbox(page, 'price', { pairId: 11, price: 800_000 });
  expect(await hit).toBe('Cancel');
  await page.waitForTimeout(1000);
  await expect(openOrders(2)).toBeVisible();

  // The list is refetched slowly after the first cancellation, and still contains both orders.
  await sandbox(page, 'answers', { path: 'main-orders3', action: 'delay', seconds: 4, times: 2 });
  await cancel.first().click();
  await expect(page.getByTestId('snackbar')).toContainText(common.messages.cancelOrder);
  await cancel.and(page.locator(':not([aria-disabled="true"])')).last().click();
  await expect(openOrders(0)).toBeVisible();
});
