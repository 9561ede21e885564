/*
 * Tests lists of orders, trades, margin records and coin deposits in a browser: how they are
 * paged, filtered, updated after a cancellation and exported. Where a test needs orders or trades,
 * callsOf first creates them through the API, and the app is then opened and signed in as the same
 * user, so its first load already includes them. The data therefore has to be posted before
 * openApp. Locators are lazy and are reused before and after a filter, so a check on a filtered
 * list means something only once the unfiltered one has been seen.
 */
import { readFile } from 'node:fs/promises';
import { MAIN, WALLET } from '../sandbox/paths';
import { makePeople, PASSWORD } from '../sandbox/people';
import commonEn from '../src/locales/en/common';
import marginEn from '../src/locales/en/margin';
import ordersEn from '../src/locales/en/orders';
import transactionEn from '../src/locales/en/transaction';
import commonFa from '../src/locales/fa/common';
import ordersFa from '../src/locales/fa/orders';
import { closeSnackbar, neverIdle, openApp, sandbox, signIn } from './steps';
import { expect, type Page, test } from './test';

const TEXTS = {
  EN: {
    common: commonEn,
    orders: ordersEn,
    icons: { orders: 'Orders', filter: 'Filter', export: 'Export', back: 'Back' },
  },
  FA: {
    common: commonFa,
    orders: ordersFa,
    icons: { orders: 'سفارش‌ها', filter: 'فیلتر', export: 'خروجی', back: 'بازگشت' },
  },
};

// 0.01 per second is one update in 100 seconds, so prices hardly move while a test places orders
// and compares texts. It is set before the app opens.
test.beforeEach(({ page }) => sandbox(page, 'tempo', { perSecond: 0.01 }));

/** Calls the API directly, signed in as one of the ready-made users. */
const callsOf = async (page: Page, key: string) => {
  const cell_number = makePeople().find((one) => one.key === key)?.cellNumber;
  const login = await page.request.post(`${MAIN}/auth/v4/login`, {
    data: { cell_number, password: PASSWORD },
  });
  const headers = { Authorization: `Bearer ${(await login.json()).data.token}` };
  return {
    post: (path: string, data: object) => page.request.post(`${MAIN}/${path}`, { headers, data }),
    get: async (path: string, base: string = MAIN) =>
      (await (await page.request.get(`${base}/${path}`, { headers })).json()).data,
  };
};

/** Signs in and opens the orders screen from the trade tab. */
const openOrders = async (page: Page, lang: 'EN' | 'FA') => {
  const { icons, ...texts } = TEXTS[lang];
  // Without exact, a name also matches as a case-insensitive part of a longer one, so 'Orders'
  // could find a button such as 'Open orders'.
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await openApp(page, lang);
  await signIn(page, 'verified');
  await page.getByTestId('tab-TRADE').click();
  await button(icons.orders).click();
  return { ...texts, icons, button };
};

const OPEN_ORDERS = 65;
/** Far below the market price, so that no order is filled. Each order has a different price. */
const LOWEST_PRICE = 20_000;

test('65 open orders are paged to the end past a failure, and two are cancelled', async ({
  page,
}) => {
  const calls = await callsOf(page, 'verified');
  // Awaiting each post keeps the order of creation equal to the order of prices: 20,000 comes
  // first and 20,064 last. The list starts with the last one, so priceOf(0) is at its end.
  for (let i = 0; i < OPEN_ORDERS; i++) {
    const order = { price: LOWEST_PRICE + i, amount: 50, pair_id: 11, type: 'buy' };
    await calls.post('users/me/orders/limit', order);
  }
  const lists = /main-orders3/;
  // The first page passes, while a request with an offset above 0 gets HTTP 200 with status 1 in
  // the body, a failure the app has to read from the content. The route must exist before the
  // screen is opened.
  await page.route(lists, (route) =>
    route.request().postDataJSON().offset > 0
      ? route.fulfill({ json: { status: 1, description: 'Refused' } })
      : route.continue(),
  );
  await neverIdle(page);
  const { common, orders, icons, button } = await openOrders(page, 'FA');
  const openTab = (count: number) =>
    page.getByRole('tab', { name: `${orders.openOrders} (${count})`, exact: true });
  const priceOf = (nth: number) =>
    page.getByText((LOWEST_PRICE + nth).toLocaleString('en'), { exact: true });
  // Scrolls down until the row with this price is on the screen. It never scrolls up, so the
  // target must lie below the current position. The wheel and the short check are repeated
  // together, since one turn may end before the next page has arrived. The mouse is moved over the
  // list first, because wheel events go to what is under it.
  const scrollTo = async (nth: number) => {
    await page.mouse.move(195, 500);
    await expect(async () => {
      await page.mouse.wheel(0, 1500);
      // Rows are rendered early, but the next page is only requested once they are visible.
      await expect(priceOf(nth)).toBeInViewport({ timeout: 300 });
    }).toPass();
  };
  await expect(openTab(OPEN_ORDERS)).toBeVisible();

  // 65 − 30 = 35, the thirtieth row from the top (20,064 down to 20,035). Later pages are still
  // refused, so this row has to come from the first one.
  await scrollTo(OPEN_ORDERS - 30);
  await button(common.buttons.retry).waitFor();
  // The route is removed after the failure is displayed and before the retry, so the repeated
  // request reaches the exchange and the remaining pages can load.
  await page.unroute(lists);
  await button(common.buttons.retry).click();
  await scrollTo(0);
  await expect(page.getByText(common.messages.noMoreRecords)).toBeVisible();
  await priceOf(0).click();
  await button(common.buttons.cancelOrder).click();
  await expect(openTab(OPEN_ORDERS - 1)).toBeVisible();

  // On a busy phone, the user can leave the order's page before the request is sent.
  await closeSnackbar(page);
  await priceOf(1).click();
  await button(common.buttons.cancelOrder).click();
  await button(icons.back).last().click();
  // The message of the first cancellation was closed above, so this text can only belong to the
  // second one.
  await expect(page.getByTestId('snackbar')).toContainText(common.messages.cancelOrder);
  await expect(openTab(OPEN_ORDERS - 2)).toBeVisible();

  await button(icons.filter).click();
  // The click unticks sell and leaves the buys. The 63 remaining orders are all buys, so the
  // filtered list must still page down to its end, which is 20,002 now that two are cancelled.
  await page.getByRole('checkbox', { name: common.sell, exact: true }).click();
  await button(common.buttons.confirm).click();
  await scrollTo(2);
  await button(icons.filter).click();
  await button(common.buttons.clearFilter).click();
  await expect(priceOf(OPEN_ORDERS - 1)).toBeInViewport();
});

