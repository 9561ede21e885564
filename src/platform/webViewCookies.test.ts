/*
 * Runs the script in the test document. The foreign origin comes first, because a cookie set
 * earlier would still be there.
 */
import { cookieScript } from './webViewCookies';

test.each([
  ['http://elsewhere.example', ''],
  [location.origin, 'token=secret'],
])('the page gets the cookies of %s as %p', (origin, cookies) => {
  const script = document.createElement('script');
  script.text = cookieScript([{ name: 'token', value: 'secret', maxAge: 60 }], origin);
  document.head.append(script);
  expect(document.cookie).toBe(cookies);
});
