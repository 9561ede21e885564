import commonEn from '../src/locales/en/common';
import isolatedEn from '../src/locales/en/isolatedMargin';
import tradeEn from '../src/locales/en/trade';
import commonFa from '../src/locales/fa/common';
import isolatedFa from '../src/locales/fa/isolatedMargin';
import { closeSnackbar, openApp, sandbox, signIn, tapTwice } from './steps';
import { expect, type Page, test } from './test';

const TEXTS = {
  EN: { common: commonEn, isolated: isolatedEn },
  FA: { common: commonFa, isolated: isolatedFa },
};

// Order books are rarely published, so that displayed prices stay the same while a test uses them.
test.beforeEach(({ page }) => sandbox(page, 'tempo', { perSecond: 0.1 }));

const openTab = async (page: Page, lang: 'EN' | 'FA') => {
  // The exchange refuses guests the limits, so the app has to request them again after the sign-in.
  await sandbox(page, 'answers', { path: 'margins/config', action: 'refuse' });
  await openApp(page, lang);
  await signIn(page, 'cards');
  await page.getByTestId('tab-TRADE').click();
  const { common, isolated } = TEXTS[lang];
  const product = page.getByRole('tab', { name: common.isolatedMargin });
  const dialog = page.getByRole('dialog');
  // The second tap hits the sheet's backdrop, and must not reject the disclaimer.
  await tapTwice(product, 300);
  await dialog.getByRole('checkbox').click();
  await dialog.getByRole('button', { name: common.disclaimer.confirm }).click();
  await expect(dialog).toHaveCount(0);
  await expect(page.getByText('20X', { exact: true }).last()).toBeVisible();
  const card = page.getByTestId(/^position-\d+$/);
  return {
    common,
    isolated,
    dialog,
    card,
    fund: page.getByTestId('position-fund'),
    press: (name: string) => dialog.getByRole('button', { name, exact: true }).click(),
    /** A button in the position's card; it ignores presses until the card has stopped moving. */
    inCard: (name: string) =>
      card
        .locator('[role~="button"]:not([aria-disabled="true"])')
        .filter({ has: page.getByText(name, { exact: true }) }),
    expectOpen: (count: number) =>
      expect(
        page.getByRole('tab', {
          name: common.openPositionsCount.replace('{{count}}', String(count)),
        }),
      ).toBeVisible(),
    /** The amount next to a label in the open sheet. */
    amountOf: async (label: string) => {
      const row = dialog
        .getByText(`${label}:`, { exact: true })
        .locator('xpath=ancestor::*[contains(., "≈")][1]');
      return BigInt(/\d[\d,]*/.exec(await row.innerText())?.[0].replace(/,/g, '') ?? 0);
    },
  };
};

/* Long and short positions use the same sheets, so each side is tested in one language only. */

