/*
 * Checks when the dialog offers to send the SMS code again. Fake timers run the countdown, and the
 * resend button is found by its exact label.
 */
import { act } from 'react';
import { renderInApp } from '#/testing/renderInApp';
import { TwoFaConfirmation } from './TwoFaConfirmation';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const button = (label: string) =>
  [...document.querySelectorAll<HTMLElement>('[role="button"]')].find(
    ({ textContent }) => textContent === label,
  );
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

test('only a code that was really sent starts a new countdown', async () => {
  // The three answers to a press, in order: not sent, failed, sent. Only `false` or a rejection
  // means that no code went out, so `undefined` counts as sent.
  const outcomes = [async () => false, () => Promise.reject(new Error()), async () => undefined];
  const onSendCode = jest.fn(() => outcomes.shift()?.() ?? Promise.resolve());
  const app = await renderInApp(
    <TwoFaConfirmation
      open
      initialTimer={2}
      otpProps={{ variant: 'under' }}
      onSendCode={onSendCode}
      onClose={() => {}}
      onSubmit={() => {}}
    />,
  );
  expect(button('ارسال دوباره کد')).toBeUndefined();

  // The countdown of 2 seconds is over before each press. The button stays after the first two and
  // disappears after the third, which restarts the countdown.
  for (const isOffered of [true, true, false]) {
    await pass(4);
    // A new button ignores presses at first.
    await pass(1);
    await act(async () => button('ارسال دوباره کد')?.click());
    expect(Boolean(button('ارسال دوباره کد'))).toBe(isOffered);
  }
  expect(onSendCode).toHaveBeenCalledTimes(3);
  await app.remove();
});