test('all orders of a market are listed until the cancelled ones are hidden', async ({ page }) => {
  const { post } = await callsOf(page, 'verified');
  for (const price of [LOWEST_PRICE, LOWEST_PRICE + 1]) {
    const order = { price, amount: 50, pair_id: 11, type: 'buy' };
    const { data } = await (await post('users/me/orders/limit', order)).json();
    // 20,000 is cancelled and 20,001 stays open, so the price tells the state of a row in the list
    // below.
    if (price === LOWEST_PRICE) await post(`users/me/orders/${data.orderId}/cancel`, {});
  }
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await page.getByTestId('tab-MARKETS').click();
  await page.getByRole('button', { name: 'Search Markets' }).click();
  await page.getByPlaceholder('Search...').fill('USDT');
  await page.getByTestId('market-row').filter({ hasText: 'USDTIRR' }).click();
  await page.getByRole('tab', { name: 'Spot Orders' }).click();
  await page.getByRole('button', { name: commonEn.buttons.more }).click();

  const [cancelled, open] = ['20,000', '20,001'].map((price) =>
    page.getByText(price, { exact: true }).last(),
  );
  const hide = page.getByRole('checkbox', { name: 'Hide Cancels' });
  await expect(hide).not.toBeChecked();
  // Seeing the row first matters: toBeHidden would also pass on a list that has not loaded.
  await expect(cancelled).toBeVisible();
  await hide.click();
  await expect(cancelled).toBeHidden();
  await expect(open).toBeVisible();
});

test('trades are narrowed on a screen of their own, and exported as the exchange sent them', async ({
  page,
}) => {
  const calls = await callsOf(page, 'verified');
  await calls.post('users/me/orders/market', { amount: 20, pair_id: 11, type: 'sell' });
  const { common, orders, icons, button } = await openOrders(page, 'EN');
  const trade = page.getByText('20.00', { exact: true });
  await page.getByRole('tab', { name: orders.tradesHistory }).click();
  await expect(trade).toBeVisible();

  await button(icons.filter).click();
  await page.getByRole('checkbox', { name: common.sell, exact: true }).click();
  await button(common.buttons.confirm).click();
  await expect(page.getByText(common.nothingFound)).toBeVisible();
  await button(icons.filter).click();
  await button(common.buttons.clearFilter).click();
  await expect(trade).toBeVisible();

  await button(icons.export).click();
  // Waiting starts before the click, because a download that begins at once would otherwise be
  // missed.
  const [download] = await Promise.all([
    page.waitForEvent('download'),
    button(common.buttons.confirm).click(),
  ]);
  expect(download.suggestedFilename()).toBe('trades-export.csv');
  const saved = await readFile(await download.path(), 'utf8');
  expect(saved).toBe(await calls.get('users/me/export_user_transactions'));
  // Equality alone would also hold for two equally incomplete texts; this line proves that the
  // sale of 20 is in the file.
  expect(saved).toContain('USDT/IRR,sell,20,');
});