test('a long is opened, grows, has its prices edited and is closed at market', async ({ page }) => {
  const tab = await openTab(page, 'EN');
  const { common, isolated, dialog, card, fund } = tab;
  await expect(fund).toContainText('850,000,000');

  // Sets a leverage and a stop loss, and compares the confirmation with amounts calculated by hand.
  await page.getByTestId('position-leverage').click();
  await dialog.getByRole('textbox', { name: isolated.margin }).fill('4');
  await tab.press(common.buttons.confirm);
  await page.getByTestId('position-guarantee').fill('10000000');
  await page.getByTestId('position-optionals').click();
  await dialog.getByRole('switch', { name: isolated.stopLoss }).click();
  await page.getByTestId('optional-stopLoss').fill('1');
  await tab.press(isolated.confirmChanges);
  await expect(dialog.getByText(isolated.errors.longLiquidPriceSl)).toBeVisible();
  await page.getByTestId('optional-stopLoss').fill('950000');
  await tab.press(isolated.confirmChanges);
  await page.getByTestId('position-submit').click();
  const price = await tab.amountOf(isolated.buyPrice);
  expect(await tab.amountOf(isolated.totalOrderValue)).toBe(40_000_000n);
  // The liquidation price for leverage 4 and ratio 1.02: (4 × 1.025 − 1) × 1.003 ÷ 4 of the price.
  expect(await tab.amountOf(isolated.liquidPrice)).toBe((price * 777_325n) / 1_000_000n);
  const opening = page.waitForRequest(
    (request) => request.method() === 'POST' && request.url().includes('/bot/v2/bots'),
  );
  await tab.press(isolated.openLong);
  expect((await opening).postDataJSON()).toEqual({
    initial_funds: { 2: '10000000' },
    strat_config: { leverage: 4, order_side: 'buy', pair_id: 11, stoploss_price: 950_000 },
    strat_type: 'ISOLATED_MARGIN',
  });
  await tab.expectOpen(1);
  await expect(fund).toContainText('840,000,000');
  await expect(card).toContainText('950,000');
  await expect(card).toContainText('4X');

  // A failed refresh keeps the position that is displayed.
  await sandbox(page, 'answers', { path: 'margins/paginated', action: 'gateway' });
  const failed = page.waitForResponse((answer) => answer.url().includes('margins/paginated'));
  const refresh = page.getByRole('button', { name: 'Refresh' });
  await refresh.click();
  expect((await failed).status()).toBe(504);
  // The button is a spinner until the failure is rendered. The app soon repeats the request, so the
  // test must not wait for the position.
  await refresh.waitFor();
  expect(await card.allInnerTexts()).toEqual([expect.stringContaining('10,000,000')]);

  await sandbox(page, 'price', { pairId: 11, percent: 10 });
  await card.getByText(common.details, { exact: true }).click();
  await page.getByTestId('add-guarantee').click();
  await page.getByTestId('guarantee-amount').fill('5000000');
  await tab.press(isolated.adjustMargin.confirm);
  await expect(card).toContainText('15,000,000');

  // Adding margin does not increase the value of the order.
  await card.getByText(common.details, { exact: true }).click();
  const orderValue = page
    .getByText(`${isolated.totalOrderValue}:`, { exact: true })
    .last()
    .locator('xpath=ancestor::*[contains(., "≈")][1]');
  await expect(orderValue).toContainText('40,000,000');
  await closeSnackbar(page);
  await page.getByRole('button', { name: 'Close', exact: true }).first().click();

  await tab.inCard(common.buttons.edit).click();
  await dialog.getByRole('switch', { name: isolated.takeProfit }).click();
  await page.getByTestId('optional-takeProfit').fill('1900000');
  // After a refused request, the entered prices are still in the form.
  await sandbox(page, 'answers', { path: '/bot/v2/margins/', method: 'PATCH', action: 'refuse' });
  await tab.press(isolated.confirmChanges);
  await expect(page.getByText('Refused by the sandbox')).toBeVisible();
  const change = page.waitForRequest((request) => request.method() === 'PATCH');
  await tab.press(isolated.confirmChanges);
  // No close price: an open position has none to edit.
  expect((await change).postDataJSON()).toEqual({
    stoploss_price: 950_000,
    takeprofit_price: 1_900_000,
  });
  await expect(card).toContainText('1,900,000');
  // A new take profit keeps the stop loss.
  await expect(card).toContainText('950,000');
  // At the higher price the profit is in the millions; a loss would have a minus sign.
  await expect(card).toContainText(/%\d,\d{3},\d{3}IRR/);

  await tab.inCard(isolated.closePosition).click();
  await page.getByTestId('close-confirm').click();
  await tab.expectOpen(0);
});

