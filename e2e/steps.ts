import type { Locator, Page } from '@playwright/test';
import { AUTHENTICATOR_CODE, makePeople, PASSWORD } from '../sandbox/people';

/** Puts the sandbox into a state; its doors are listed at /sandbox. */
export const sandbox = async (page: Page, door: string, data: object = {}) => {
  const answer = await page.request.post(`/sandbox/${door}`, { data });
  if (!answer.ok()) throw new Error(`/sandbox/${door}: ${await answer.text()}`);
};

/** The app as a guest finds it; Persian unless told otherwise. */
export const openApp = async (page: Page, lang: 'FA' | 'EN' = 'FA', address = '/') => {
  await page.addInitScript((language) => {
    if (window !== window.top || localStorage.getItem('default\\APP_LANG')) return;
    localStorage.setItem('default\\APP_LANG', language);
    localStorage.setItem('persisted\\storage', JSON.stringify({ Prefs: { appLang: language } }));
  }, lang);
  await page.goto(address);
};

/**
 * Taps twice in one place; the second tap meets whatever stands there by then. The page itself counts
 * the time between them, so that a busy machine makes no slower finger.
 */
export const tapTwice = async (target: Locator, milliseconds: number) => {
  await target.click({ trial: true });
  await target.evaluate(async (element, pause) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const tap = () => {
      const found = document.elementFromPoint(x + width / 2, y + height / 2);
      if (found instanceof HTMLElement) found.click();
    };
    tap();
    await new Promise((resolve) => setTimeout(resolve, pause));
    tap();
  }, milliseconds);
};

export const identifierField = (page: Page) => page.locator('input[autocomplete="username"]');
export const codeField = (page: Page) => page.locator('input[autocomplete="one-time-code"]');

/** From the tabs to the sign-in page. */
export const openSignIn = async (page: Page) => {
  await page.getByTestId('tab-WALLET').click();
  await identifierField(page).waitFor();
};

export const enterPassword = async (page: Page, identifier: string, password = PASSWORD) => {
  await page
    .getByRole('button', { name: /^(ورود با رمز ثابت|Login with constant password)$/ })
    .click();
  await identifierField(page).fill(identifier);
  await page.locator('input#login').fill(password);
  await page.locator('input#login').press('Enter');
};

/** It lies over tabs and titles for some seconds, and may have gone by itself. */
export const closeSnackbar = (page: Page) =>
  page
    .getByTestId('snackbar')
    .getByRole('button')
    .click({ timeout: 1000 })
    .catch(() => {});

/** From the sign-in page into the account of one of the sandbox's people, past all their factors. */
export const passSignIn = async (page: Page, key: string) => {
  const person = makePeople().find((one) => one.key === key);
  if (!person) throw new Error(`Nobody is called ${key}`);
  await enterPassword(page, person.cellNumber);
  if (person.smsFactor) await codeField(page).fill(person.code);
  if (person.authenticator) await codeField(page).fill(AUTHENTICATOR_CODE);
  await page.getByTestId('tab-HOME').waitFor();
  await closeSnackbar(page);
};

export const signIn = async (page: Page, key: string) => {
  await openSignIn(page);
  await passSignIn(page, key);
};

/** One of the pages that the profile tab leads to, by its title in the list. */
export const openFromProfile = async (page: Page, title: string) => {
  await page.getByTestId('tab-PROFILE').click();
  await page.getByRole('button', { name: title, exact: true }).click();
};
