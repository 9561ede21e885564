/*
 * Withdraws coins and rials, and sends money to another user, through the app in a browser. A
 * withdrawal goes from openWithdraw through the form to a summary, and from there to the codes, if
 * any are asked for. Many steps spoil an answer just before the press that needs it, to see what
 * the app makes of an unknown result. What really happened is read with balance from the sandbox,
 * before and after, so that a request carried out twice would show up in the amounts. Tests that
 * depend on the order of answers hold back or alter requests with a route.
 */
import type { Route } from '@playwright/test';
import { AUTHENTICATOR_CODE, CODE } from '../sandbox/people';
import addressesEn from '../src/locales/en/addresses';
import commonEn from '../src/locales/en/common';
import withdrawEn from '../src/locales/en/withdraw';
import addressesFa from '../src/locales/fa/addresses';
import commonFa from '../src/locales/fa/common';
import withdrawFa from '../src/locales/fa/withdraw';
import { codeField, openApp, sandbox, signIn, tapTwice } from './steps';
import { expect, type Page, test } from './test';

const TEXTS = {
  EN: { common: commonEn, withdraw: withdrawEn, addresses: addressesEn },
  FA: { common: commonFa, withdraw: withdrawFa, addresses: addressesFa },
};
/**
 * Helpers take the texts of both languages under the type of the English ones, so the Persian
 * files need a compatible shape to compile.
 */
type Texts = (typeof TEXTS)['EN'];

const TETHER = 9;
const RIAL = 2;
const ADDRESS = 'TNewAddressNewAddressNewAddressNew';

/** The balance stored by the exchange: the available and the held amount. */
const balance = async (page: Page, key: string, currencyId: number) => {
  const { data } = await (await page.request.get('/sandbox/people')).json();
  // An unknown key finds nobody, and the destructuring then throws. Below, the first account is
  // used, whose balances are looked up by currency id.
  const { accounts } = data.find((person: { key: string }) => person.key === key);
  const { available, held } = accounts[0].balances[currencyId];
  return { available: Number(available), held: Number(held) };
};

const openWithdraw = async (
  page: Page,
  { common, withdraw }: Texts,
  tab: keyof Texts['withdraw'],
) => {
  await page.getByTestId('tab-WALLET').click();
  await page.getByRole('button', { name: common.withdraw, exact: true }).click();
  // The tab is given as a key of the texts, so that callers needn't know its label in the language
  // of the test.
  await page.getByRole('tab', { name: String(withdraw[tab]), exact: true }).click();
};

const chooseCurrency = async (page: Page, symbol = 'USDT') => {
  await page.getByRole('combobox').first().click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('textbox').fill(symbol);
  const row = sheet.getByRole('button', { name: new RegExp(symbol) }).last();
  await row.waitFor();
  // Waits until the search has reduced the list, because the rows could still move under the
  // click. For this reason the helper can't choose BTC itself.
  await expect(sheet.getByText('BTC', { exact: true })).toHaveCount(0);
  await row.click();
  // Once this sheet is gone, the next search for a dialog can't find it by mistake.
  await expect(sheet).toBeHidden();
};

/** Selected by role, which skips the fields of the same name in hidden tabs. */
const field = (page: Page, name: string) => page.getByRole('textbox', { name });

/**
 * Presses twice on purpose: a hasty second tap must not send a request again. The last match is
 * taken, as a page or sheet below can have a button of the same name. Where a second press has an
 * effect of its own, callers have to count it in.
 */
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().dblclick();

/**
 * Fills in the code that was sent and the one from the authenticator, then confirms. It suits only
 * people who are asked for both.
 */
const enterCodes = async (page: Page, { common }: Texts) => {
  await codeField(page).fill(CODE);
  await page
    .getByRole('dialog')
    .last()
    .getByLabel(/Google/)
    .fill(AUTHENTICATOR_CODE);
  await press(page, common.buttons.confirm);
};

