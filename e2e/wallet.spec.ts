/*
 * Operates the wallet and trade pages in a browser and checks the amounts and rows they show after
 * transfers, refused answers, scrolling and changed balances. Labels come from the app's own
 * locale files, so the transfer test can run in both languages with the same steps. Two tests
 * spoil or delay single answers through the sandbox; the other two intercept the account details
 * and put in their own balances. These routes are set before the app opens, so that the first load
 * already passes through them.
 */
import { BITCOIN, COINS, QUORREL, RIPPLE } from '../sandbox/coins';
import commonEn from '../src/locales/en/common';
import marginEn from '../src/locales/en/margin';
import tradeEn from '../src/locales/en/trade';
import walletEn from '../src/locales/en/wallet';
import commonFa from '../src/locales/fa/common';
import marginFa from '../src/locales/fa/margin';
import tradeFa from '../src/locales/fa/trade';
import walletFa from '../src/locales/fa/wallet';
import { openApp, sandbox, signIn } from './steps';
import { expect, type Page, test } from './test';

const TEXTS = {
  EN: { common: commonEn, margin: marginEn, trade: tradeEn, wallet: walletEn },
  FA: { common: commonFa, margin: marginFa, trade: tradeFa, wallet: walletFa },
};

/**
 * Has to be less than the spot rials of the margin user, or the transfer would be refused.
 */
const MOVED = 25_000_000;

test.beforeEach(({ page }) => sandbox(page, 'tempo', { perSecond: 0.01 }));

/**
 * Keeps Latin digits and dots only: "1,234.50 IRR" gives 1234.5. Text without any digit gives 0,
 * so callers wait for a loaded amount first.
 */
const digitsOf = (text: string) => Number(text.replace(/[^\d.]/g, ''));

const openWallet = async (page: Page, tab: string) => {
  await page.getByTestId('tab-WALLET').click();
  await page.getByRole('tab', { name: tab, exact: true }).click();
};

for (const lang of ['EN', 'FA'] as const) {
  test(`money moves between spot and margin, and both wallets follow (${lang})`, async ({
    page,
  }) => {
    const { common, margin, trade, wallet } = TEXTS[lang];
    const spotRials = page.getByTestId('fund-2');
    const marginValue = page.getByTestId('account-CROSS_MARGIN');
    await openApp(page, lang);
    await signIn(page, 'margin');

    await openWallet(page, common.walletTypes.overview);
    await expect(marginValue).toContainText('IRR');
    const marginBefore = digitsOf(await marginValue.innerText());
    await openWallet(page, common.walletTypes.spot);
    // Waits for three digits before the unit, so that the amount read next is a loaded one.
    await expect(spotRials).toContainText(/\d{3} IRR/);
    // The amount is on the second line of the row's text.
    const spotBefore = digitsOf((await spotRials.innerText()).split('\n')[1] ?? '');

    await page.getByTestId('tab-TRADE').click();
    await page.getByRole('button', { name: trade.increaseFunds.title }).click();
    await page.getByText(trade.increaseFunds.transfer.description).click();
    const sheet = page.getByRole('dialog', { name: wallet.detailsTable.transfer });
    const amount = sheet.getByLabel(margin.wallet.transfer.value);
    const send = sheet.getByRole('button', { name: wallet.detailsTable.transfer, exact: true });

    const { from, to, spotAccount, marginAccount } = margin.wallet.transfer;
    await expect(sheet).toContainText(`${from}:${spotAccount}`);
    await expect(sheet).toContainText(`${to}:${marginAccount}`);
    // One more than the balance is the smallest whole amount that must be refused.
    await amount.fill(String(spotBefore + 1));
    await expect(sheet.getByText(common.messages.notEnoughFunds)).toBeVisible();
    await amount.fill(String(MOVED));
    await send.click();
    await expect(sheet).toBeHidden();

    // The snackbar still covers the wallet's tabs, so the tap has to pass through it.
    await openWallet(page, common.walletTypes.spot);
    // Formatted with Latin digits and commas in both languages, as the app shows amounts that way
    // in the Persian interface too.
    await expect(spotRials).toContainText((spotBefore - MOVED).toLocaleString('en'));
    await openWallet(page, common.walletTypes.overview);
    await expect(marginValue).toContainText((marginBefore + MOVED).toLocaleString('en'));

    // A transfer on the page of a currency moves that currency and updates the page.
    await openWallet(page, common.walletTypes.cross_margin);
    await page.getByTestId('margin-fund-9').click();
    await expect(page.getByText('640.00 USDT', { exact: true })).toBeVisible();
    await page.getByRole('button', { name: trade.deposit.transfer, exact: true }).click();
    // The first plain number in the sheet is the amount available before the transfer. It is kept
    // to recognize it if it shows up again later.
    const transferable = (
      await sheet
        .getByText(/^[\d,.]+$/)
        .first()
        .innerText()
    ).trim();
    // The 10 moved here turn the 640.00 shown above into 650.00.
    await amount.fill('10');
    await send.click();
    await expect(page.getByText('650.00 USDT', { exact: true })).toBeVisible();
    await expect(sheet).toBeHidden();

    // While the new balance loads, the next transfer doesn't offer the one from before.
    await sandbox(page, 'answers', { path: 'balances/9/', action: 'delay', seconds: 3 });
    await page.getByRole('button', { name: trade.deposit.transfer, exact: true }).click();
    // The sheet has to be open first, as a text also counts as hidden when its sheet doesn't exist
    // yet.
    await expect(send).toBeVisible();
    // The limit of 1 s is shorter than the delay of 3 s, so the old amount has to be gone before
    // the new one can have arrived.
    await expect(sheet.getByText(transferable)).toBeHidden({ timeout: 1000 });
  });
}

