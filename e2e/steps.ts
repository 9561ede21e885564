import type { Locator, Page } from '@playwright/test';
import { AUTHENTICATOR_CODE, makePeople, PASSWORD } from '../sandbox/people';

/** Calls one of the sandbox's control endpoints, which `GET /sandbox` lists. */
export const sandbox = async (page: Page, door: string, data: object = {}) => {
  const answer = await page.request.post(`/sandbox/${door}`, { data });
  if (!answer.ok()) throw new Error(`/sandbox/${door}: ${await answer.text()}`);
};

/** Opens the app without a signed-in user, in Persian by default. */
export const openApp = async (page: Page, lang: 'FA' | 'EN' = 'FA', address = '/') => {
  await page.addInitScript((language) => {
    if (window !== window.top || localStorage.getItem('default\\APP_LANG')) return;
    localStorage.setItem('default\\APP_LANG', language);
    localStorage.setItem('persisted\\storage', JSON.stringify({ Prefs: { appLang: language } }));
  }, lang);
  await page.goto(address);
};

/** Makes work that waits for an idle app wait as long as it does on a busy phone. */
export const neverIdle = (page: Page) =>
  page.addInitScript(() => {
    window.requestIdleCallback = () => 0;
  });

/**
 * Taps twice at one position; the second tap hits whatever is displayed there by then. The pause is
 * measured in the page, so that a busy machine does not prolong it.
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

/**
 * Drags a slider from its minimum, which is on the left only in Persian, to the middle. The mouse
 * button stays pressed, since a click in the middle would set the value too.
 */
export const dragToMiddle = async (page: Page, slider: Locator, lang: 'FA' | 'EN') => {
  // Waits until the page has stopped moving.
  await slider.hover();
  const { x = 0, y = 0, width = 0, height = 0 } = (await slider.boundingBox()) ?? {};
  const middle = y + height / 2;
  await page.mouse.move(lang === 'FA' ? x + 9 : x + width - 9, middle);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, middle, { steps: 5 });
};

export const identifierField = (page: Page) => page.locator('input[autocomplete="username"]');
export const codeField = (page: Page) => page.locator('input[autocomplete="one-time-code"]');

/** Opens the sign-in page from the tabs. */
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

/** The snackbar covers tabs and titles for some seconds, and may already have disappeared. */
export const closeSnackbar = (page: Page) =>
  page
    .getByTestId('snackbar')
    .getByRole('button')
    .click({ timeout: 1000 })
    .catch(() => {});

/** Signs in a ready-made user on the sign-in page, including all second factors. */
export const passSignIn = async (page: Page, key: string, by?: 'email') => {
  const person = makePeople().find((one) => one.key === key);
  if (!person) throw new Error(`Nobody is called ${key}`);
  await enterPassword(page, person[by ?? 'cellNumber']);
  if (person.smsFactor) await codeField(page).fill(person.code);
  if (person.authenticator) await codeField(page).fill(AUTHENTICATOR_CODE);
  await page.getByTestId('tab-HOME').waitFor();
  await closeSnackbar(page);
};

export const signIn = async (page: Page, key: string) => {
  await openSignIn(page);
  await passSignIn(page, key);
};

/** Opens a page from the list in the profile tab, by its title there. */
export const openFromProfile = async (page: Page, title: string) => {
  await page.getByTestId('tab-PROFILE').click();
  await page.getByRole('button', { name: title, exact: true }).click();
};
