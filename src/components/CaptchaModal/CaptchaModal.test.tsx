/*
 * Tests the captcha modal without a real web view. The mock keeps the props it was given in
 * `page`, and the tests call `onMessage` on them as the widget's page would. Callbacks are
 * recorded in one list, so their order is checked along with their values. The other tests cover
 * the timeout and the escaping of settings in the HTML.
 */
import { act } from 'react';
import type { WebViewProps } from '#/platform/webView';
import { renderInApp } from '#/testing/renderInApp';
import { ArCaptcha } from './ArCaptcha';
import { widgetPage } from './widgetPage';

/**
 * Replaced on each render of the mocked `WebView`, so it can be used only after `renderInApp` has
 * resolved.
 */
let page: WebViewProps;
jest.mock('#/platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    page = props;
    return null;
  },
}));

/**
 * `JSON.stringify` omits an undefined payload: `message('opened')` gives {"type":"opened"}.
 */
const message = (type: string, payload?: string) => JSON.stringify({ type, payload });

// Each row holds a name, the raw messages and the expected calls in order. In the third row 'late'
// is reported but 'closed' is missing, because the challenge had been opened before the error.
test.each([
  ['hands the token over', [message('rendered'), message('success', 'token')], ['token', 'closed']],
  ['gives way when it fails unseen', [message('error', 'late')], ['late', 'closed']],
  ['stays when its question is open', [message('opened'), message('error', 'late')], ['late']],
  ['is deaf to anything else', ['null', '7', message('other')], []],
])('the check %s', async (_case, messages, expected) => {
  const calls: unknown[] = [];
  const app = await renderInApp(
    <ArCaptcha
      visible
      siteKey="key"
      domain="example.com"
      onSuccess={(token) => calls.push(token)}
      onError={(error) => calls.push(error)}
      onClose={() => calls.push('closed')}
    />,
  );
  await act(async () => {
    // The messages follow each other without waiting for a render. 'opened' still affects the
    // 'error' after it, because the component notes it in a ref and not in state.
    for (const text of messages) page.onMessage?.(text, 'null');
  });
  expect(calls).toEqual(expected);
  await app.remove();
});

test('an unseen check that never ends gives the screen back', async () => {
  // Must come before the render, or the component would set its timeout on the real clock.
  jest.useFakeTimers();
  const onClose = jest.fn();
  const app = await renderInApp(<ArCaptcha visible siteKey="key" domain="d" onClose={onClose} />);
  // Twice the 30-second limit. `visible` stays true here, so a single call also shows that the
  // timer does not repeat.
  await act(async () => jest.advanceTimersByTime(60_000));
  expect(onClose).toHaveBeenCalledTimes(1);
  await app.remove();
  jest.useRealTimers();
});

test('settings cannot break out of the page', () => {
  const html = widgetPage('https://captcha.example/widget.js', '#fff', {
    siteKey: '"><script>alert(1)</script>',
    domain: 'a"&b=<c>',
  });
  // Parsing the page checks the values a browser would read, whatever form the escapes take.
  const read = new DOMParser().parseFromString(html, 'text/html');
  expect(read.querySelector<HTMLElement>('.arcaptcha')?.dataset.siteKey).toBe(
    '"><script>alert(1)</script>',
  );
  // The domain must come back as one parameter. Without URL encoding, its `&` would start a second
  // one named `b`.
  const { searchParams } = new URL(read.querySelector('script[src]')?.getAttribute('src') ?? '');
  expect([...searchParams]).toEqual([['domain', 'a"&b=<c>']]);
});