for (const lang of ['EN', 'FA'] as const) {
  test(`coins go out once, whatever becomes of the answers (${lang})`, async ({ page }) => {
    test.slow();
    const texts = TEXTS[lang];
    const { common, withdraw, addresses } = texts;
    await openApp(page, lang);
    await signIn(page, 'authenticator');
    await openWithdraw(page, texts, 'cryptoWithdraw');
    // Read before the first request, as the amounts at the end are compared with it.
    const before = await balance(page, 'authenticator', TETHER);

    await chooseCurrency(page);
    await page.getByText(common.selectNetworkPlaceholder).click();
    await page.getByRole('dialog').getByText('TRC20').click();
    await field(page, withdraw.address).fill(ADDRESS);
    // Persian digits with a slash as the decimal separator; the summary has to show 12.50.
    await field(page, withdraw.amount).fill('۱۲/۵');
    await press(page, withdraw.requestWithdrawal);

    const summary = page.getByRole('dialog', { name: withdraw.confirmWithdrawal });
    for (const shown of [ADDRESS, 'TRC20', '12.50 USDT'])
      await expect(summary).toContainText(shown);
    // In the Persian font, the setting for Persian digits would also change those of addresses.
    await expect(summary.getByText(ADDRESS)).toHaveCSS('font-family', /Mulish/);
    await sandbox(page, 'answers', { path: 'withdraws/currency', action: 'refuse' });
    await press(page, withdraw.confirmButton);
    await expect(page.getByTestId('snackbar')).toBeVisible();
    // A refused request must not have touched the balance.
    expect(await balance(page, 'authenticator', TETHER)).toEqual(before);

    await sandbox(page, 'answers', { path: 'withdraws/currency', action: 'lose' });
    await press(page, withdraw.confirmButton);
    // The exchange carried out the request but its answer was lost. The app can't know the result,
    // so it must say that this was asked for before instead of simply offering it again.
    await expect(summary).toContainText(withdraw.askedBefore);
    await press(page, withdraw.seeWithdrawals);
    await page.getByRole('heading', { name: common.title.transactions_spot }).waitFor();
    // Held once, in spite of the double press and the lost answer.
    expect((await balance(page, 'authenticator', TETHER)).held).toBe(12.5);

    // After the withdrawal is found in the history, the form still has the values for another one.
    await page.getByText('12.50', { exact: true }).waitFor();
    await page.goBack();
    // The same values are requested again on purpose. As the first withdrawal has been seen in the
    // history, no warning stands in the way.
    await press(page, withdraw.requestWithdrawal);
    await press(page, withdraw.confirmButton);
    await enterCodes(page, texts);
    await press(page, addresses.confirmSaveAddress);
    await page.getByLabel(addresses.addressTitle).fill('Friend');
    await press(page, addresses.save);
    await expect(page.getByRole('dialog')).toContainText('Friend');

    const after = await balance(page, 'authenticator', TETHER);
    // The first withdrawal still waits for its codes and holds 12.5. The second was confirmed with
    // its codes and has left the held amount.
    expect(after.held).toBe(12.5);
    // Both withdrawals of 12.5 reduce what is available, together by 25. Fractions may be rounded,
    // hence toBeCloseTo.
    expect(after.available).toBeCloseTo(before.available - 25);
  });
}

test('an amount that is selected by mouse is replaced by what is typed', async ({ page }) => {
  await openApp(page);
  await signIn(page, 'verified');
  await openWithdraw(page, TEXTS.FA, 'cryptoWithdraw');
  const amount = field(page, withdrawFa.amount);
  await amount.pressSequentially('150');
  // Waits until the page has stopped moving.
  await amount.hover();
  const { x = 0, y = 0, width = 0, height = 0 } = (await amount.boundingBox()) ?? {};
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  // Drags from the middle of the field to its left edge in small moves, as a hand would. If the
  // selection were lost or incomplete, digits of 150 would remain beside the typed 30.
  await page.mouse.move(x + 1, y + height / 2, { steps: 10 });
  await page.mouse.up();
  await page.keyboard.type('30');
  await expect(amount).toHaveValue('30');
});

