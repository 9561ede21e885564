/*
 * Runs the code sheet through two withdrawals in a single mounted app, with mocked services and
 * fake timers. It follows one sequence, so each step depends on the time that passed and the state
 * that was left before it.
 */
import { act, type ComponentProps } from 'react';
import { AuthChapar } from '#/services/auth/authChapar';
import { FundChapar } from '#/services/fund/fundChapar';
import { renderInApp } from '#/testing/renderInApp';
import { VerifyWithdrawModal } from './VerifyWithdrawModal';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const page = () => document.body.textContent ?? '';
/**
 * Does nothing if no button has this label; the expectations that follow have to notice it.
 */
const press = (label: string) =>
  act(async () =>
    [...document.querySelectorAll<HTMLElement>('[role="button"]')]
      .find(({ textContent }) => textContent === label)
      ?.click(),
  );

test('each withdrawal has its own phone, countdown and calls', async () => {
  jest.spyOn(AuthChapar, 'twoFaStatus').mockResolvedValue({ success: false });
  // The first resend is refused, and later ones succeed with another phone number and 90 seconds.
  const resend = jest
    .spyOn(FundChapar, 'resendRequestWithdraw')
    .mockResolvedValueOnce({ success: false, message: 'no' })
    .mockResolvedValue({ success: true, data: { phone: '0933', otp: { expireTime: 90 } } });
  const cancel = jest.spyOn(FundChapar, 'cancelWithdraw').mockResolvedValue({ success: true });
  const said = { onClose: jest.fn(), onVerify: jest.fn() };
  const sheet = (props: Partial<ComponentProps<typeof VerifyWithdrawModal>>) => (
    <VerifyWithdrawModal open {...said} {...props} />
  );

  const app = await renderInApp(sheet({ withdrawId: 1, phone: '0911', initialTimer: 60 }));
  await pass(1);
  expect(page()).toContain('0911');

  // Reopening the sheet doesn't extend the validity of the code.
  await app.show(sheet({ open: false, withdrawId: 1, phone: '0911', initialTimer: 60 }));
  await pass(20);
  await app.show(sheet({ withdrawId: 1, phone: '0911', initialTimer: 60 }));
  // The countdown went on while the sheet was closed: 60 - 1 - 20 leaves 39 seconds, or 38 after
  // one more tick.
  expect(page()).toMatch(/00:(39|38)/);

  // Another `withdrawId` starts with fresh state, so the 5 seconds apply here and not the rest of
  // the first countdown.
  await app.show(sheet({ withdrawId: 2, phone: '0922', initialTimer: 5 }));
  await pass(7);
  // A new button ignores presses at first.
  await pass(1);
  await press('ارسال دوباره کد');
  // The refused request must not change the phone number.
  expect(page()).not.toContain('0933');
  await pass(1);
  await press('ارسال دوباره کد');
  expect(resend.mock.calls).toEqual([[{ withdrawId: 2 }], [{ withdrawId: 2 }]]);
  expect(page()).toContain('0933');
  // The 90 seconds of the response replace the initial 5.
  expect(page()).toContain('01:30');

  await pass(1);
  await press('لغو برداشت');
  expect(cancel).toHaveBeenCalledWith({ withdrawId: 2 });
  expect(said.onClose).toHaveBeenCalledTimes(1);
  // Without `onCancel`, a successful cancellation is reported through `onVerify`, after the sheet
  // was closed.
  expect(said.onVerify).toHaveBeenCalledTimes(1);
  await app.remove();
});
