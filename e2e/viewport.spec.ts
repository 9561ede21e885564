/*
 * Checks that the viewport tag gets maximum-scale=1 only in a browser that claims to support
 * -webkit-touch-callout, the property by which the test makes the app take it for an iPhone.
 */
import { openApp } from './steps';
import { expect, test } from './test';

test('only iPhones are kept from zooming in at a field', async ({ page }) => {
  const viewport = page.locator('meta[name="viewport"]');
  await openApp(page);
  await expect(viewport).not.toHaveAttribute('content', /maximum-scale/);
  const usual = await viewport.getAttribute('content');

  await page.addInitScript(() => {
    // Keeps the real function, which still answers for other properties. The script takes effect
    // with the reload.
    const { supports } = CSS;
    CSS.supports = (...asked: [string]) =>
      asked[0] === '-webkit-touch-callout' || supports(...asked);
  });
  await page.reload();
  await expect(viewport).toHaveAttribute('content', `${usual}, maximum-scale=1`);
});