test('rials wait for their code and can be taken back, also from the history', async ({ page }) => {
  test.slow();
  const texts = TEXTS.EN;
  const { withdraw, common } = texts;
  await openApp(page, 'EN');
  await signIn(page, 'cards');
  await openWithdraw(page, texts, 'rialWithdraw');
  const before = await balance(page, 'cards', RIAL);
  const iban = '062061043312345678907777';
  await page.getByRole('combobox', { name: withdraw.destinationSheba }).click();
  await page.getByRole('dialog').getByText(iban).click();
  await press(page, '10,000,000 Rial');
  // The button adds 10,000,000 and press taps it twice, which makes 20,000,000.
  await expect(field(page, withdraw.amount)).toHaveValue('20,000,000');
  await expect(page.getByText('19,960,000')).toBeVisible();
  await press(page, withdraw.requestWithdrawal);
  await expect(page.getByRole('dialog')).toContainText(`IR${iban}`);
  await press(page, withdraw.confirmButton);
  await codeField(page).waitFor();
  // The money is held as soon as the withdrawal is requested, before any code is entered. The page
  // then shows 20,000,000 less, 830,000,000 instead of 850,000,000.
  expect((await balance(page, 'cards', RIAL)).held).toBe(20_000_000);
  await expect(page.getByText('IRR 830,000,000')).toBeVisible();
  await press(page, withdraw.cancelWithdraw);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByText('IRR 850,000,000')).toBeVisible();
  expect(await balance(page, 'cards', RIAL)).toEqual(before);
  // The form has kept its values after the cancellation, so the same withdrawal can be requested
  // without filling it in.
  await press(page, withdraw.requestWithdrawal);
  await press(page, withdraw.confirmButton);
  await codeField(page).fill(CODE);
  // Set after the code is filled in and before it is confirmed, so that it meets the answer to
  // this confirmation.
  await sandbox(page, 'answers', { path: '/verify', action: 'lose' });
  await press(page, common.buttons.confirm);
  await page.getByText(withdraw.askedBefore).waitFor();
  await press(page, withdraw.seeWithdrawals);
  await page.getByRole('heading', { name: common.title.transactions_spot }).waitFor();
  // Nothing is held any more and the money hasn't come back: the code was accepted, although the
  // app never got the answer.
  expect(await balance(page, 'cards', RIAL)).toEqual({
    available: before.available - 20_000_000,
    held: 0,
  });

  // Two more withdrawals wait for codes; in the history, one is canceled and the other confirmed.
  const [canceled, sent] = ['30,000,000', '40,000,000'];
  const card = (amount: string) => page.getByRole('button', { name: amount });
  await page.goBack();
  for (const amount of [canceled, sent]) {
    await field(page, withdraw.amount).fill(amount);
    await press(page, withdraw.requestWithdrawal);
    await press(page, withdraw.confirmButton);
    await codeField(page).waitFor();
    // The first Escape closes the codes and leaves the summary, the second closes the summary.
    // Counting the sheets in between keeps the second key from coming too early. The withdrawal
    // itself goes on waiting.
    for (const sheetsLeft of [1, 0]) {
      await page.keyboard.press('Escape');
      await expect(page.getByRole('dialog')).toHaveCount(sheetsLeft);
    }
  }
  await press(page, 'History');
  await card(canceled).click();
  await press(page, withdraw.cancelWithdraw);
  await expect(card(canceled)).toContainText('Canceled');
  // The 20,000,000 sent earlier and the 40,000,000 still waiting are missing; the canceled
  // 30,000,000 are back.
  const available = before.available - 60_000_000;
  expect(await balance(page, 'cards', RIAL)).toEqual({ available, held: 40_000_000 });

  await card(sent).click();
  await press(page, withdraw.confirmWithdrawal);
  await codeField(page).fill(CODE);
  await press(page, common.buttons.confirm);
  await expect(card(sent)).toContainText(/In progress|Done/);
  // Confirming takes the amount out of what is held and leaves the available balance as it was.
  expect(await balance(page, 'cards', RIAL)).toEqual({ available, held: 0 });
});

