import { decodeEntities } from './htmlEntities';

it.each([
  ['BTC &amp; ETH &#8211; &#x2019;24', 'BTC & ETH – ’24'],
  ['&amp;lt; is decoded once', '&lt; is decoded once'],
  ['&laquo;تازه&zwnj;ها&raquo;', '«تازه\u200cها»'],
  ['AT&T; &constructor; &#9999999999;', 'AT&T; &constructor; &#9999999999;'],
])('reads the page text "%s"', (text, plain) => {
  expect(decodeEntities(text)).toBe(plain);
});
