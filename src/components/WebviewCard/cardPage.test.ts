/*
 * Pins down which addresses carry the token, how the query is built and which page messages count
 * as requests. The hosts are passed in for the token cases, so these do not depend on the
 * environment, while the website cases use the configured base URL.
 */
import { WEB_VIEW_BASE_URL } from '#/constants/env';
import { nativePageUrl, readPageMessage, sitePageUrl } from './cardPage';

/**
 * Upper case on purpose: the expected queries contain dark and fa.
 */
const LOOK = { appTheme: 'DARK', appLang: 'FA' };
/**
 * The second host is listed but uses http, which shows that being listed is not enough.
 */
const HOSTS = ['https://web.example', 'http://plain.example'];

test('only pages of the own hosts get the token, and only over a safe line', () => {
  const page = (url: string, token?: string) => nativePageUrl(url, { ...LOOK, token }, HOSTS);
  const query = 'webview=true&rn=true&theme=dark&language=fa';

  // The plus sign must be encoded, since a query parser may read a bare one as a space.
  expect(page('https://web.example/a', 'a+b')).toBe(`https://web.example/a?${query}&token=a%2Bb`);
  for (const url of [
    'https://web.example.evil.test/a',
    'https://web.example@evil.test/a',
    'http://plain.example/a',
    'https://other.test/https://web.example/',
  ]) {
    // The first two addresses begin with a listed host but lack the slash after it, the third is
    // not https, and the last has the host only further along. Each keeps its query but gets no
    // token.
    expect(page(url, 'secret')).toBe(`${url}?${query}`);
  }
  expect(page('https://web.example/a')).toBe(`https://web.example/a?${query}`);
  expect(sitePageUrl('app/x', LOOK)).toBe(
    `${WEB_VIEW_BASE_URL}/app/x?webview=true&authenticated=true&theme=dark&language=fa`,
  );
});

// The id must be a number, so "11" in quotes is refused. The text null is valid JSON and hello is
// not; both must give undefined instead of throwing.
test.each([
  ['{"route":"market","id":11}', { screen: 'MARKET', pairId: 11 }],
  ['goBack', { goBack: true }],
  ['{"route":"market","id":"11"}', undefined],
  ['{"route":"wallet","id":11}', undefined],
  ['null', undefined],
  ['hello', undefined],
])('the site says %s', (text, wish) => {
  expect(readPageMessage(text, new URL(WEB_VIEW_BASE_URL).origin)).toEqual(wish);
  expect(readPageMessage(text, 'https://evil.test')).toBeUndefined();
  expect(readPageMessage(text, '')).toBeUndefined();
});
