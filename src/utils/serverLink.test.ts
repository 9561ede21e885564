/*
 * Checks that a payment link which does not open, by a refused scheme or a failing opener, causes
 * exactly one message and one log entry.
 */
import { openLink } from '#/platform/links';
import { openPaymentLink } from './serverLink';
import { setToastHost } from './toastHost';

jest.mock('#/platform/links', () => ({ openLink: jest.fn(async () => {}) }));

test.each([
  ['https://bank.example/pay/1', true],
  ['https://bank.example/blocked', false],
  ['intent://pay#Intent;end', false],
])('%s opens, or the person and the log hear that it does not', async (url, opens) => {
  const show = jest.fn();
  setToastHost({ show });
  const print = jest.spyOn(console, 'log').mockImplementation(() => {});
  // If console.log is still spied on from the previous row, spyOn returns that same spy with its
  // old calls.
  print.mockClear();
  jest.mocked(openLink).mockImplementation(async (address) => {
    if (address.endsWith('blocked')) throw new Error('blocked');
  });
  await openPaymentLink(url);
  expect(show).toHaveBeenCalledTimes(opens ? 0 : 1);
  expect(print).toHaveBeenCalledTimes(opens ? 0 : 1);
});
