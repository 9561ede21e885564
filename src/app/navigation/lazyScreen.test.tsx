/*
 * Checks that a start is reported only if the first page survives. Each case renders a page next
 * to `InPlace` inside the error boundary, and then counts the reports.
 */
import { useEffect } from 'react';
import { screenWithErrorBoundary } from '#/layouts/ScreenBoundary';
import { SVCodePushModule } from '#/platform/updateModule';
import { renderInApp } from '#/testing/renderInApp';
import { InPlace } from './lazyScreen';

jest.mock('#/platform/bootSplash', () => ({ hideBootSplash: () => {} }));

const fail = () => {
  throw new Error('It cannot be drawn');
};
const Standing = () => null;
const Failing = () => fail();
/**
 * Throws only after it was rendered, when `InPlace` is mounted too. The report may be scheduled by
 * then and has to be cancelled by the unmount.
 */
const Falling = () => {
  useEffect(fail);
  return null;
};

test.each([
  ['that stands', Standing, 1],
  ['that cannot be drawn', Failing, 0],
  ['that falls once it is drawn', Falling, 0],
])('the script counts as started by a page %s', async (_, Page, reports) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // The spy outlives a case, so earlier calls are cleared.
  const reportStart = jest.spyOn(SVCodePushModule, 'reportStart').mockClear();
  jest.useFakeTimers();
  const page = (
    <>
      <Page />
      <InPlace />
    </>
  );
  const app = await renderInApp(screenWithErrorBoundary({ children: page }));
  jest.runAllTimers();
  expect(reportStart).toHaveBeenCalledTimes(reports);
  jest.useRealTimers();
  await app.remove();
});
