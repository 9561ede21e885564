import { maskAddresses, maskLink, maskQueries, maskSecrets } from './maskSecrets';

test.each([
  ['card_number', true],
  ['userCardNumber', true],
  ['userCard', true],
  ['userFullName', true],
  ['destinationOwnerName', true],
  ['userMobile', true],
  ['phone_number', true],
  ['communication_method', true],
  ['gaCode', true],
  ['new-password', true],
  ['payId', true],
  ['gridNumber', false],
  ['networkId', false],
  ['hasTag', false],
  ['discarded', false],
])('%s is hidden: %s', (name, isHidden) => {
  const value = isHidden ? '***' : 'x';
  expect(maskSecrets(JSON.stringify([{ [name]: 'x' }]))).toEqual([{ [name]: value }]);
  expect(maskQueries(`/a?b=1&${name}=x`)).toBe(`/a?b=1&${name}=${value}`);
});

test('a crash report names no address with what it carries', () => {
  const url = 'https://x.example/status?cell_number=09120000002&email=a%40b.c&page=2';
  const report = {
    message: `GET ${url} failed`,
    breadcrumbs: [{ data: { url, 'http.query': '?cell_number=09120000002', status: 200 } }],
    spans: [{ description: `GET ${url}`, data: { 'url.full': url } }],
    exception: {
      values: [{ value: `No answer from ${url}`, stacktrace: { frames: [{ filename: url }] } }],
    },
  };
  const text = JSON.stringify(maskAddresses(report));
  expect(text).not.toMatch(/0912|a%40b/);
  expect(text).toContain('/status?cell_number=***&email=***&page=2 failed');
  expect(text).toContain('"status":200');
});

test.each([
  ['https://me:secret@bank.example:81/pay/1?token=2', 'https://bank.example:81'],
  ['mailto:a@b.c', 'mailto:'],
  ['intent://pay#Intent;end', 'intent://pay'],
  ['javascript:alert(1)', 'javascript:'],
  ['09120000002', ''],
])('of the link %s a log tells %s', (url, told) => {
  expect(maskLink(url)).toBe(told);
});
