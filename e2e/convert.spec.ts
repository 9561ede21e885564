/*
 * Converts rials into tether and checks that the money moves once, whatever happens to the
 * answers. The amount typed in one field gives a price for the other, a press asks for a quote,
 * and the sheet confirms that quote while it lasts. Balances and the rows of the history serve as
 * proof of what really happened. Failures are arranged just before the press that should meet
 * them.
 */
import { closeSnackbar, openApp, sandbox, signIn } from './steps';
import { expect, test } from './test';

const HOUR = 3_600_000;

test('rials become tether while the quote holds; an expired one says so', async ({ page }) => {
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await page.getByText('Convert Currency').click();
  const [paid, received] = [page.getByLabel('Convert From:'), page.getByLabel('Convert To:')];
  const ask = page.getByRole('button', { name: 'Final Conversion Review' });
  const sheet = page.getByRole('dialog');

  // Each balance is beside the field of its currency; the rate is that of a tether in rials.
  await expect(page.getByRole('button', { name: /^Fund: / })).toHaveText([
    /IRR 850,000,000/,
    /USDT [\d,.]+/,
  ]);
  await expect(page.locator('body')).toContainText(/1\s*usdt\s*≈\s*[\d,]{7,}\s*irr/i);
  // 900,000,000 is more than the balance of 850,000,000, so the press must bring the message.
  await paid.fill('900000000');
  await ask.click();
  await expect(page.getByText('The entered amount exceeds the available balance.')).toBeVisible();

  await paid.fill('50000000');
  await expect(received).toHaveValue(/^\d+\.\d\d$/);
  await ask.click();
  // The button counts down the time left for the quote, so its name is matched by pattern.
  const confirm = sheet.getByRole('button', { name: /^Convert \(00:\d\d\)$/ });
  await expect(confirm).toBeVisible();
  await expect(sheet.getByText('50,000,000', { exact: true })).toBeVisible();

  // The clock of the page stands still one hour ahead while its timers go on, so the quote expires
  // without any waiting.
  await page.clock.setFixedTime(Date.now() + HOUR);
  await expect(sheet.getByText('The conversion rate has expired')).toBeVisible();
  await expect(confirm).toBeHidden();
  // If the phone's clock is ahead, a quote that has just arrived is still valid.
  await sheet.getByRole('button', { name: 'Refresh' }).click();
  await confirm.click();

  await expect(sheet.getByText('Currency conversion completed successfully!')).toBeVisible();
  await sheet.getByRole('button', { name: 'Understood' }).click();
  // 850,000,000 less the converted 50,000,000.
  await expect(page.getByText('Fund: IRR 800,000,000')).toBeVisible();
  await expect(page.getByText(/^Fund: USDT 2,(49|50)\d\.\d\d$/)).toBeVisible();
  await expect(page.getByText(/^\d{4}\.\d\d\.\d\d - /)).toHaveCount(1);
  await expect(paid).toHaveValue('');
});

test('a price is asked for what was typed last, also when that is pressed at once', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await page.getByText('Convert Currency').click();
  const [paid, received] = [page.getByLabel('Convert From:'), page.getByLabel('Convert To:')];
  const ask = page.getByRole('button', { name: 'Final Conversion Review' });
  const sheet = page.getByRole('dialog');
  // Collects the requests for quotes, to show which presses asked for one and which did not.
  const quotes: string[] = [];
  page.on('request', (request) => {
    if (request.url().includes('conversion/convert')) quotes.push(request.url());
  });

  await received.fill('50');
  await expect(paid).toHaveValue(/\d/);
  // The price on the screen still belongs to 50 when 5 is typed. Its own price fails to arrive, so
  // the press must not ask for a quote with the old one.
  await received.fill('5');
  await sandbox(page, 'answers', { path: 'conversion/price', action: 'gateway' });
  await ask.click();
  await expect(page.getByTestId('snackbar')).toContainText('Please try again');
  expect(quotes).toEqual([]);

  // A lost quote has moved no money, so the user can simply try again.
  await closeSnackbar(page);
  await sandbox(page, 'answers', { path: 'conversion/convert', action: 'lose' });
  await ask.click();
  await expect(page.getByTestId('snackbar')).toContainText('Please try again');

  await ask.click();
  // About 5 tether, allowing for rounding, proves that the quote is for the last amount and not
  // for 50. Two quotes were requested in all: the lost one and this one.
  await expect(sheet.getByText(/^(4\.99|5\.00)$/)).toBeVisible();
  expect(quotes).toHaveLength(2);
});

test('a refused conversion can be confirmed again, and one without a readable response happens once', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await page.getByText('Convert Currency').click();
  const paid = page.getByLabel('Convert From:');
  const sheet = page.getByRole('dialog');
  const snackbar = page.getByTestId('snackbar');
  const confirm = sheet.getByRole('button', { name: /^Convert \(/ });
  const done = sheet.getByText('Currency conversion completed successfully!');
  const requestQuote = async () => {
    await paid.fill('50000000');
    await page.getByRole('button', { name: 'Final Conversion Review' }).click();
  };
  /** Like a browser whose connection breaks after the exchange has converted the amount. */
  const repeatNextRequest = () =>
    page.route(
      /conversion\/verify/,
      async (route) => {
        // fetch carries out the conversion and its answer is dropped. continue then sends the same
        // request again, so the exchange receives it a second time.
        await route.fetch();
        await route.continue();
      },
      { times: 1 },
    );

  await requestQuote();
  await sandbox(page, 'answers', { path: 'verify', action: 'refuse', description: 'Not now' });
  await confirm.click();
  await expect(snackbar).toContainText('Not now');
  // The refusal left the sheet open with the same quote, which can still be confirmed. The double
  // click must convert once.
  await confirm.dblclick();
  await expect(done).toBeVisible();
  await sheet.getByRole('button', { name: 'Understood' }).click();
  await expect(page.getByText('Fund: IRR 800,000,000')).toBeVisible();

  await requestQuote();
  await repeatNextRequest();
  await confirm.dblclick();
  await expect(done).toBeVisible();
  await sheet.getByRole('button', { name: 'Understood' }).click();
  // One more step of 50,000,000 down from 800,000,000, although the request arrived more than
  // once.
  await expect(page.getByText('Fund: IRR 750,000,000')).toBeVisible();

  // Without the history, the outcome is unknown.
  await requestQuote();
  await repeatNextRequest();
  // The app can't look up whether the conversion took place, so it may claim neither success nor
  // failure.
  await sandbox(page, 'answers', { path: 'conversion/history', action: 'refuse' });
  await confirm.dblclick();
  await expect(snackbar).toContainText('It may have been done all the same');
  // The sheet is closed and the amount emptied, so a further press can't repeat a conversion that
  // may have been done.
  await expect(sheet).toHaveCount(0);
  await expect(paid).toHaveValue('');
  await expect(page.getByText('Fund: IRR 700,000,000')).toBeVisible();
  // One row for each of the three conversions, including the one whose outcome the app could not
  // tell.
  await expect(page.getByText(/^\d{4}\.\d\d\.\d\d - /)).toHaveCount(3);
});
