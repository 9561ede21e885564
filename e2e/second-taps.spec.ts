import common from '../src/locales/en/common';
import { openApp, openFromProfile, sandbox, signIn, tapTwice } from './steps';
import { expect, test } from './test';

/** The second tap comes at once, but after what the first one opens is drawn. */
const DOUBLE_TAP = 250;

// Prices stand still while they are read and pressed.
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
  // The keyboard stays in the new page's field.
  await expect(page.getByRole('textbox', { name: common.marketSearch })).toBeFocused();
  await page.goBack();

  await page.getByTestId('tab-PROFILE').click();
  await tapTwice(page.getByRole('button', { name: 'Settings', exact: true }), DOUBLE_TAP);
  const theme = page.getByText('Dark Theme');
  await expect(theme).toBeInViewport();
  // Whatever the second tap has opened would have come by then.
  await page.waitForTimeout(500);
  await expect(theme).toBeInViewport();
  await page.goBack();

  await page.getByTestId('tab-MARKETS').click();
  await page.getByTestId('market-row').filter({ visible: true }).first().click();
  // The search lies under it.
  await tapTwice(page.getByRole('button', { name: 'Back', exact: true }), DOUBLE_TAP);
  await page.waitForTimeout(500);
  await expect(page.getByTestId('tab-MARKETS')).toBeVisible();
  await expect(page.getByPlaceholder('Search...')).toBeHidden();

  await openFromProfile(page, 'Security');
  // A page behind a new one would count the time between the taps slowly: none is opened here.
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
  // By then the sheet's own button lies where the first tap was.
  await tapTwice(page.getByRole('button', { name: 'Final Conversion Review' }), 500);
  await expect(page.getByRole('dialog').getByRole('button', { name: /^Convert \(/ })).toBeEnabled();
  expect(confirmed).toEqual([]);
});

/** Taps where the element lies soon after it has moved away, and tells what was hit. */
const tapWhenMoved = async (element: Element) => {
  const { x, y, width, height } = element.getBoundingClientRect();
  const frame = () => new Promise(requestAnimationFrame);
  while (element.getBoundingClientRect().y === y) await frame();
  await new Promise((resolve) => setTimeout(resolve, 100));
  const hit = document.elementFromPoint(x + width / 2, y + height / 2);
  if (hit instanceof HTMLElement) hit.click();
  return hit?.textContent;
};

test('an order that moves under the finger when another one is filled is not cancelled', async ({
  page,
}) => {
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
  // At the end of the page the rows above a missing one come down.
  const cancel = page.getByRole('button', { name: 'Cancel', exact: true });
  await cancel.last().hover();
  await page.mouse.wheel(0, 5000);
  await cancel.nth(1).click({ trial: true });
  const hit = cancel.nth(1).evaluate(tapWhenMoved);
  await sandbox(page, 'price', { pairId: 11, price: 800_000 });
  expect(await hit).toBe('Cancel');
  await page.waitForTimeout(1000);
  await expect(openOrders(2)).toBeVisible();
});
