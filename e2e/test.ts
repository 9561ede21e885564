import { test as base } from '@playwright/test';
import { createSandbox } from '../sandbox/server';
import { sandbox } from './steps';

export { expect, type Page } from '@playwright/test';

/** Each worker has its own sandbox exchange, so that tests can run in parallel. */
export const test = base.extend<object, { exchange: string }>({
  exchange: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright requires a destructuring pattern
    async ({}, use) => {
      const { url, close } = await createSandbox({ quiet: true });
      await use(url);
      await close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ exchange }, use) => use(exchange),
  /** Resets the worker's exchange before each test. */
  page: async ({ page }, use) => {
    await sandbox(page, 'reset');
    // Keeps a dev server from reloading the page when a source file is saved.
    if (process.env.APP_URL) await page.routeWebSocket(/\/(hot|message)/, () => {});
    await use(page);
  },
});