test('the wallet hides what one owns, and never says zero when it could not ask', async ({
  page,
}) => {
  // Refuses a request for the main account, so it is called right before the action that loads the
  // balances.
  const refuseNext = () =>
    sandbox(page, 'answers', { path: 'accounts/detail/?account_type=MAIN', action: 'refuse' });
  const total = page.getByTestId('wallet-total').last();
  const rials = page.getByTestId('fund-2');
  await openApp(page, 'EN');
  await signIn(page, 'margin');

  await refuseNext();
  await page.getByTestId('tab-WALLET').click();
  await expect(total).toHaveText('--');
  await expect(page.getByText(commonEn.messages.listNotLoaded)).toBeVisible();
  await page.getByRole('button', { name: commonEn.buttons.retry }).click();
  // At least nine digits and commas, so neither the dashes nor a zero can pass.
  await expect(total).toHaveText(/^[\d,]{9,}$/);
  await expect(rials).toContainText('IRR');

  await refuseNext();
  await page.getByRole('button', { name: 'Refresh' }).first().click();
  await expect(total).toHaveText('--');
  // After a failed refresh the total becomes unknown, while the rows keep the amounts loaded
  // before.
  await expect(rials).toContainText(/\d{3} IRR/);

  await page.getByRole('button', { name: 'Hide', exact: true }).last().click();
  // Nothing but spaces and asterisks may follow the unit, so no digit is left to read.
  await expect(rials).toHaveText(/^IRR[\s*]+$/);
  await expect(total).toBeHidden();
});

