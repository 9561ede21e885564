/*
 * Brings money and coins in and manages the addresses and cards that belong to them. Three of the
 * tests run in English and in Persian, taking the texts from the app's own translations, and the
 * others run in English. Requests are refused, delayed or lost on purpose, to check that the app
 * offers another try or finds out by itself what was saved. Where something is copied, the test
 * reads the clipboard, for which it needs permission first.
 */
import { AUTHENTICATOR_CODE, CODE } from '../sandbox/people';
import addressesEn from '../src/locales/en/addresses';
import cardsEn from '../src/locales/en/cards';
import commonEn from '../src/locales/en/common';
import depositEn from '../src/locales/en/deposit';
import addressesFa from '../src/locales/fa/addresses';
import cardsFa from '../src/locales/fa/cards';
import commonFa from '../src/locales/fa/common';
import depositFa from '../src/locales/fa/deposit';
import { codeField, openApp, openFromProfile, sandbox, signIn } from './steps';
import { expect, type Page, test } from './test';

/**
 * The keys are the language codes that openApp takes, so one variable selects both the app's
 * language and the expected texts.
 */
const TEXTS = {
  EN: { addresses: addressesEn, cards: cardsEn, common: commonEn, deposit: depositEn },
  FA: { addresses: addressesFa, cards: cardsFa, common: commonFa, deposit: depositFa },
};

/**
 * Marks the instruction videos as seen. It has to be called before the app is opened, because the
 * script takes effect when a page loads.
 */
const skipVideos = (page: Page) =>
  page.addInitScript(
    (seen) => {
      // The doubled backslash stands for a single one in the name of the entry.
      localStorage.setItem('default\\TUTORIAL', seen);
    },
    JSON.stringify({ deposit: true, depositId: true }),
  );

/**
 * The exact name matters: without it, "Copy" would also match longer names that contain it.
 */
const buttonOf = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

const copiedText = (page: Page) => page.evaluate(() => navigator.clipboard.readText());

const openDeposit = async (page: Page, title: string) => {
  await page.getByTestId('tab-WALLET').click();
  await buttonOf(page, title).click();
};

