import { openApp, signIn } from './steps';
import { expect, test } from './test';

const QUOTE_LIFETIME = 30_000;

test('rials become tether while the quote holds; an expired one says so', async ({ page }) => {
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await page.getByText('Convert Currency').click();
  const [paid, received] = [page.getByLabel('Convert From:'), page.getByLabel('Convert To:')];
  const ask = page.getByRole('button', { name: 'Final Conversion Review' });
  const sheet = page.getByRole('dialog');

  await paid.fill('900000000');
  await ask.click();
  await expect(page.getByText('The entered amount exceeds the available balance.')).toBeVisible();

  await paid.fill('50000000');
  await expect(received).toHaveValue(/^\d+\.\d\d$/);
  await ask.click();
  const confirm = sheet.getByRole('button', { name: /^Convert \(00:\d\d\)$/ });
  await expect(confirm).toBeVisible();

  await page.clock.setFixedTime(Date.now() + QUOTE_LIFETIME);
  await expect(sheet.getByText('The conversion rate has expired')).toBeVisible();
  await expect(confirm).toBeHidden();
  const nextQuote = page.waitForResponse(/conversion\/convert/);
  await sheet.getByRole('button', { name: 'Refresh' }).click();
  await nextQuote;
  await page.clock.setFixedTime(Date.now());
  await confirm.click();

  await expect(sheet.getByText('Currency conversion completed successfully!')).toBeVisible();
  await sheet.getByRole('button', { name: 'Understood' }).click();
  await expect(page.getByText('Fund: IRR 800,000,000')).toBeVisible();
  await expect(page.getByText(/^\d{4}\.\d\d\.\d\d - /)).toHaveCount(1);
  await expect(paid).toHaveValue('');
});
