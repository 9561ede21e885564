import { openApp } from './steps';
import { expect, test } from './test';

test('a tutorial explains its product, begins with the first note and plays its videos', async ({
  page,
}) => {
  await openApp(page, 'EN');
  await page.getByTestId('tab-TRADE').click();
  await page.getByRole('tab', { name: 'Cross' }).click();
  await page.getByRole('button', { name: 'Tutorial' }).click();
  await expect(page.getByText('you buy with the credit', { exact: false })).toBeVisible();
  await page.getByRole('tab', { name: 'Important Notes' }).click();
  await expect(page.getByText('First fill your margin wallet')).toBeVisible();

  await page.getByRole('tab', { name: 'Tutorial', exact: true }).click();
  await page.getByRole('button', { name: /^Video Tutorial/ }).click();
  await page.getByRole('button', { name: /^Taking a long position/ }).click();
  await page.getByRole('button', { name: 'Play', exact: true }).click();
  const isPaused = () => page.locator('video').evaluate((video: HTMLVideoElement) => video.paused);
  await expect.poll(isPaused).toBe(false);

  // The progress bar runs from right to left.
  const bar = page.getByRole('slider', { name: 'Position in the Video' });
  const played = async () => Number(await bar.getAttribute('aria-valuenow'));
  await expect.poll(played).toBeGreaterThan(0);
  const { width = 0 } = (await bar.boundingBox()) ?? {};
  // Dragging the bar must not count as a swipe to the next video, which would pause this one.
  await bar.dragTo(bar, {
    sourcePosition: { x: width * 0.1, y: 20 },
    targetPosition: { x: width * 0.4, y: 20 },
  });
  await expect.poll(played).toBeGreaterThan(59);
  expect(await isPaused()).toBe(false);
  await page.getByRole('button', { name: 'Play', exact: true }).click();
  await expect.poll(isPaused).toBe(true);

  // A video that has ended returns to its start: phones could not play it again otherwise.
  await page.getByRole('button', { name: 'Play', exact: true }).click();
  await page.locator('video').evaluate((video: HTMLVideoElement) => {
    video.currentTime = video.duration;
  });
  await expect.poll(played).toBe(0);
  await expect.poll(isPaused).toBe(true);

  // Swiping to the next video must not count as a tap on the current one.
  await page.getByRole('button', { name: 'Play', exact: true }).click();
  await expect.poll(isPaused).toBe(false);
  const frame = await page.locator('video').boundingBox();
  if (!frame) throw new Error('The video is out of sight');
  const y = frame.y + frame.height / 3;
  await page.mouse.move(frame.x + 40, y);
  await page.mouse.down();
  await page.mouse.move(frame.x + frame.width - 40, y, { steps: 8 });
  await page.mouse.up();
  await expect(page.getByText('Getting to know cross margin')).toBeVisible();
  expect(await isPaused()).toBe(true);
});