test('rials can be requested once their network is loaded; after a refusal, a press loads it', async ({
  page,
}) => {
  const { withdraw, common } = TEXTS.EN;
  const requests: Route[] = [];
  // The routes are only collected. Each request stays open until the test answers it, which makes
  // the loading state last as long as needed.
  await page.route(/\/networks\?/, (route) => requests.push(route));
  await openApp(page, 'EN');
  await signIn(page, 'cards');
  await openWithdraw(page, TEXTS.EN, 'rialWithdraw');
  await page.getByRole('combobox', { name: withdraw.destinationSheba }).click();
  await page.getByRole('dialog').getByText('062061043312345678907777').click();
  await press(page, '10,000,000 Rial');
  const request = page.getByRole('button', { name: withdraw.requestWithdrawal, exact: true });
  await expect(request).toHaveAttribute('aria-busy', 'true');
  // While the network loads, the button reports that it is busy but can still be pressed.
  await expect(request).toBeEnabled();

  await requests[0]?.fulfill({ json: { status: 'failed' } });
  // A single click instead of press, because the number of requests is counted below and a second
  // tap could disturb it.
  await request.click();
  await expect(page.getByTestId('snackbar')).toContainText(common.messages.listNotLoaded);
  // The press both reported the failure and sent a new request.
  await expect.poll(() => requests.length).toBe(2);
  // Lets the second request through to the sandbox; with its answer the summary can open.
  await requests[1]?.continue();
  await request.click();
  await expect(page.getByRole('dialog', { name: withdraw.confirmWithdrawal })).toBeVisible();
});

test('before the first coins go out a video is seen, once, and a failure after it is told', async ({
  page,
}) => {
  test.slow();
  const texts = TEXTS.EN;
  const { withdraw, common } = texts;
  // Installed before the app opens, so that the timers of the page run on this clock from the
  // beginning.
  await page.clock.install();
  await sandbox(page, 'people/authenticator', { services: { done_withdraw_after_deposit: true } });
  await openApp(page, 'EN');
  await signIn(page, 'authenticator');
  await openWithdraw(page, texts, 'cryptoWithdraw');
  await chooseCurrency(page);
  await page.getByText(common.selectNetworkPlaceholder).click();
  await page.getByRole('dialog').getByText('TRC20').click();
  await field(page, withdraw.address).fill(ADDRESS);
  await field(page, withdraw.amount).fill('12');
  await press(page, withdraw.requestWithdrawal);
  await press(page, withdraw.confirmButton);

  const seen = page.getByRole('button', { name: common.buttons.gotIt }).last();
  await expect(seen).toBeDisabled();
  // Moves the clock ahead by 141 seconds at once. The click below waits until the button is
  // enabled, so it fails if the time hasn't counted.
  await page.clock.fastForward('02:21');
  await sandbox(page, 'answers', { path: 'betaTestService', action: 'gateway' });
  await seen.click();
  await expect(page.getByTestId('snackbar')).toContainText(common.messages.requestFailed);
  // The video is closed even though the request failed, so the user isn't made to watch it again.
  await expect(seen).toBeHidden();
  // The server has recorded that the video was watched, and refuses to record it again.
  const refused = { path: 'cool_down_first_withdraw', action: 'refuse', description: 'Known' };
  // Repeated nine times, so that the refusal also meets later attempts and not just the first.
  await sandbox(page, 'answers', { ...refused, times: 9 });
  await press(page, withdraw.confirmButton);
  await expect(page.getByTestId('snackbar')).toContainText('Known');
  // The refusal has been told once. The next press has to lead on to the codes, or the withdrawal
  // could never be made.
  await press(page, withdraw.confirmButton);
  await codeField(page).waitFor();
  expect((await balance(page, 'authenticator', TETHER)).held).toBe(12);
});

