/*
 * Checks the two string builders that give the web view its address and its messages. The address
 * is compared as a whole string, so the order of the query parts is fixed as well as their values.
 * The message script is both run against a fake window and searched as text, because either check
 * alone would miss a kind of failure.
 */
import { messageScript, pageUrl } from './webAppPage';

/**
 * Leaves out every optional field, so each case adds just what it tests. With both flags false,
 * the expected query has `theme=light` and `language=fa`.
 */
const PAGE = { base: 'https://web.test', path: 'app/portfolio', isDark: false, isEn: false };

// The expected order is `rn`, `appbar`, `pwv`, `theme`, `language`, then the entries of `params`;
// a switch that is off leaves no empty part or doubled `&`. An empty slug must add no slash after
// the path, while '11/martingale' keeps its own slash because slugs aren't encoded. The value
// 'a&b=c' has to become `a%26b%3Dc`, or the page would read it as the end of `tab` and a second
// parameter `b`.
test.each([
  [PAGE, 'https://web.test/app/portfolio?rn=true&theme=light&language=fa'],
  [
    { ...PAGE, slug: '', disableAppbar: true, params: { account: 'overview', tab: 'a&b=c' } },
    'https://web.test/app/portfolio?rn=true&appbar=false&theme=light&language=fa&account=overview&tab=a%26b%3Dc',
  ],
  [
    { ...PAGE, slug: '11/martingale', disableCoreLoad: true, isDark: true, isEn: true },
    'https://web.test/app/portfolio/11/martingale?rn=true&pwv=true&theme=dark&language=en',
  ],
])('the address of a page of the web app', (page, url) => {
  expect(pageUrl(page)).toBe(url);
});

// The script is source text built from data, so the message has to survive two readers: the
// JavaScript parser and, if the script is embedded in a page, the HTML parser.
test('a message arrives as it was sent, whatever it holds, and runs nothing', () => {
  // Pasted unescaped between quotes, `type` would close the string and call `alert(1)`. In `data`,
  // `</script>` would end a script element, `<!--` could change how HTML reads the rest, and
  // U+2028 counts as a line break in older JavaScript engines, where it breaks a string literal.
  // The number checks that values other than strings keep their type.
  const message = { type: '\'"); alert(1); ("', data: { name: '</script>\u2028<!--', id: 7 } };
  const script = messageScript(message, 'https://web.test');
  const postMessage = jest.fn();
  const alert = jest.fn();
  // `new Function` takes the parameter names first and the body last, so `window` and `alert`
  // inside the script are the mocks passed here and not globals. A syntax error in the script
  // would throw on this line and fail the test.
  new Function('window', 'alert', script)({ postMessage }, alert);
  // The comparison is by deep equality, so the object rebuilt from the script must match the
  // original after its escapes have been decoded.
  expect(postMessage).toHaveBeenCalledWith(message, 'https://web.test');
  expect(alert).not.toHaveBeenCalled();
  expect(script).not.toMatch(/[<\u2028]/);
});
