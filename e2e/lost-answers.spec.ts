/*
 * Checks that an order, a transfer and a conversion are each carried out once although the
 * response is lost and the button is double-clicked. Before and after a step, balancesOf reads
 * what the exchange has stored, and the difference must equal one operation; a repeated request
 * would double it. The steps share one page and one user and build on each other, so after is
 * handed on as the next before.
 */
import tradeEn from '../src/locales/en/trade';
import { openApp, sandbox, signIn } from './steps';
import { expect, type Page, test } from './test';

/** The balances stored by the exchange, whatever the app displays. */
const balancesOf = async (page: Page, key: string) => {
  const { data } = await (await page.request.get('/sandbox/people')).json();
  const { accounts } = data.find((person: { key: string }) => person.key === key);
  // Reads from the snapshot fetched above, so new numbers need another call of balancesOf.
  // Fractions are cut off, and a currency without a balance counts as 0.
  return (type: string, currencyId: number) =>
    Math.floor(
      accounts.find((account: { type: string }) => account.type === type).balances[currencyId]
        ?.available ?? 0,
    );
};

const RIAL = 2;
const MAY_BE_DONE = /It may have been done all the same/;

test('an order, a transfer and a conversion whose answers are lost happen once', async ({
  page,
}) => {
  test.slow();
  await sandbox(page, 'tempo', { perSecond: 0.01 });
  await openApp(page, 'EN');
  await signIn(page, 'margin');
  const sheet = page.getByRole('dialog');
  const snackbar = page.getByTestId('snackbar');

  /** Double-clicks a button whose request is carried out, but whose response is lost. */
  const pressWithoutAnswer = async (path: string, name: RegExp) => {
    await sandbox(page, 'answers', { path, method: 'post', action: 'lose' });
    const button = sheet.getByRole('button', { name });
    await expect(button).toBeEnabled();
    // The second click may come while the first request is still running and must not send
    // another; the balances compared later would show it.
    await button.dblclick();
    await expect(snackbar).toContainText(MAY_BE_DONE);
    // The message is closed so that the next call cannot pass on the old one.
    await snackbar.getByRole('button').click();
    await expect(snackbar).toBeHidden();
  };

  let before = await balancesOf(page, 'margin');
  await page.getByTestId('tab-TRADE').click();
  await page.getByTestId('order-price').fill('700000');
  await page.getByTestId('order-amount').fill('10');
  await page.getByTestId('submit-BUY').click();
  // The outage goes on while the app refetches the open orders, and another request hangs.
  await sandbox(page, 'answers', { path: 'main-orders3', action: 'gateway', times: 3 });
  await sandbox(page, 'answers', { path: 'invite_links', action: 'gateway' });
  await sandbox(page, 'answers', { path: 'invite_links', action: 'delay', seconds: 8 });
  await pressWithoutAnswer('orders/', /^Confirm$/);
  await expect(page.getByRole('tab', { name: 'Open orders (1)' })).toBeVisible({ timeout: 8000 });
  let after = await balancesOf(page, 'margin');
  // 10 × 700,000 = 7,000,000 leave the available balance once; a second order would make it
  // 14,000,000.
  expect(after('MAIN', RIAL)).toBe(before('MAIN', RIAL) - 7_000_000);
  await expect(page.getByTestId('order-fund')).toHaveText(after('MAIN', RIAL).toLocaleString('en'));

  before = after;
  await page.getByRole('button', { name: 'Increase Fund' }).click();
  await sheet.getByText(tradeEn.increaseFunds.transfer.description).click();
  await page.getByLabel('Transfer Amount').fill('3000000');
  // Without a connection, nothing is sent and the sheet stays as it is.
  await page.context().setOffline(true);
  await sheet.getByRole('button', { name: /^Transfer$/ }).dblclick();
  await expect(snackbar).toContainText('No Internet connection');
  await expect(page.getByTestId('app-loading')).toBeHidden();
  // The amount is kept, so the transfer can be sent from the same form once the connection is
  // back.
  await expect(page.getByLabel('Transfer Amount')).toHaveValue('3,000,000');
  await page.context().setOffline(false);
  await pressWithoutAnswer('transferences', /^Transfer$/);
  after = await balancesOf(page, 'margin');
  expect(after('MAIN', RIAL)).toBe(before('MAIN', RIAL) - 3_000_000);
  // Both accounts are compared: the 3,000,000 must leave one and reach the other.
  expect(after('CROSS_MARGIN', RIAL)).toBe(before('CROSS_MARGIN', RIAL) + 3_000_000);
  // The form closes, because pressing again would transfer the money a second time.
  await expect(page.getByRole('dialog', { name: 'Transfer' })).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog', { name: 'Increase Fund' })).toBeHidden();

  before = after;
  await page.getByTestId('tab-HOME').click();
  await page.getByText('Convert Currency').click();
  await page.getByLabel('Convert From:').fill('5000000');
  // A digit here means that the converted amount has been filled in; the review is opened after
  // that.
  await expect(page.getByLabel('Convert To:')).toHaveValue(/\d/);
  await page.getByRole('button', { name: 'Final Conversion Review' }).click();
  await sandbox(page, 'answers', { path: 'conversion/verify', action: 'lose' });
  await sheet.getByRole('button', { name: /^Convert \(/ }).dblclick();
  // The history lists the conversion.
  await sheet.getByRole('button', { name: 'Understood' }).click();
  after = await balancesOf(page, 'margin');
  expect(after('MAIN', RIAL)).toBe(before('MAIN', RIAL) - 5_000_000);
  // One dated line means one conversion, which confirms in the app what the balance shows at the
  // exchange.
  await expect(page.getByText(/^\d{4}\.\d\d\.\d\d - /)).toHaveCount(1);
  await expect(sheet).toHaveCount(0);
});