test('money reaches another user by a number typed in Persian digits', async ({ page }) => {
  test.slow();
  const texts = TEXTS.FA;
  const { withdraw, common } = texts;
  await openApp(page, 'FA');
  await signIn(page, 'authenticator');
  await openWithdraw(page, texts, 'internalWithdraw');
  // The balance of the receiver is compared, since only that shows that the money has arrived.
  const before = await balance(page, 'verified', TETHER);
  await chooseCurrency(page);
  // Persian digits and a space at the end, as they may be typed or pasted; the summary has to show
  // 09120000002.
  await field(page, withdraw.internal.info.phone).fill('۰۹۱۲۰۰۰۰۰۰۲ ');
  await field(page, withdraw.amount).fill('3');
  await press(page, withdraw.requestWithdrawal);
  await expect(page.getByRole('dialog')).toContainText('09120000002');
  await press(page, withdraw.confirmButton);
  await codeField(page).waitFor();
  // The summary closed when it was confirmed, and opens again because the result is unknown.
  await sandbox(page, 'answers', { path: '/verify', action: 'gateway' });
  await enterCodes(page, texts);
  await page.getByText(withdraw.askedBefore).waitFor();
  // Closes the summary that reports the unknown result, so that the same transfer can be requested
  // again from the form.
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await press(page, withdraw.requestWithdrawal);
  await press(page, withdraw.confirmButton);
  await enterCodes(page, texts);
  await page.getByRole('heading', { name: common.title.transactions_spot }).waitFor();
  // The codes were entered twice, but the receiver has only 3 more: the attempt without a known
  // result must not add another 3.
  expect((await balance(page, 'verified', TETHER)).available).toBeCloseTo(before.available + 3);
});

test('a saved address brings its memo, and what waits for its codes is not asked of the balance again', async ({
  page,
}) => {
  test.slow();
  const texts = TEXTS.EN;
  const { withdraw, common } = texts;
  const saved = 'rDsbeomae4FXwgQTJp9Rs64Qg9vDiTCdBv';
  // Gets its real value inside the promise below, whose function runs at once. The empty function
  // only satisfies the compiler until then.
  let sendBook = () => {};
  const bookMaySend = new Promise<void>((resolve) => {
    sendBook = resolve;
  });
  await page.route(/\/addresses\/white$/, async (route) => {
    // Holds the address book back until sendBook is called. Afterwards the promise stays resolved
    // and later requests pass without delay.
    await bookMaySend;
    await route.continue();
  });
  await openApp(page, 'EN');
  await signIn(page, 'authenticator');
  await openWithdraw(page, texts, 'cryptoWithdraw');
  const chooseRipple = async () => {
    await chooseCurrency(page, 'XRP');
    await page.getByText(common.selectNetworkPlaceholder).click();
    await page.getByRole('dialog').getByText('Ripple').last().click();
  };
  await chooseRipple();
  // Adds what copying can bring along: an invisible left-to-right mark, a space after nine
  // characters and a line break. The field has to end up with the bare address.
  await field(page, withdraw.address).fill(`\u200e${saved.slice(0, 9)} ${saved.slice(9)}\n`);
  await expect(field(page, withdraw.address)).toHaveValue(saved);
  await page.getByText(withdraw.maxAvailable).last().click();
  // The memo is still empty, as the address book that contains it hasn't arrived.
  await expect(field(page, withdraw.memo)).toHaveValue('');
  await press(page, withdraw.requestWithdrawal);
  // Releases the address book's response, which was held back until now. The summary waits for it.
  sendBook();
  const summary = page.getByRole('dialog', { name: withdraw.confirmWithdrawal });
  // The summary shows the memo from the book, although the request was pressed before the book was
  // there.
  await expect(summary).toContainText('20417');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // An emptied memo counts as the user's decision. It must not be filled in again, and the summary
  // points out that it is missing.
  await field(page, withdraw.memo).fill('');
  await press(page, withdraw.requestWithdrawal);
  await expect(summary).toContainText(withdraw.noMemo);
  await press(page, withdraw.confirmButton);
  await codeField(page).waitFor();
  // Closes the codes and then the summary without canceling, so the withdrawal keeps waiting and
  // goes on holding its amount.
  await page.keyboard.press('Escape');
  await expect(codeField(page)).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The form still has the whole balance as its amount, which is now held by the waiting
  // withdrawal. The app has to return to the codes instead of finding the balance too small.
  await press(page, withdraw.requestWithdrawal);
  await press(page, withdraw.confirmButton);
  await codeField(page).waitFor();
  // Cancels the withdrawal that was waiting, so that the steps below start without one.
  await press(page, withdraw.cancelWithdraw);
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // The address has been used for a withdrawal, so the app now suggests it.
  await page.getByRole('tab', { name: withdraw.internalWithdraw, exact: true }).click();
  await page.getByRole('tab', { name: withdraw.cryptoWithdraw, exact: true }).click();
  await chooseRipple();
  await field(page, withdraw.address).click();
  await page.getByRole('option').click();
  await expect(field(page, withdraw.memo)).toHaveValue('20417');
  // A memo that came with a saved address leaves with it, or the coins would go to a stranger's
  // address with a memo that isn't theirs. Entering the saved address again brings it back.
  await field(page, withdraw.address).fill('rSomebodyElse');
  await expect(field(page, withdraw.memo)).toHaveValue('');
  await field(page, withdraw.address).fill(saved);
  await expect(field(page, withdraw.memo)).toHaveValue('20417');
});