test('a short is closed at a limit when the market comes to it, and shared', async ({ page }) => {
  test.slow();
  const tab = await openTab(page, 'FA');
  const { common, isolated, dialog, card, fund } = tab;
  // The new position is displayed even if its response is lost and the closed ones were selected.
  await page.getByRole('tab', { name: common.closedPositions }).click();
  await sandbox(page, 'answers', { path: '/bot/v2/bots', method: 'POST', action: 'lose' });
  await page.getByRole('button', { name: isolated.short, exact: true }).click();
  await page.getByTestId('position-guarantee').fill('10000000');
  await page.getByTestId('position-submit').click();
  const price = await tab.amountOf(isolated.sellPrice);
  // The liquidation price for leverage 5 and ratio 1.02: 6 ÷ 5 × 0.999 ÷ 1.021 of the price.
  expect(await tab.amountOf(isolated.liquidPrice)).toBe((price * 11_988n) / 10_210n);
  await tab.press(isolated.openShort);
  await tab.expectOpen(1);
  await tab.inCard(isolated.closePosition).click();
  await dialog.getByRole('switch').click();
  await page.getByTestId('close-confirm').click();
  await expect(dialog.getByText(isolated.errors.required)).toBeVisible();
  await page.getByTestId('close-price').fill('1000000');
  await expect(dialog.getByText(isolated.errors.required)).toBeHidden();

  // If the exchange refuses the limit price, the position stays open.
  const refusal = { action: 'refuse', description: 'No limit' };
  await sandbox(page, 'answers', { path: '/bot/v2/margins/', method: 'PATCH', ...refusal });
  await page.getByTestId('close-confirm').click();
  await expect(page.getByTestId('snackbar')).toContainText('No limit');
  await expect(page.getByTestId('app-loading')).toBeHidden();
  expect(await page.getByText(isolated.close.success).count()).toBe(0);

  // If the close request is lost, the app removes the limit price, also after a restart: an open
  // position does not show it.
  await sandbox(page, 'answers', { path: '/bot/v2/bots/', method: 'DELETE', action: 'gateway' });
  const restored = page.waitForResponse(
    (answer) => answer.request().postDataJSON()?.user_close_price === null,
  );
  await page.getByTestId('close-confirm').click();
  await expect(page.getByText(common.messages.outcomeUnknown)).toBeVisible();
  await expect(page.getByTestId('app-loading')).toBeHidden();
  await page.reload();
  expect((await restored).status()).toBe(200);
  await page.getByTestId('tab-TRADE').click();
  await page.getByRole('tab', { name: common.isolatedMargin }).click();
  await tab.inCard(isolated.closePosition).click();
  await dialog.getByRole('switch').click();
  await page.getByTestId('close-price').fill('1000000');
  await page.getByTestId('close-confirm').click();
  await expect(card).toContainText(isolated.statusText.CLOSE_PENDING);
  await expect(fund).toContainText('840,000,000');
  await sandbox(page, 'price', { pairId: 11, percent: -10 });
  // The exchange has closed the position, and the form displays the returned money.
  await expect(fund).toContainText(/85\d,\d{3},\d{3}/, { timeout: 30_000 });
  await page.getByRole('tab', { name: common.closedPositions }).click();
  await expect(card).toHaveCount(1);

  await tab.inCard(isolated.share.share).click();
  const picture = page.waitForEvent('download');
  await tab.press(isolated.share.shareImage);
  expect((await picture).suggestedFilename()).toBe('isolated-margin-USDT-IRR.png');
});

test('a price meant for the order that opens a position never limits the one that closes it', async ({
  page,
}) => {
  const tab = await openTab(page, 'EN');
  const { common, isolated, dialog, card } = tab;
  await page.getByTestId('position-guarantee').fill('10000000');
  await page.getByTestId('position-optionals').click();
  await dialog.getByRole('switch', { name: isolated.maxBuyPrice }).click();
  await page.getByTestId('optional-constraintPrice').fill('900000');
  await tab.press(isolated.confirmChanges);
  await page.getByTestId('position-submit').click();
  await tab.press(isolated.openLong);
  await expect(card).toContainText(isolated.statusText.OPEN_PENDING);

  await tab.inCard(common.buttons.edit).click();
  await page.getByTestId('optional-constraintPrice').fill('910000');
  await sandbox(page, 'price', { pairId: 11, percent: -20 });
  await expect(page.getByTestId('optional-constraintPrice')).toBeHidden({ timeout: 30_000 });
  const change = page.waitForRequest((request) => request.method() === 'PATCH');
  await tab.press(isolated.confirmChanges);
  expect((await change).postDataJSON()).toEqual({ stoploss_price: null, takeprofit_price: null });

  // The form's leverage is above the maximum of this market.
  await page.getByRole('button', { name: 'USDT / IRR' }).click();
  await dialog.getByRole('button', { name: /^TRX 3X TRX IRR/ }).click();
  await page.getByRole('button', { name: 'TRX / IRR' }).waitFor();
  await page.getByRole('checkbox', { name: tradeEn.hideOtherMarkets }).click();

  // The next position is added above the first one without moving the form.
  const field = page.getByTestId('position-guarantee');
  await field.fill('10000000');
  await page.getByTestId('position-submit').click();
  const place = await field.boundingBox();
  await tab.press(isolated.openLong);
  await expect(card).toHaveCount(2);
  expect(await field.boundingBox()).toEqual(place);
  await expect(card.filter({ hasText: 'TRX' })).toContainText('3X');
});
