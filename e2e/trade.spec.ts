/*
 * Trades on the sandbox exchange through the order form, in both languages and with amounts that
 * can be worked out by hand. `openTrade` signs in and returns the locators and helpers for the
 * spot form, with labels from the app's own locale files. The order test is one long chain: each
 * balance and count of open orders follows from the orders before it, so its steps can't be moved
 * or left out singly. Two shorter tests cover taps near the slider and the credit in the margin
 * wallet.
 */
import commonEn from '../src/locales/en/common';
import ordersEn from '../src/locales/en/orders';
import tradeEn from '../src/locales/en/trade';
import commonFa from '../src/locales/fa/common';
import ordersFa from '../src/locales/fa/orders';
import tradeFa from '../src/locales/fa/trade';
import { dragToMiddle, openApp, sandbox, signIn, tapTwice } from './steps';
import { expect, type Page, test } from './test';

/**
 * Labels come from the app, so a changed translation doesn't break the tests. The minimum is
 * written out, because its number is part of what is tested.
 */
const TEXTS = {
  EN: { common: commonEn, orders: ordersEn, trade: tradeEn, least: 'at least 500,000' },
  FA: { common: commonFa, orders: ordersFa, trade: tradeFa, least: 'دست‌کم 500,000' },
};

// Order books are rarely published, so that displayed prices stay the same while a test uses them.
test.beforeEach(({ page }) => sandbox(page, 'tempo', { perSecond: 0.01 }));

/**
 * The returned locators are evaluated at each use, so they stay valid while the form changes
 * between buying and selling or between order types.
 */
const openTrade = async (page: Page, lang: 'EN' | 'FA') => {
  await openApp(page, lang);
  await signIn(page, 'verified');
  await page.getByTestId('tab-TRADE').click();

  const { common, orders, trade, least } = TEXTS[lang];
  const snackbar = page.getByTestId('snackbar');
  const price = page.getByTestId('order-price');
  const amount = page.getByTestId('order-amount');
  const sheet = (name: string) => page.getByRole('dialog', { name });
  const confirm = (title: string) =>
    sheet(title).getByRole('button', { name: common.buttons.confirm, exact: true }).click();

  return {
    common,
    orders,
    trade,
    least,
    snackbar,
    price,
    amount,
    sheet,
    confirm,
    fund: page.getByTestId('order-fund'),
    bookRow: page.getByTestId('book-row'),
    button: (name: string) => page.getByRole('button', { name, exact: true }),
    // Puts the number into the translated label, so that the tab is only found if it displays this
    // count.
    expectOpenOrders: (count: number) =>
      expect(
        page.getByRole('tab', { name: common.openOrdersCount.replace('{{count}}', String(count)) }),
      ).toBeVisible(),
    // Checks the confirmation before accepting it. Without `shown`, any text will do. Whether the
    // order is accepted afterwards is left to the caller, who may expect a refusal.
    buy: async (atPrice: string, ofAmount: string, shown = /./) => {
      await price.fill(atPrice);
      await amount.fill(ofAmount);
      await page.getByTestId('submit-BUY').click();
      await expect(sheet(trade.buyConfirm)).toContainText(shown);
      await confirm(trade.buyConfirm);
    },
  };
};