for (const lang of ['EN', 'FA'] as const) {
  test(`a memo typed by hand stays when a saved address comes after it (${lang})`, async ({
    page,
  }) => {
    test.slow();
    const texts = TEXTS[lang];
    const { withdraw } = texts;
    const saved = 'rDsbeomae4FXwgQTJp9Rs64Qg9vDiTCdBv';
    const savedWithout = 'rWithoutMemoWithoutMemoWithoutMemo';
    await page.route(/\/addresses\/white$/, async (route) => {
      const response = await route.fetch();
      const book = await response.json();
      const ripple = book.data.find((one: { address: string }) => one.address === saved);
      // A second entry made from the real one, with another address and no memo. The fields after
      // the spread replace the copied ones.
      const plain = { ...ripple, id: 99, address: savedWithout, tag: '', title: 'Plain' };
      await route.fulfill({ response, json: { ...book, data: [...book.data, plain] } });
    });
    await openApp(page, lang);
    await signIn(page, 'authenticator');
    await openWithdraw(page, texts, 'cryptoWithdraw');
    await chooseCurrency(page, 'XRP');
    await page.getByText(texts.common.selectNetworkPlaceholder).click();
    await page.getByRole('dialog').getByText('Ripple').last().click();
    const summary = page.getByRole('dialog', { name: withdraw.confirmWithdrawal });
    const option = (memo: string) => page.getByRole('button', { name: memo });

    await field(page, withdraw.amount).fill('20');
    await field(page, withdraw.memo).fill('777');
    await field(page, withdraw.address).fill(savedWithout);
    // The saved address has no memo, which must not erase the one typed before.
    await expect(field(page, withdraw.memo)).toHaveValue('777');

    // The address is saved with a different memo, so the user has to choose one of them first.
    await field(page, withdraw.address).fill(saved);
    // Both memos are offered as buttons that are named after them.
    await expect(option('777')).toBeVisible();
    await press(page, withdraw.requestWithdrawal);
    await expect(page.getByText(withdraw.memoChoice.question)).toHaveAttribute(
      'aria-live',
      'polite',
    );
    // The press opens no summary while the question is unanswered. The question is marked as a
    // live region instead, which lets screen readers announce it.
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await option('777').dblclick();
    await expect(field(page, withdraw.memo)).toHaveValue('777');

    // Selecting the address in the address book prompts again; now the saved memo is chosen.
    await press(page, withdraw.selectAddress);
    await page.getByRole('dialog').getByText(saved).click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    // The second tap hits what has moved to this position, and must not enter the whole balance.
    await tapTwice(option('20417'), 120);
    await expect(field(page, withdraw.memo)).toHaveValue('20417');
    // Still the 20 entered above, and not the maximum that a stray tap would have filled in.
    await expect(field(page, withdraw.amount)).toHaveValue('20');

    // Replaces the saved memo by hand, which makes it the user's own again. It therefore stays
    // when the address changes to the one without a memo.
    await field(page, withdraw.memo).fill('777');
    await field(page, withdraw.address).fill(savedWithout);
    await press(page, withdraw.requestWithdrawal);
    await expect(summary).toContainText('777');
    // The wait begins before the press, as the request could otherwise be over before anyone looks
    // for it.
    const request = page.waitForRequest(/withdraws\/currency/);
    await press(page, withdraw.confirmButton);
    expect((await request).postDataJSON()).toMatchObject({ address: savedWithout, tag: '777' });
  });
}

