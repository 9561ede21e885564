/** @jest-environment node */
import { createDecipheriv } from 'node:crypto';
import { divideCardNumber, encryptAES, getUserAgent, humanReadableNumber } from './stringUtils';

it('enciphers the cookie so that AES-128 in counter mode reads it', () => {
  // Persian letters take two bytes each in UTF-8, so the round trip also covers the conversion
  // from text to bytes.
  const text = JSON.stringify({ token: 'abc', name: 'سارا رضایی' });
  const key = Buffer.from([23, 88, 141, 7, 199, 62, 250, 14, 97, 180, 35, 121, 66, 208, 3, 159]);
  // The padded text is 32 hexadecimal digits, which makes the 16 bytes of one AES block: fifteen
  // zeros and a final 1.
  const counter = Buffer.from('1'.padStart(32, '0'), 'hex');
  const decipher = createDecipheriv('aes-128-ctr', key, counter);
  const cookie = encryptAES(text);
  expect(cookie).toMatch(/^[0-9a-f]+$/);
  expect(decipher.update(cookie, 'hex', 'utf8') + decipher.final('utf8')).toBe(text);
  expect(encryptAES('')).toBe('');
});

// The Android agent also names Linux, and the Edge agent also names Chrome and Safari, so these
// rows fail if the tables are reordered.
it.each([
  ['', 'Unknown OS'],
  ['curl/8', 'Unknown OS - Unknown Browser'],
  ['Mozilla/5.0 (Linux; Android 14; Pixel) Chrome/120.0 Mobile Safari/537.36', 'Android - Chrome'],
  ['Mozilla/5.0 (Windows NT 10.0) Chrome/120.0 Safari/537.36 Edg/120.0', 'Windows - Edge'],
  ['Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15) Version/17 Safari/605.1', 'macOS - Safari'],
])('names the device of "%s"', (agent, name) => {
  expect(getUserAgent(agent)).toBe(name);
});

it('writes card numbers in fours and numbers with prefixes', () => {
  expect(divideCardNumber('6037991234', '-')).toBe('6037-9912-34');
  expect([0, 999.9, 1234, -0.00123, 1e30].map(humanReadableNumber)).toEqual([
    '0',
    '1k',
    '1.23k',
    '-1.23m',
    '1000000Y',
  ]);
});
