import { test as base } from '@playwright/test';
import { createSandbox } from '../sandbox/server';
import { sandbox } from './steps';

export { expect, type Page } from '@playwright/test';

/** Each worker has an exchange of its own, so journeys can run side by side. */
export const test = base.extend<object, { exchange: string }>({
  exchange: [
    // biome-ignore lint/correctness/noEmptyPattern: the test runner reads the pattern
    async ({}, use) => {
      const { url, close } = await createSandbox({ quiet: true });
      await use(url);
      await close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ exchange }, use) => use(exchange),
  /** Each journey finds its exchange as at the start, whatever the one before has done to it. */
  page: async ({ page }, use) => {
    await sandbox(page, 'reset');
    // A dev server would start the page anew whenever somebody saves a file.
    if (process.env.APP_URL) await page.routeWebSocket(/\/(hot|message)/, () => {});
    await use(page);
  },
});
