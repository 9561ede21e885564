import { expect, test } from '@playwright/test';
import { openApp, sandbox, signIn } from './steps';

test.beforeEach(({ page }) => sandbox(page, 'reset'));

test('a person stays signed in until the exchange ends the session, and is then a guest', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  const wallet = page.getByTestId('tab-WALLET');
  await page.reload();
  await wallet.click();
  await expect(wallet).toHaveAttribute('aria-selected', 'true');

  let starts = 0;
  page.on('load', () => {
    starts += 1;
  });
  await sandbox(page, 'people/verified/end-sessions');
  await page.reload();
  await expect.poll(() => starts).toBe(2);
  await page.waitForTimeout(2000);
  expect(starts).toBe(2);
  await wallet.click();
  await expect(page.getByRole('heading', { name: 'Signup / Login' })).toBeVisible();

  await page.goBack();
  await expect(page.getByTestId('tab-HOME')).toHaveAttribute('aria-selected', 'true');
  await page.goBack();
  await expect(page.getByText('To exit, click the back button again')).toBeVisible();
});

test('a link opens its market, also while the app runs', async ({ page }) => {
  await openApp(page, 'EN', '/#/app/markets/2');
  await expect(page.getByText('BTC / IRR')).toBeVisible();
  await page.evaluate(() => {
    location.hash = '#/app/markets/11/';
  });
  await expect(page.getByText('USDT / IRR')).toBeVisible();
});