test('with many coins only the rows in sight are rendered, and an expanded one stays so', async ({
  page,
}) => {
  await page.route('**/accounts/detail/**', async (route) => {
    const response = await route.fetch();
    const body = await response.json();
    for (const account of body.data) {
      // Gives each account one balance per coin, copied from its first balance. With equal
      // amounts, the order by value depends on the prices alone.
      account.balances = COINS.map(([id]) => ({
        ...account.balances[0],
        currency_id: id,
        total_amount: '400000',
        debt_amount: '0',
      }));
    }
    await route.fulfill({ response, json: body });
  });
  const expectAtEnd = async (coin: string) => {
    const row = page.getByText(coin, { exact: true }).filter({ visible: true });
    // The row must not exist before the scroll; otherwise the whole list would have been rendered
    // at once.
    await expect(row).toHaveCount(0);
    // Wheel events go to whatever is under the pointer, which therefore has to be over the list.
    await page.mouse.move(200, 600);
    // One turn of the wheel may not reach the end, so turning and checking are repeated together.
    // The short timeout inside lets the next turn follow soon.
    await expect(async () => {
      await page.mouse.wheel(0, 3000);
      await expect(row).toBeInViewport({ timeout: 300 });
    }).toPass();
  };
  await openApp(page, 'EN');
  await signIn(page, 'margin');

  await openWallet(page, commonEn.walletTypes.overview);
  await page.getByRole('tab', { name: walletEn.overview.currencies }).click();
  const expanded = page.getByRole('button', { expanded: true });
  await page.getByRole('button', { expanded: false }).filter({ hasText: 'BTC' }).click();
  await expect(expanded).toContainText('BTC');
  // The wallet lists the coins by value, the trade page in the order of the response.
  await expectAtEnd('Pepe');
  // The expanded row has left the document. Finding it expanded again below proves that this state
  // outlives the row itself.
  await expect(expanded).toHaveCount(0);
  await page.getByTestId('tab-WALLET').click();
  await expect(expanded).toContainText('BTC');

  await page.getByTestId('tab-TRADE').click();
  await page.getByRole('tab', { name: commonEn.assets, exact: true }).click();
  await expect(page.getByText(tradeEn.funds.otherMarkets)).toBeVisible();
  await expectAtEnd('Quorrel');

  // After a pause of 100 ms the browser reports the end of the scroll, and the rows appear anyway.
  const hasRowsDuringScroll = await page
    .getByRole('button', { name: /Quorrel/i })
    .filter({ visible: true })
    .evaluate(async (row) => {
      let scroller: Element | null = row;
      // Climbs to the nearest ancestor that scrolls. If there is none, the loop below doesn't run
      // and the result is false.
      while (scroller && getComputedStyle(scroller).overflowY !== 'auto') {
        scroller = scroller.parentElement;
      }
      let isRowInSight = false;
      // Scrolls up by 25 pixels per frame, 80 times, so 2000 pixels without a pause in which the
      // scroll could end.
      for (let step = 0; scroller && step < 80; step += 1) {
        scroller.scrollTop -= 25;
        await new Promise(requestAnimationFrame);
        const shown = document.elementFromPoint(100, 400);
        // Steps 0 to 70 give false. From 71 to 79, one row found at the sampled point is enough,
        // and the result then stays true.
        isRowInSight = step > 70 && (isRowInSight || Boolean(shown?.closest('[role="button"]')));
      }
      return isRowInSight;
    });
  expect(hasRowsDuringScroll).toBe(true);
});

test('a press on an asset that another one replaces meanwhile opens neither', async ({ page }) => {
  // The route reads this variable at each request, so assigning another list changes the answers
  // from then on.
  let assets = [BITCOIN, RIPPLE];
  await page.route('**/accounts/detail/**', async (route) => {
    const response = await route.fetch();
    const body = await response.json();
    for (const account of body.data) {
      const [balance] = account.balances;
      account.balances = assets.map((id) => ({ ...balance, currency_id: id, total_amount: '1' }));
    }
    await route.fulfill({ response, json: body });
  });
  await openApp(page, 'EN');
  await signIn(page, 'margin');
  await page.getByTestId('tab-TRADE').click();
  await page.getByRole('tab', { name: commonEn.assets, exact: true }).click();

  await page.getByRole('button', { name: 'Ripple' }).hover();
  // The button stays down while the list changes, and is released over the asset that has taken
  // the place.
  await page.mouse.down();
  assets = [BITCOIN, QUORREL];
  // Balances are fetched again when the connection returns, at the earliest after 5 s.
  await page.waitForTimeout(5000);
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  await expect(page.getByRole('button', { name: 'Quorrel' })).toBeVisible();
  await page.mouse.up();
  // Gives a page opened by mistake the time to appear and cover the list.
  await page.waitForTimeout(1000);
  await expect(page.getByRole('button', { name: 'Quorrel' })).toBeVisible();
});
