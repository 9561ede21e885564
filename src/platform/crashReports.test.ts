/*
 * Feeds made-up window events to the crash reporter and collects the text of each report in
 * `reports`, which `arrival` polls. Errors raised before the `load` event have to be reported
 * after it, in their original order.
 */
import { crashReports } from './crashReports';
import type { CrashReportSettings } from './reportScope';

const reports: string[] = [];
const beforeSend = ({ message, exception }: ReturnType<typeof JSON.parse>) => {
  reports.push(message ?? exception.values[0].value);
  // Null makes the library drop the event, so nothing is sent to the server.
  return null;
};
const pause = () => new Promise((resolve) => setTimeout(resolve, 10));
const arrival = async (text: string) => {
  while (!reports.includes(text)) await pause();
};
const fail = (text: string, place = 'https://exchange.example/index.js') => {
  // The URL filter looks at the address in the stack, so `place` decides whether an error counts
  // as one of an extension.
  const error = Object.assign(new Error(text), { stack: `Error\n    at run (${place}:1:2)` });
  window.dispatchEvent(new ErrorEvent('error', { error }));
};

test('early errors are reported, repeated ones once, and those of browser extensions never', async () => {
  // Jest fails a test if an `error` event has no listener.
  window.addEventListener('error', () => {});
  crashReports.init({ dsn: 'https://key@reports.example/1', beforeSend } as CrashReportSettings);
  fail('early');
  fail('of an extension', 'chrome-extension://abc/content.js');
  const reason = new Error('rejected');
  window.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason }));
  window.dispatchEvent(new Event('load'));
  await arrival('rejected');

  for (let times = 0; times < 3; times++) {
    fail('repeated');
    await pause();
  }
  crashReports.capture({ message: 'caught' });
  // This report comes last, so waiting for it also gives surplus copies of 'repeated' time to show
  // up.
  await arrival('caught');
  expect(reports).toEqual(['early', 'rejected', 'repeated', 'caught']);
});
