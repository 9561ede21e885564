/*
 * Follows grid bots from a leaderboard or a proposal through starting and watching to stopping and
 * the history. The first two tests record the requests that start or stop a bot and compare them
 * with the presses, so that a double click or a lost answer can't create a second bot unnoticed.
 * Both accept the disclaimer after choosing a bot and before filling in its form. The last test
 * stops a bot from the wallet and waits for its orders to be requested.
 */
import { dragToMiddle, openApp, sandbox, signIn } from './steps';
import { expect, type Page, test } from './test';

const acceptDisclaimer = async (page: Page) => {
  // The sheet is found by its title in either language, because an English and a Persian test both
  // use this helper.
  const sheet = page.getByRole('dialog', {
    name: /^(Tutorial and Disclaimers|آموزش و سلب مسئولیت)$/,
  });
  await sheet.getByRole('checkbox').click();
  await sheet.getByRole('button').last().click();
  await expect(sheet).toBeHidden();
};

/** Records the requests that start or stop a bot. */
const watchChanges = (page: Page) => {
  // The listener keeps adding to this same array after it has been returned, so a test can compare
  // it again at later points. Requests sent before the call are missing from it.
  const sent: string[] = [];
  page.on('request', (request) => {
    // An address ending in spotgrid-bots/start/ gives "start", and one ending in
    // spotgrid-bots/12/manual_stop/ gives "manual_stop". Other requests, such as the one for
    // running bots, don't match and are skipped.
    const change = /spotgrid-bots\/(?:\d+\/)?(start|manual_stop)\/$/.exec(request.url())?.[1];
    if (change) sent.push(change);
  });
  return sent;
};

test('a bot of the leaderboard is copied, started once, watched, stopped and found again', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  const sent = watchChanges(page);
  const sheet = page.getByRole('dialog');
  // Returns a locator and presses nothing by itself. It takes the last button of that name, since
  // an earlier one may exist on the page.
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last();

  await page.getByTestId('action-bot').click();
  const copy = page.getByRole('button', { name: 'Copy Bot' }).first();
  // Scrolls first, because a list that is still moving takes a press for scrolling.
  await copy.click({ trial: true });
  await copy.click();
  await acceptDisclaimer(page);
  const orders = page.getByLabel('Number of Orders');
  await expect(orders).toHaveValue('15');
  // 10 differs from the copied 15, so finding it again after visiting the other tab proves that
  // the form kept the change.
  await orders.fill('10');
  await page.getByRole('tab', { name: 'Active Bots' }).click();
  await expect(page.getByText('No bot created yet')).toBeVisible();
  await page.getByRole('tab', { name: 'Create Bot' }).click();
  await expect(orders).toHaveValue('10');

  const investment = page.getByLabel('Available').first();
  await dragToMiddle(page, page.getByRole('slider'), 'EN');
  // The value is read after the mouse button is released. 1,225.37 is half of a balance of about
  // 2,450 USDT.
  await page.mouse.up();
  await expect(investment).toHaveValue('1,225.37');
  // 5 is too little for a bot, so the press must show the reason.
  await investment.fill('5');
  await press('Create Bot').click();
  await expect(
    page.getByText('Investment amount is less than the minimum required value'),
  ).toBeVisible();
  await investment.fill('100');
  await press('Tether').click();
  // Picking the last entry of the menu lets the user invest both currencies, which is why there
  // are two fields afterwards.
  await page.getByRole('menuitem').last().click();
  await expect(page.getByRole('textbox', { name: 'Available' })).toHaveCount(2);
  // The user has none of the other currency, so its slider enters nothing.
  await page.getByRole('slider').last().press('PageUp');
  await expect(page.getByRole('textbox', { name: 'Available' }).last()).toHaveValue('0.00000');
  await press('Create Bot').click();
  // The second click of the pair must have no effect: one bot runs, and a single start was sent.
  await sheet.getByRole('button', { name: 'Confirm' }).dblclick();
  await expect(page.getByText('Bot created successfully')).toBeVisible();
  const running = page.getByRole('button', { name: /^Bot Spot Grid/ });
  await expect(running).toHaveCount(1);
  expect(sent).toEqual(['start']);

  await running.getByText('Details').click();
  await expect(page.getByText('Active', { exact: true })).toBeVisible();
  await page.goBack();
  // The details were loaded once already. When they are refused now, the reason is shown, and the
  // state known from before must stay on the screen.
  await sandbox(page, 'answers', { path: 'detail_info', action: 'refuse', description: 'Not now' });
  await running.getByText('Details').click();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(page.getByText('Active', { exact: true })).toBeVisible();
  await page.getByRole('tab', { name: 'Details' }).click();
  await expect(page.getByText('100.00 USDT + ')).toBeVisible();

  await press('Stop Bot').click();
  await sheet.getByRole('button', { name: 'Confirm' }).dblclick();
  await expect(page.getByText('Stopped', { exact: true })).toBeVisible();
  // The array holds the requests since the beginning of the test, so the start is listed before
  // the stop.
  expect(sent).toEqual(['start', 'manual_stop']);
  await page.goBack();
  await page.getByRole('tab', { name: 'History' }).last().click();
  await expect(page.getByRole('button', { name: /^Bot Spot Grid/ })).toHaveCount(1);
});