test('what is in doubt, or waits for its codes, is known after leaving the page', async ({
  page,
}) => {
  test.slow();
  const texts = TEXTS.EN;
  const { withdraw, common } = texts;
  await openApp(page, 'EN');
  await signIn(page, 'authenticator');
  // Fills the form from scratch and ends with the largest amount available. Where another amount
  // is needed, the caller overwrites it.
  const fill = async () => {
    await chooseCurrency(page);
    await page.getByText(common.selectNetworkPlaceholder).click();
    await page.getByRole('dialog').getByText('TRC20').click();
    await field(page, withdraw.address).fill(ADDRESS);
    await page.getByText(withdraw.maxAvailable).last().click();
  };
  const summary = page.getByRole('dialog', { name: withdraw.confirmWithdrawal });
  const close = async () => {
    await page.keyboard.press('Escape');
    await expect(summary).toBeHidden();
  };
  await openWithdraw(page, texts, 'cryptoWithdraw');
  await fill();
  await field(page, withdraw.amount).fill('12.5');
  await press(page, withdraw.requestWithdrawal);
  await sandbox(page, 'answers', { path: 'withdraws/currency', action: 'lose' });
  await press(page, withdraw.confirmButton);
  await expect(summary).toContainText(withdraw.askedBefore);
  // The user leaves without looking at the history, so the result of the withdrawal stays in
  // doubt.
  await close();

  await page.getByRole('tab', { name: withdraw.rialWithdraw, exact: true }).click();
  await page.getByRole('tab', { name: withdraw.cryptoWithdraw, exact: true }).click();
  await fill();
  await field(page, withdraw.amount).fill('12.5');
  await press(page, withdraw.requestWithdrawal);
  // The form was filled in anew, so the warning can't come from its former state: the app
  // recognizes the same withdrawal by what is entered.
  await expect(summary).toContainText(withdraw.askedBefore);
  // A reload clears the memory of the page. The warning can return only if the app has stored the
  // doubtful withdrawal elsewhere.
  await page.reload();
  await openWithdraw(page, texts, 'cryptoWithdraw');
  await fill();
  await field(page, withdraw.amount).fill('12.5');
  await press(page, withdraw.requestWithdrawal);
  await expect(summary).toContainText(withdraw.askedBefore);
  // The history fails to load this time. Merely opening it must not settle the doubt, as the user
  // hasn't seen whether the withdrawal is there.
  await sandbox(page, 'answers', { path: 'withdraws?', method: 'GET', action: 'refuse' });
  await press(page, withdraw.seeWithdrawals);
  await page.getByText(common.messages.listNotLoaded).waitFor();
  await page.goBack();
  await press(page, withdraw.requestWithdrawal);
  await expect(summary).toContainText(withdraw.askedBefore);
  await press(page, withdraw.seeWithdrawals);
  await page.getByText('12.50', { exact: true }).waitFor();

  // After the withdrawal is found in the history, the remaining balance can be withdrawn.
  await page.goBack();
  await fill();
  // Kept now, because the maximum will be a different one as soon as this amount is held.
  const rest = await field(page, withdraw.amount).inputValue();
  await press(page, withdraw.requestWithdrawal);
  await press(page, withdraw.confirmButton);
  await codeField(page).waitFor();
  // Leaves while the codes are awaited, without canceling, so the whole balance is held by the two
  // withdrawals.
  await page.reload();
  await openWithdraw(page, texts, 'cryptoWithdraw');
  await fill();
  // The maximum no longer gives this amount, so it is typed in. The app has to recognize the
  // waiting withdrawal and ask for its codes, although the balance wouldn't cover another one.
  await field(page, withdraw.amount).fill(rest);
  await press(page, withdraw.requestWithdrawal);
  await press(page, withdraw.confirmButton);
  await enterCodes(page, texts);
  await expect(page.getByTestId('snackbar')).toContainText(common.messages.withdrawSuccess);
  // The rest has gone out with its codes, and only the first withdrawal of 12.5 is still held.
  expect((await balance(page, 'authenticator', TETHER)).held).toBe(12.5);
});