// The tests are declared once per language, and the language in their titles keeps them apart.
for (const lang of ['EN', 'FA'] as const) {
  const { addresses, cards, common, deposit } = TEXTS[lang];

  test(`rials come in through the bank's page (${lang})`, async ({ page, context }) => {
    await openApp(page, lang);
    await signIn(page, 'cards');
    // An amount that was entered before the limits have loaded is kept.
    await sandbox(page, 'answers', { path: 'networks?deposit=1', action: 'delay', seconds: 2 });
    await openDeposit(page, common.deposit);
    // Waiting starts before the amount is typed. The answer is held back for two seconds, so the
    // limits arrive when the field is already filled.
    const limits = page.waitForResponse(/networks\?deposit=1/);
    await page.getByLabel(deposit.amount).fill('۱۰۰۰۰۰۰۰');
    await limits;
    await page.getByRole('combobox', { name: cards.selectCard }).click();
    await page.getByText('6037 9912').click();
    // 2,000 less than the 10,000,000 entered, which is the sum that will reach the balance.
    await expect(page.getByText('IRR 9,998,000')).toBeVisible();
    await buttonOf(page, deposit.pay).click();

    // The bank's page opens in a new tab. The event has to be awaited from before the press, or
    // the tab could open unnoticed.
    const bankPage = context.waitForEvent('page');
    await buttonOf(page, deposit.continueRialDeposit).click();
    const bank = await bankPage;
    await expect(bank.getByText('10,000,000 IRR')).toBeVisible();
    await bank.getByRole('button').first().click();
    await bank.getByTestId('fund-2').waitFor({ timeout: 30_000 });
    // The bank's tab ends up in the app and shows the new balance: 850,000,000 plus 9,998,000.
    await expect(bank.getByTestId('fund-2')).toContainText('859,998,000');

    // The first tab still shows its dialog, which has to be closed before the history can be
    // reached.
    await page.getByRole('dialog').getByRole('button').first().click();
    await buttonOf(page, lang === 'EN' ? 'History' : 'تاریخچه').click();
    await expect(page.getByText('9,998,000').last()).toBeVisible();
  });

  test(`a coin that needs a memo shows it beside the address (${lang})`, async ({
    page,
    context,
  }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    await skipVideos(page);
    const network = page.getByRole('combobox', { name: common.selectNetwork });
    const create = buttonOf(page, deposit.createAddress);
    const retry = buttonOf(page, common.buttons.retry);
    await openApp(page, lang);
    await signIn(page, 'cards');
    await openDeposit(page, common.deposit);

    await sandbox(page, 'answers', { path: 'networks?deposit=1&currency_id=1', action: 'refuse' });
    await page.getByRole('tab', { name: deposit.cryptoDeposit }).click();
    await retry.waitFor();
    // A list that failed to load must not be presented as an empty one; the user gets a button for
    // trying again instead.
    await expect(page.getByText(deposit.inactive.empty)).toBeHidden();
    await retry.click();
    await expect(retry).toBeHidden();

    await page.getByRole('combobox', { name: common.selectCryptoCurrency }).click();
    await page.getByPlaceholder(common.search, { exact: true }).fill('XRP');
    await page.getByRole('dialog').getByText('XRP', { exact: true }).first().click();
    await sandbox(page, 'answers', { path: 'users/me/addresses', action: 'refuse' });
    await network.click();
    await page.getByRole('dialog').getByText('Ripple', { exact: true }).click();
    await buttonOf(page, common.buttons.gotIt).click();
    // While it is unknown whether an address exists already, the app must not offer to create one.
    await expect(create).toBeHidden();
    await retry.click();
    await create.waitFor();
    // The address is created, but the list that contains it then fails to load.
    await sandbox(page, 'answers', { path: 'users/me/addresses', action: 'refuse' });
    await create.click();
    // Only the list is loaded again here. The address exists by now, so it has to appear without a
    // second creation.
    await retry.click();

    await expect(page.getByRole('img', { name: /XRP.*Ripple/ })).toBeVisible();
    // An r followed by 34 letters or digits. The address is new, so the test reads it from the
    // page to compare it with the clipboard.
    const address = await page.getByText(/^r\w{34}$/).innerText();
    await buttonOf(page, common.copy).first().click();
    // Copying finishes some time after the press, so the clipboard is read until it holds the
    // address.
    await expect.poll(() => copiedText(page)).toBe(address);
    await expect(page.getByText('100007', { exact: true })).toBeVisible();
    // The first copy button belongs to the address and the last one to the memo.
    await buttonOf(page, common.copy).last().click();
    await expect.poll(() => copiedText(page)).toBe('100007');
  });

  test(`an address is saved, made safe and deleted (${lang})`, async ({ page }) => {
    const address = 'rEb8TK3gBgk5auZkwc6sHnwrGVJH8DuaLh';
    const saved = page.getByText(address, { exact: true });
    const more = buttonOf(page, lang === 'EN' ? 'More' : 'بیشتر').first();
    // Enters both codes into the uppermost dialog: the one that was sent goes into the code field,
    // that of the authenticator into the last input. It returns once the dialog has closed, so the
    // next step can't start too early.
    const enterCodes = async () => {
      const codes = page.getByRole('dialog').last();
      await codeField(page).fill(CODE);
      await codes.locator('input').last().fill(AUTHENTICATOR_CODE);
      await buttonOf(page, common.buttons.confirm).click();
      await expect(codes).toBeHidden();
    };
    await openApp(page, lang);
    await signIn(page, 'authenticator');
    await openFromProfile(page, lang === 'EN' ? 'Security' : 'امنیت');
    await page.getByRole('button', { name: common.title.address_management }).click();
    await buttonOf(page, addresses.addNewAddress).click();
    await page.getByText(addresses.favoriteAddressDescription).click();

    await page.getByLabel(addresses.title, { exact: true }).fill('Ripple ۲');
    await page.getByRole('combobox', { name: common.selectNetwork }).click();
    await page.getByRole('dialog').getByText('Ripple', { exact: true }).click();
    // Typed in Persian digits, the memo must be saved as 1234, as the list shows below.
    await page.getByLabel(/Memo/).fill('۱۲۳۴');
    await page.getByLabel(addresses.address, { exact: true }).fill(address);
    await buttonOf(page, addresses.submitText).click();
    await expect(saved).toBeVisible();
    await expect(page.getByText('1234', { exact: true })).toBeVisible();

    await more.click();
    await page.getByRole('menuitem').first().click();
    await buttonOf(page, addresses.addresses.convertToWhiteAddressButton).click();
    await enterCodes();
    // The list of all addresses includes whitelist addresses only while the whitelist mode is on.
    await expect(saved).toBeHidden();
    await page.getByRole('tab', { name: addresses.whitelist, exact: true }).click();
    await expect(saved).toBeVisible();
    const whitelist = page.getByRole('switch', { name: addresses.activateWhitelist });
    // The switch ignores presses until it has stopped moving for a while, so the press is repeated.
    await expect(async () => {
      // The press is repeated only while the codes are not asked for, because another one would
      // hit the open dialog. The short time limits end a failed attempt quickly, so that the next
      // can begin.
      if (await codeField(page).isHidden()) await whitelist.click({ timeout: 1000 });
      await expect(codeField(page)).toBeVisible({ timeout: 500 });
    }).toPass();
    await enterCodes();
    await expect(whitelist).toBeChecked();
    await page.getByRole('tab', { name: addresses.all, exact: true }).click();
    await expect(saved).toBeVisible();

    await more.click();
    // The menu now has a single entry, or this press would fail for being ambiguous. Before the
    // address was made safe, the first entry was the one for converting it.
    await page.getByRole('menuitem').click();
    await buttonOf(page, addresses.confirmButton).last().click();
    await expect(saved).toBeHidden();
  });
}