test('margin orders are narrowed to a side, and a liquidation tells what each currency was before and after', async ({
  page,
}) => {
  const { get, post } = await callsOf(page, 'margin');
  const [account] = await get('accounts/detail?account_type=CROSS_MARGIN', WALLET);
  // The account id ties both orders to the margin account; the order history of the trade tab must
  // stay empty in spite of them at the end of the test.
  const order = { amount: 50, pair_id: 11, account_id: account.id };
  await post('users/me/orders/limit', { ...order, type: 'buy', price: 700_000 });
  await post('users/me/orders/limit', { ...order, type: 'sell', price: 1_400_000 });
  await openApp(page, 'EN');
  await signIn(page, 'margin');
  await page.getByTestId('tab-WALLET').click();
  await page.getByRole('tab', { name: commonEn.walletTypes.cross_margin, exact: true }).click();
  await page.getByRole('button', { name: 'History', exact: true }).click();

  const { tabs } = transactionEn.margin;
  const prices = page.getByText(/^(700,000|1,400,000)$/).filter({ visible: true });
  await page.getByRole('tab', { name: tabs.liquidationOrders }).click();
  // A list in toHaveText also checks the number of matches: there is exactly one BTC/IRR row, and
  // it is a sale.
  await expect(page.getByRole('button', { name: /^BTC\/IRR/ })).toHaveText([/Sell/]);
  await page.getByRole('tab', { name: tabs.ordersHistory }).click();
  await expect(prices).toHaveCount(2);
  await page.getByRole('button', { name: 'Filter', exact: true }).click();
  await page.getByRole('checkbox', { name: commonEn.sell, exact: true }).click();
  await page.getByRole('button', { name: commonEn.buttons.confirm }).click();
  await expect(prices).toHaveText(['700,000']);

  await page.getByRole('tab', { name: tabs.liquidationHistory }).click();
  await page.getByRole('button', { name: marginEn.liquidation.openDetails }).click();
  const bitcoin = page.getByText('0.02000000', { exact: true });
  await expect(bitcoin).toBeVisible();
  await page.getByRole('tab', { name: marginEn.liquidation.final }).click();
  await expect(bitcoin).toBeHidden();
  // Nine characters of digits and commas mean at least seven digits: 1,000,000 has nine and
  // matches, 100,000 has seven and does not. So exactly one IRR amount of a million or more is
  // displayed once the bitcoin is gone.
  await expect(page.getByText(/^[\d,]{9,} IRR$/).filter({ visible: true })).toHaveCount(1);

  await page.goBack();
  await page.getByTestId('tab-TRADE').click();
  await page.getByRole('button', { name: 'Orders', exact: true }).click();
  await page.getByRole('tab', { name: ordersEn.ordersHistory }).click();
  // The panel of the open orders is empty too, but has no checkbox.
  const history = page.getByRole('tabpanel').filter({ has: page.getByRole('checkbox') });
  await expect(history).toContainText(commonEn.nothingFound);
});

test("a coin's page tells of a sale, and leads to its markets", async ({ page }) => {
  const { post } = await callsOf(page, 'verified');
  await post('users/me/orders/market', { amount: 20, pair_id: 11, type: 'sell' });
  const openCoin = async (currencyId: number) => {
    await page.getByTestId('tab-WALLET').click();
    await page.getByRole('tab', { name: commonEn.walletTypes.spot, exact: true }).click();
    await page.getByTestId(`fund-${currencyId}`).click();
  };
  await openApp(page, 'EN');
  await signIn(page, 'verified');

  // The trade tab starts with the tether market, so another market is opened there first.
  await openCoin(1);
  // Without spaces, BTC/IRR names the button on the coin's page; with spaces, BTC / IRR names the
  // one on the trade screen. The two patterns cannot match the same button, so the second proves
  // that the screen has changed.
  await page.getByRole('button', { name: /^BTC\/IRR/ }).click();
  await expect(page.getByRole('button', { name: /^BTC \/ IRR/ })).toBeVisible();

  await openCoin(9);
  // The remaining balance is displayed twice: as the total and as the available amount.
  const left = page.getByText('2,430.75', { exact: true }).filter({ visible: true });
  await expect(left).toHaveCount(2);
  await page.getByRole('tab', { name: 'Trades' }).click();
  await page.getByRole('button', { name: /^Sell 20.00 USDT/ }).click();
  const sheet = page.getByRole('dialog', { name: 'Trade Details' });
  await expect(sheet.getByText('100%', { exact: true })).toBeVisible();
  await sheet.getByRole('button', { name: commonEn.buttons.gotIt }).click();
  await page.getByRole('button', { name: /^USDT\/IRR/ }).click();
  await expect(page.getByRole('button', { name: /^USDT \/ IRR/ })).toBeVisible();
});

test('deposits of coins are narrowed to one of them', async ({ page }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await openApp(page, 'EN');
  await signIn(page, 'cards');
  await page.getByTestId('tab-WALLET').click();
  await page.getByRole('tab', { name: commonEn.walletTypes.spot, exact: true }).click();
  await button('Transactions History').click();
  await page.getByText(commonEn.crypto, { exact: true }).click();
  // Matches either coin, so the same locator first finds both deposits and, after the filter,
  // shows that the Bitcoin one alone is left.
  const deposits = page.getByRole('tabpanel').getByRole('button', { name: /Bitcoin|Tether/ });
  await expect(deposits).toHaveCount(2);

  await button('Filter').click();
  await page.getByRole('combobox', { name: commonEn.selectCryptoCurrency }).click();
  await page.getByRole('dialog').getByText('BTC', { exact: true }).click();
  await button(commonEn.buttons.confirm).click();
  await expect(deposits).toHaveText([/Bitcoin/]);
});