test('the proposal of the exchange becomes one bot, though its answer is lost, and what is set by hand the next', async ({
  page,
}) => {
  await openApp(page);
  await signIn(page, 'verified');
  const sent = watchChanges(page);
  await page.getByTestId('action-bot').click();
  await page
    .getByRole('button', { name: /^اسپات گرید/ })
    .first()
    .click();
  await acceptDisclaimer(page);

  await page.getByLabel('در دسترس').first().fill('۳۰۰۰۰۰۰۰');
  await page.getByRole('button', { name: 'ساخت ربات', exact: true }).last().click();
  // The bot is started but the app never gets the answer. It has to find the running bot by
  // itself, and must not send the start again.
  await sandbox(page, 'answers', { path: 'spotgrid-bots/start', action: 'lose' });
  await page.getByRole('dialog').getByRole('button', { name: 'تایید' }).dblclick();
  const running = page.getByRole('button', { name: /^ربات اسپات گرید/ });
  await expect(running).toHaveCount(1);
  expect(sent).toEqual(['start']);
  await page.getByTestId('snackbar').getByRole('button').click();

  await page.getByRole('tab', { name: 'ساخت ربات' }).click();
  await page.getByRole('tab', { name: 'دستی' }).click();
  // The fields are filled with Persian digits. The dialog further down shows the investment as
  // 20,000,000, which proves that they were read as numbers.
  await page.getByLabel('کف قیمت').fill('۱۰۰۰۰۰۰');
  await page.getByLabel('سقف قیمت').fill('۱۱۰۰۰۰۰');
  await page.getByLabel('تعداد سفارش‌ها').fill('۱۰');
  await page.getByLabel('در دسترس').first().fill('۲۰۰۰۰۰۰۰');
  await page.getByRole('button', { name: 'ساخت ربات', exact: true }).last().click();
  await expect(page.getByRole('dialog').getByText('20,000,000 ریال')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'تایید' }).dblclick();
  await expect(running).toHaveCount(2);
  expect(sent).toEqual(['start', 'start']);

  // The upper bot disappears from the list while the sheet for stopping the lower one is open.
  const sheet = page.getByRole('dialog', { name: 'توقف ربات' });
  // Found by its investment of 30,000,000, because its position changes as soon as the other bot
  // disappears.
  const lower = running.filter({ hasText: '30,000,000' });
  await lower.getByRole('button', { name: 'توقف ربات' }).click();
  await expect(sheet).toBeVisible();
  // Index of the one bot that the changed answers contain. The handler reads it on each request,
  // so setting it later changes the next answer without another route. 1 keeps the older, lower
  // bot and 0 the newer one.
  let alive = 1;
  await page.route(/spotgrid-bots\/alive/, async (route) => {
    const response = await route.fetch();
    const { data, ...rest } = await response.json();
    await route.fulfill({ response, json: { ...rest, data: [data[alive]] } });
  });
  // The list shrinks only when the app asks for the running bots again, so this waits for the
  // first changed answer.
  await expect(running).toHaveCount(1);
  await expect(sheet).toBeVisible();

  // When the sheet's own bot disappears, the sheet must not offer to stop the remaining one.
  alive = 0;
  await expect(running).toContainText('20,000,000');
  await expect(sheet).toBeHidden();
});

test('a bot that is stopped from the wallet shows its last orders', async ({ page }) => {
  await openApp(page, 'EN');
  await signIn(page, 'bots');
  await page.getByTestId('tab-WALLET').click();
  await page.getByRole('tab', { name: 'Trader Robot' }).click();
  await page.getByRole('button', { name: 'View Bot' }).first().click();
  await page.getByRole('tab', { name: 'History' }).last().click();
  await expect(page.getByText('Total Trades')).toBeVisible();

  await page.getByRole('button', { name: 'Stop Bot' }).click();
  // Waiting begins before the press, because a request that was already sent would be missed. The
  // history is open by now, so stopping the bot has to make it load the orders.
  const orders = page.waitForRequest(/bot\/executions\//);
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
  await orders;
});