test('a new safe address whose codes were accepted without a response is saved', async ({
  page,
}) => {
  const { addresses, common } = TEXTS.EN;
  await openApp(page, 'EN');
  await signIn(page, 'authenticator');
  await openFromProfile(page, 'Security');
  await page.getByRole('button', { name: common.title.address_management }).click();
  await buttonOf(page, addresses.addNewAddress).click();
  await page.getByText(addresses.whiteAddressDescription).click();
  await page.getByLabel(addresses.title, { exact: true }).fill('Safe');
  await page.getByRole('combobox', { name: common.selectNetwork }).click();
  await page.getByRole('dialog').getByText('Ripple', { exact: true }).click();
  await page
    .getByLabel(addresses.address, { exact: true })
    .fill('rEb8TK3gBgk5auZkwc6sHnwrGVJH8DuaLh');
  await buttonOf(page, addresses.submitText).click();
  await codeField(page).fill(CODE);
  await page.getByRole('dialog').last().locator('input').last().fill(AUTHENTICATOR_CODE);
  // The exchange accepts the codes, but the app doesn't learn of it. Both failures are arranged
  // after the form was sent, so that they meet the confirmation and not an earlier step.
  await sandbox(page, 'answers', { path: 'white/verify', action: 'lose' });
  // Looking the address up fails as well at first. The method limits this failure to reading the
  // list, and the app has to ask again before it can report the address as saved.
  await sandbox(page, 'answers', { path: 'addresses/white', method: 'get', action: 'gateway' });
  await buttonOf(page, common.buttons.confirm).click();
  await expect(page.getByTestId('snackbar')).toContainText('Safe');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test("the exchange's card is copied after a warning, and one's own is added and deleted", async ({
  page,
  context,
}) => {
  const destination = page.getByText('6219-8610-1234-5673');
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await skipVideos(page);
  await openApp(page, 'EN');
  await signIn(page, 'cards');
  await openDeposit(page, 'Deposit');
  await page.getByRole('tab', { name: 'Card-to-Card' }).click();
  await buttonOf(page, 'See').click();
  await page.getByRole('checkbox').click();
  // Ticking the box is not enough: the card number appears only after the warning has been
  // confirmed.
  await expect(destination).toBeHidden();
  await buttonOf(page, 'Confirm').click();
  await expect(destination).toBeVisible();
  await buttonOf(page, 'Copy').click();
  // The number is shown with dashes but copied without them.
  await expect.poll(() => copiedText(page)).toBe('6219861012345673');
  await page.getByRole('tab', { name: /^Identified Deposit/ }).click();
  const iban = page.getByText(/^IR\d{24}$/);
  // Several copy buttons may be on the page. The path goes from the IBAN up to its parent and
  // takes all elements inside, and the button must be among those.
  await buttonOf(page, 'Copy').and(iban.locator('xpath=..//*')).click();
  await expect.poll(() => copiedText(page)).toBe(await iban.innerText());

  await page.goBack();
  await openFromProfile(page, 'Credit Cards');
  const numbers = page.getByText(/^\d{4}( \d{4}){3}$/);
  // Reading the texts doesn't wait for anything, so the count makes sure first that the three
  // cards have loaded.
  await expect(numbers).toHaveCount(3);
  const before = await numbers.allTextContents();
  await buttonOf(page, 'Add New Card').click();
  await page.getByLabel('Card Number').fill('6219861034529007');
  // The first press looks up the owner of the card, and the second one, after the name has
  // appeared, adds it and closes the dialog.
  await buttonOf(page, 'Calculate Iban').click();
  await page.getByText('Account Owner').waitFor();
  await buttonOf(page, 'Calculate Iban').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The new card comes after the earlier ones, which keep their order. That is why the last delete
  // button below belongs to it.
  await expect(numbers).toHaveText([...before, '6219 8610 3452 9007']);

  await buttonOf(page, 'Delete').last().click();
  await buttonOf(page, 'Confirm').click();
  await expect(numbers).toHaveText(before);
});
