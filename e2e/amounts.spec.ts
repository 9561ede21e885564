/*
 * Checks how amount fields read what is typed into them: text with two possible readings,
 * separators drawn while typing, and where the caret stands. The first two tests sign in and
 * follow an unclear amount until the form accepts it or stops counting it. The next two edit the
 * order amount without signing in, and the last one taps into the right-aligned deposit field.
 * Steps within a test depend on each other, because the field keeps its text from one to the next.
 */
import depositFa from '../src/locales/fa/deposit';
import { openApp, signIn } from './steps';
import { expect, test } from './test';

test('an amount that could be two holds its form back, and is gone with its market', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await page.getByTestId('tab-TRADE').click();
  const [price, amount] = [page.getByTestId('order-price'), page.getByTestId('order-amount')];
  const submit = page.getByTestId('submit-BUY');
  const confirmation = page.getByRole('dialog');
  // The comma may mark thousands or decimals, so the message names both readings of 1,250.
  const question = page.getByText('1,250 can be read in two ways: write 1250 or 1.25');

  await price.fill('700000');
  // The text is typed key by key, because fill would set it in one go and the field would never
  // see the comma arrive as a keystroke.
  await amount.pressSequentially('1,250');
  await submit.click();
  await expect(question).toBeVisible();
  await expect(confirmation).toBeHidden();
  // Without its last 0 the text is 1,25. Two digits after a comma can't be a group of thousands,
  // so only 1.25 remains and the form can be sent.
  await amount.press('End');
  await amount.press('Backspace');
  await expect(question).toBeHidden();
  await submit.click();
  await expect(confirmation).toContainText('1.25');
  await page.keyboard.press('Escape');
  await expect(confirmation).toBeHidden();

  await amount.clear();
  await amount.pressSequentially('1,250');
  await expect(question).toBeVisible();
  // Choosing another market must empty the amount. Otherwise the unclear text, and the message
  // about it, would be carried over to a different coin.
  await page.getByText('USDT / IRR').click();
  await page.getByRole('dialog').getByText('BTC', { exact: true }).first().click();
  await expect(question).toBeHidden();
  await expect(amount).toHaveValue('');
});

test('an amount that may be empty holds its form back as well, unless it is folded away', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await signIn(page, 'verified');
  await page.getByTestId('action-bot').click();
  await page.getByRole('button', { name: 'Copy Bot' }).first().click();
  const terms = page.getByRole('dialog');
  await terms.getByRole('checkbox').click();
  await terms.getByRole('button').last().click();
  await expect(terms).toBeHidden();

  await page.getByLabel('Available').first().fill('100');
  const tracking = page.getByRole('checkbox', { name: 'Price Tracking' });
  const limit = page.getByLabel('Price Drop');
  const create = page.getByRole('button', { name: 'Create Bot', exact: true }).last();
  await tracking.click();
  await limit.pressSequentially('1,250');
  await create.click();
  await expect(limit).toHaveAttribute('aria-invalid', 'true');
  await expect(page.getByRole('dialog')).toBeHidden();
  // The second press folds the limit away. Its unclear text no longer counts then, so the same
  // button that was held back before now opens the dialog.
  await tracking.click();
  await create.click();
  await expect(page.getByRole('dialog')).toBeVisible();
});

test('an amount is edited as if no separators were drawn into it', async ({ page }) => {
  await openApp(page, 'EN');
  await page.getByTestId('tab-TRADE').click();
  const amount = page.getByTestId('order-amount');
  // Each row holds the typed text, the start and end of the selection, the keys pressed and the
  // text expected. Positions count the separators: 1182 is shown as 1,182, so 2 to 4 selects "18",
  // and typing 8 leaves 182. In the third row 9 makes 12.934, which is cut to 12.93, and 8 then
  // makes 12.98.
  const rows: [string, number, number, string[], string][] = [
    ['1182', 2, 4, ['8'], '182'],
    ['3.81', 2, 2, ['8', 'Backspace'], '3.8'],
    ['12.34', 3, 3, ['9', '8'], '12.98'],
    ['1250', 1, 1, ['.', '5'], '1.52'],
    ['1250', 1, 1, ['Delete'], '150'],
    ['1234567', 2, 2, ['Backspace', '9', '8'], '98,234,567'],
    ['1234', 3, 4, ['9', 'Control+z'], '1,234'],
  ];
  for (const [typed, start, end, keys, shown] of rows) {
    await amount.clear();
    await amount.pressSequentially(typed);
    // The callback runs in the browser and can't see the variables of the test, so the positions
    // are handed over as its argument.
    await amount.evaluate((field: HTMLInputElement, to) => field.setSelectionRange(...to), [
      start,
      end,
    ] as [number, number]);
    // Each key acts where the previous one left the caret, so a caret that jumps shows up as
    // digits in the wrong place.
    for (const key of keys) await page.keyboard.press(key);
    await expect(amount).toHaveValue(shown);
  }
});

test('an amount is typed whole while the page scrolls its field above the keyboard', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await page.getByTestId('tab-TRADE').click();
  await page.getByRole('button', { name: 'Chart', exact: true }).click();
  const amount = page.getByTestId('order-amount');
  await amount.tap();
  // The keyboard opens and covers the field.
  await page.setViewportSize({ width: 390, height: 430 });
  await expect(amount).not.toBeInViewport();
  // The field is out of view but still focused, so the keys reach it. The pause of 100 ms between
  // them lets the page scroll in the middle of the typing.
  await page.keyboard.type('1234', { delay: 100 });
  await expect(amount).toHaveValue('1,234');
  await expect(amount).toBeInViewport();
});

test('a tap beside a right-aligned amount puts the caret behind it, a tap on a digit there', async ({
  page,
}) => {
  await openApp(page);
  await signIn(page, 'cards');
  await page.getByTestId('tab-WALLET').click();
  await page.getByRole('button', { name: 'واریز', exact: true }).click();
  const amount = page.getByLabel(depositFa.amount, { exact: true });
  await amount.pressSequentially('50000');
  const { width, height } = (await amount.boundingBox()) ?? { width: 0, height: 0 };
  const typeAfterTap = async (x: number) => {
    // Leaving the field first makes each tap focus it anew, so the caret comes from the tap and
    // not from earlier typing.
    await amount.blur();
    await amount.tap({ position: { x, y: height / 2 } });
    await page.keyboard.type('1');
  };
  // The middle of the field is empty, left of the digits. With the caret behind 50,000 the 1 gives
  // 500,001; at the start it would give 150,000.
  await typeAfterTap(width / 2);
  await expect(amount).toHaveValue('500,001');
  // Two pixels from the right edge the tap meets the end of the number, so another 1 turns 500,001
  // into 5,000,011.
  await typeAfterTap(width - 2);
  await expect(amount).toHaveValue('5,000,011');
});