for (const lang of ['EN', 'FA'] as const) {
  test(`orders are refused, placed, filled and cancelled (${lang})`, async ({ page }) => {
    test.slow();
    const form = await openTrade(page, lang);
    const { common, orders, trade, fund, expectOpenOrders } = form;

    // The middle of the slider spends half of the rials.
    await expect(fund).toHaveText('850,000,000');
    // Half of 850,000,000 rials is 425,000,000, which at a price of 1,000,000 buys 425.00.
    await form.price.fill('1000000');
    const slider = page.getByRole('slider');
    await dragToMiddle(page, slider, lang);
    // Read while the mouse button is still pressed, so the value must follow the drag and not just
    // the release.
    await expect(slider.locator('xpath=following::input[1]')).toHaveValue('50%');
    await page.mouse.up();
    await expect(form.amount).toHaveValue('425.00');

    // If an order can't be placed, the app tells why and the form keeps its values.
    await form.price.fill('900000');
    await form.amount.fill('1000');
    await page.getByTestId('submit-BUY').click();
    const deposit = form.sheet(trade.increaseFunds.title);
    await expect(deposit.getByText(trade.increaseFunds.rial.title, { exact: true })).toBeVisible();
    await page.keyboard.press('Escape');
    // 900,000 × 0.1 is only 90,000 rials, below the minimum of 500,000. This refusal comes after
    // the confirmation.
    await form.buy('900000', '0.1');
    await expect(form.snackbar).toContainText(form.least);
    await expectOpenOrders(0);
    await expect(form.amount).toHaveValue('0.1');

    // Tapping the lowest bid in the order book copies its price, at which an order stays open.
    const lowestBid = form.bookRow.last();
    // Takes the first nine characters of the row, which is the length of a price like 1,000,000,
    // and leaves out the figures that follow it.
    const [bid = ''] = /^[\d,]{9}/.exec(await lowestBid.innerText()) ?? [];
    await lowestBid.click();
    await expect(form.price).toHaveValue(bid);
    await form.amount.fill('100');
    await page.getByTestId('submit-BUY').click();
    await form.confirm(trade.buyConfirm);
    await expect(form.snackbar).toContainText(common.messages.orderSubmitted);
    await expectOpenOrders(1);
    // An open order reserves its full value: 100 at a price of 1,000,000 would leave 750,000,000.
    const left = 850_000_000 - Number(bid.replace(/,/g, '')) * 100;
    await expect(fund).toHaveText(left.toLocaleString('en'));

    // The price reaches the order while another tab is displayed.
    await page.getByRole('tab', { name: common.assets, exact: true }).click();
    // The fall of 5 percent takes the market below the bid, so the waiting order is filled.
    await sandbox(page, 'price', { pairId: 11, percent: -5 });
    await page.getByRole('tab', { name: common.openOrders }).click();
    await expectOpenOrders(0);
    await form.button(common.sell).click();
    await expect(fund).toHaveText('2,550.55');

    await page.getByRole('combobox').click();
    await form.sheet(trade.form.orderType).getByText(trade.market, { exact: true }).click();
    // Choosing the market type opens a notice, which has to be accepted before the form can be
    // used.
    await form.confirm(trade.marketOrderNotice.title);
    await form.amount.fill('50.55');
    await page.getByTestId('submit-SELL').click();
    await form.confirm(trade.sellConfirm);
    // 2,550.55 − 50.55 = 2,500.00.
    await expect(fund).toHaveText('2,500.00');

    // A purchase at market price is entered in rials.
    await form.button(common.buy).click();
    await dragToMiddle(page, slider, lang);
    await page.mouse.up();
    // Only the shape is checked, since the exact half depends on the price of the bid used before.
    // Nine digits show that the field holds rials and not a quantity of coins.
    await expect(form.amount).toHaveValue(/^\d{3},\d{3},\d{3}$/);
    await page.getByRole('combobox').click();
    await form.sheet(trade.form.orderType).getByText(trade.limit, { exact: true }).click();
    // 700,000 × 10 = 7,000,000. The pattern wants the price first and then the total, with no
    // other digits between them.
    await form.buy('700000', '10', /\D700,000IRR\D+7,000,000IRR/);
    for (const price of ['710000', '720000']) await form.buy(price, '10');
    await expectOpenOrders(3);
    // At the second tap, the next order is at the position of the cancelled one.
    const cancel = form.button(common.buttons.cancel).first();
    await cancel.scrollIntoViewIfNeeded();
    // The list must have come to rest, because `tapTwice` measures the position once and uses it
    // for both taps.
    await page.waitForTimeout(1000);
    await tapTwice(cancel, 250);
    await expectOpenOrders(2);
    // The count is already 2 after the first cancellation. A second one caused by the later tap
    // would arrive in this pause and leave only 1.
    await page.waitForTimeout(500);
    await expectOpenOrders(2);
    await form.button(orders.cancelAllOrders.t).click();
    await form.button(orders.cancelAllOrders.cta[2]).click();
    await expectOpenOrders(0);
  });
}

test('a tap just below an amount does not set it by the slider, a tap on the track does', async ({
  page,
}) => {
  const { price, amount } = await openTrade(page, 'EN');
  await price.fill('700000');
  await amount.fill('25');
  // A missing box counts as zero in size, which keeps the types simple.
  const { width, height } = (await amount.boundingBox()) ?? { width: 0, height: 0 };
  // The position is measured from the field's top left corner, so a height of 40 and a distance of
  // 4 give y = 44, just outside. `force` is needed because the field itself doesn't receive a tap
  // there.
  const tapBelow = (distance: number) =>
    amount.tap({ position: { x: width / 2, y: height + distance }, force: true });
  await tapBelow(4);
  // The value is 25 from the start, so without the pause the check would pass before a wrong
  // change could show.
  await page.waitForTimeout(1000);
  await expect(amount).toHaveValue('25');
  await tapBelow(22);
  await expect(amount).not.toHaveValue('25');
});

test('what may be borrowed follows a transfer between the wallets', async ({ page }) => {
  await openApp(page, 'EN');
  await signIn(page, 'margin');
  await page.getByTestId('tab-TRADE').click();
  await page.getByRole('tab', { name: 'Cross Margin' }).click();
  await page.getByRole('checkbox', { name: /I have read/ }).click();
  await page.getByRole('button', { name: 'Confirm and Continue' }).click();
  // Pages of the tab can contain buttons of the same name, so the last match is taken here and
  // below.
  await page.getByRole('button', { name: 'Sell', exact: true }).last().click();
  await page.getByRole('switch', { name: 'Enable Credit' }).click();
  // Goes up to the parent element, which holds the number along with the label.
  const most = page.getByText('Max Sell with Credit').locator('xpath=..');
  // Keeps digits and points only, so "1,234.5" becomes 1234.5. Without any digits the result is 0,
  // which is why the poll below waits for more than 0 before the first value is kept.
  const readMost = async () => Number((await most.innerText()).replace(/[^\d.]/g, ''));
  await expect.poll(readMost).toBeGreaterThan(0);
  const before = await readMost();

  await page.getByRole('button', { name: 'Transfer', exact: true }).last().click();
  const sheet = page.getByRole('dialog', { name: 'Transfer' });
  await sheet.getByLabel('Transfer Amount').fill('100000000');
  await sheet.getByRole('button', { name: 'Transfer', exact: true }).click();
  // The limit must rise without a reload or another visit to the page. Polling allows for the time
  // until the new balance arrives.
  await expect.poll(readMost).toBeGreaterThan(before + 100);
  await page.getByRole('button', { name: 'Buy', exact: true }).last().click();
  await expect(page.getByTestId('order-fund').last()).toHaveText('220,000,000');
});
