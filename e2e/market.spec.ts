/*
 * Drives the market pages in a browser: finding, sorting and filtering markets, one market with
 * its book, trades and chart, and the way back between pages. Each test opens the app in English
 * for itself. Those that need one particular market mostly go through `findMarket`, which leaves
 * the page on it. Prices are changed in the sandbox, outside the page, so the tests wait for the
 * page to catch up instead of reading it once.
 */
import type { WebSocket } from '@playwright/test';
import { openApp, sandbox, signIn } from './steps';
import { expect, type Page, test } from './test';

/**
 * The sandbox takes prices by pair id, while the page is searched by symbol; this id belongs to
 * the row that `findMarket(page, 'USDT')` clicks.
 */
const TETHER_RIAL = 11;

/**
 * The search may also list the coin against other currencies, so the filter picks the rial row:
 * 'LTC' clicks the row that contains 'LTCIRR'. The click needs exactly one such row.
 */
const findMarket = async (page: Page, symbol: string) => {
  await page.getByTestId('tab-MARKETS').click();
  await page.getByRole('button', { name: 'Search Markets' }).click();
  await page.getByPlaceholder('Search...').fill(symbol);
  await page
    .getByTestId('market-row')
    .filter({ hasText: `${symbol}IRR` })
    .click();
};

/** A websocket that the sandbox cuts immediately receives no frames. */
const hasAnswered = (line: WebSocket) =>
  line.waitForEvent('framereceived').then(
    () => true,
    () => false,
  );

test('a live book goes on after the line was lost, and leads to an order', async ({ page }) => {
  await openApp(page, 'EN');
  await findMarket(page, 'USDT');
  const move = (price: number) => sandbox(page, 'price', { pairId: TETHER_RIAL, price });
  /** Waits until both sides of the order book are close to the new price. */
  const expectBook = (prices: RegExp, timeout?: number) =>
    expect.poll(() => page.getByText(prices).count(), { timeout }).toBeGreaterThan(5);

  // At 2,000,000 the pattern counts texts from 1,900,000 to 2,099,999, so prices on both sides
  // qualify. At least six must be shown.
  await move(2_000_000);
  await expectBook(/^(1,9|2,0)\d\d,\d{3}$/);

  // Listening starts before the line is cut, so that no new socket is missed. A socket that closes
  // without a frame makes the predicate false, and the wait goes on to the next one.
  const lineIsBack = page.waitForEvent('websocket', { predicate: hasAnswered });
  await sandbox(page, 'line', { seconds: 2 });
  await move(3_000_000);
  await expectBook(/^(2,9|3,0)\d\d,\d{3}$/);
  await lineIsBack;
  await move(4_000_000);
  // Less than the polling interval, so the new prices must have arrived through the websocket.
  await expectBook(/^(3,9|4,0)\d\d,\d{3}$/, 10_000);

  await page.getByRole('tab', { name: 'Last Trades' }).click();
  await expect(page.getByText(/^\d\d:\d\d:\d\d$/).first()).toBeVisible();
  // `pressed: true` matches by the button's pressed state, so the next check passes once Sell is
  // the chosen side, not merely when such a button exists.
  await page.getByRole('button', { name: 'Sell', exact: true }).click();
  await expect(page.getByRole('button', { name: 'Sell', pressed: true })).toBeVisible();
});

test('a new order of markets is shown from its first row', async ({ page }) => {
  await openApp(page, 'EN');
  await page.getByTestId('tab-MARKETS').click();
  const rows = page.locator('[data-testid="market-row"]:visible');
  const bitcoin = rows.filter({ hasText: '(BTC)' });
  await expect(bitcoin).toBeInViewport();
  // Moves the first rows out of sight. Without the check that follows, the last expectation could
  // pass on a list that had never been scrolled.
  await rows.filter({ hasText: '(TRX)' }).evaluate((row) => row.scrollIntoView());
  await expect(bitcoin).not.toBeInViewport();
  await page.getByRole('button', { name: 'Last Price' }).click();
  await expect(bitcoin).toBeInViewport();
});

test('a list keeps its place while another page lies over it', async ({ page }) => {
  await openApp(page, 'EN');
  await page.getByTestId('tab-MARKETS').click();
  const row = page.locator('[data-testid="market-row"]:visible', { hasText: '(TRX)' });
  await row.evaluate((element) => element.scrollIntoView());
  // The box is measured from the viewport, so an equal box after going back means an equal scroll
  // position. It is polled because the page may need a moment to return.
  const place = await row.boundingBox();
  await row.click();
  await expect(page.getByRole('tab', { name: 'Orderbook' })).toBeVisible();
  await page.goBack();
  await expect.poll(() => row.boundingBox()).toEqual(place);
});

test('markets are filtered by the coins one owns, and searched from Home', async ({ page }) => {
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  const rows = page.locator('[data-testid="market-row"]:visible');
  await page.getByTestId('tab-MARKETS').click();
  // Seeing XRP before the filter is set proves that the filter hides it later, and that it was not
  // simply absent.
  await expect(rows.filter({ hasText: '(XRP)' })).toBeVisible();
  await page.getByRole('tab', { name: 'Assets' }).click();
  await expect(rows.filter({ hasText: '(XRP)' })).toBeHidden();
  await expect(rows.filter({ hasText: '(BTC)' })).toBeVisible();

  await page.getByTestId('tab-HOME').click();
  await page.getByRole('button', { name: 'Search Markets' }).click();
  await page.getByPlaceholder('Search Markets').fill('LTC');
  await expect(rows).toHaveCount(2);
  await page.getByRole('tab', { name: 'Tether' }).click();
  await expect(rows).toHaveCount(1);
  // A click on a locator fails if several elements match, so the Tether tab must first have cut
  // the two LTC rows down to one.
  await rows.click();
  await expect(page.getByRole('button', { name: 'LTC / USDT' })).toBeVisible();
});

test('a risky market asks its questions once', async ({ page }) => {
  await openApp(page, 'EN');
  await findMarket(page, 'FLOKI');
  const statement = page.getByRole('dialog', { name: 'Risk Statement' });
  const confirm = statement.getByRole('button', { name: 'Confirm' });
  // Both numbers count from zero. The second question decides here: its choice 0 keeps Confirm
  // disabled, and its choice 1 enables it.
  const choose = (question: number, choice: number) =>
    statement.getByRole('radiogroup').nth(question).getByRole('radio').nth(choice).click();

  await choose(0, 0);
  await choose(1, 0);
  await expect(confirm).toBeDisabled();
  await choose(1, 1);
  await confirm.click();
  await expect(statement).toBeHidden();

  await page.goBack();
  await findMarket(page, 'FLOKI');
  await expect(page.getByRole('tab', { name: 'Orderbook' })).toBeVisible();
  // `toBeHidden` passes at once when no dialog exists, so a dialog that opens late would be missed
  // without this pause.
  await page.waitForTimeout(1500);
  await expect(statement).toBeHidden();
});

test('going back never brings the chart of another market', async ({ page }) => {
  await openApp(page, 'EN');
  await findMarket(page, 'LTC');
  const chart = page.frameLocator('iframe');
  await expect(chart.getByText('LTC / USDT')).toBeVisible();
  await page.getByRole('button', { name: 'LTC / IRR' }).click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^XRP 5X XRP IRR/ })
    .click();
  await expect(chart.getByText('XRP / USDT')).toBeVisible();
  // One step back must reach the list. Changing the market, or loading its chart in the frame, may
  // therefore leave no history entry that leads to LTC again.
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Search Markets' })).toBeVisible();
});

test('a chart fills the screen, and gives it back', async ({ page }) => {
  await openApp(page, 'EN');
  await findMarket(page, 'LTC');
  await page.getByRole('button', { name: 'Full screen' }).click();
  const chart = page.locator('iframe:visible');
  // `last()` allows for several visible frames while the chart grows. The check after it has no
  // `last()`, so by then exactly one may be left.
  await expect
    .poll(() => chart.last().boundingBox())
    .toEqual({ x: 0, y: 0, ...page.viewportSize() });
  await expect(chart.contentFrame().getByText('LTC / USDT')).toBeVisible();
  await page.getByRole('button', { name: 'Leave full screen' }).click();
  await expect(page.getByRole('tab', { name: 'Orderbook' })).toBeVisible();
});

test('two steps back in a hurry are two, and none leaves the app', async ({ page }) => {
  // Puts a page before the app in the history, so that one step too many would really leave the
  // app.
  await page.goto('/blog');
  await openApp(page, 'EN');
  await findMarket(page, 'LTC');
  await expect(page.getByRole('tab', { name: 'Orderbook' })).toBeVisible();
  // Both steps are requested in one call, before the app can react to the first. Two
  // `page.goBack()` calls would wait in between.
  await page.evaluate(() => {
    history.back();
    history.back();
  });
  await expect(page.getByRole('button', { name: 'Search Markets' })).toBeVisible();
});
