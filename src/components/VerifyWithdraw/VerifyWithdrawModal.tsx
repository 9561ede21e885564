import { useEffect, useMemo, useState } from 'react';
import { TwoFaConfirmation } from '#/components/TwoFaConfirmation/TwoFaConfirmation';
import { EMPTY_STRING } from '#/constants/identifiers';
import { endUnfinished } from '#/data/money/unfinishedWithdraws';
import { useUser } from '#/data/person/user';
import { refetchMoney } from '#/data/requests/invalidate';
import { useService } from '#/data/requests/useService';
import { useText } from '#/data/ui/useText';
import { silently } from '#/services/chapar/silently';
import { FundChapar } from '#/services/fund/fundChapar';
import { dispatch } from '#/state/access';
import { UserActions } from '#/state/userActions';
import { CancelWithdrawButton } from './CancelWithdrawButton';

type VerifyWithdrawModalProps = {
  open: boolean;
  withdrawId?: number;
  /** Seconds for which a code that was just sent stays valid. */
  initialTimer?: number;
  /** The phone number that the SMS code was sent to. */
  phone?: string;
  /** Called when the withdrawal is confirmed, and without `onCancel` also when it is canceled. */
  onVerify?: () => void;
  onCancel?: () => void;
  /** Called when a response was lost: the codes or the cancellation may have been accepted. */
  onUnanswered?: () => void;
  onClose?: () => void;
};

const inSeconds = (seconds: number) => Date.now() + seconds * 1000;
const secondsUntil = (time: number) => Math.max(0, Math.ceil((time - Date.now()) / 1000));

const WithdrawCodes = ({
  open,
  withdrawId,
  initialTimer = 0,
  phone = EMPTY_STRING,
  onVerify,
  onCancel = onVerify,
  onUnanswered,
  onClose,
}: VerifyWithdrawModalProps) => {
  const text = useText({ namespace: 'withdraw' });
  const { twoFaStatus } = useUser();
  const [code, setCode] = useState(() => ({ phone, goodUntil: inSeconds(initialTimer) }));
  // A sheet that is opened again continues the countdown of the code that was sent.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const timer = useMemo(() => secondsUntil(code.goodUntil), [code, open]);
  const sending = useService({ serviceFn: FundChapar.resendRequestWithdraw });
  const verifying = useService({ serviceFn: FundChapar.verifyWithdraw });

  // The authenticator may have been enabled or disabled on another device.
  useEffect(() => {
    if (open) void silently(() => dispatch(UserActions.getTwoFaStatusAction()));
  }, [open]);

  const sendCode = async () => {
    if (!withdrawId) return false;
    const { data } = await sending.request({ withdrawId });
    if (data)
      setCode({ phone: data.phone || code.phone, goodUntil: inSeconds(data.otp.expireTime) });
    return Boolean(data);
  };

  const onSubmitVerify = async (smsCode: string, gaCode: string) => {
    if (!withdrawId) return;
    const { success, mayBeDone } = await verifying.request({
      withdrawId,
      smsCode,
      gaCode: gaCode || undefined,
    });
    if (success) {
      endUnfinished((one) => one.withdrawId === withdrawId);
      void refetchMoney();
      onVerify?.();
    } else if (mayBeDone) onUnanswered?.();
  };

  return (
    <TwoFaConfirmation
      open={open}
      title={text('confirmWithdrawal')}
      initialTimer={timer}
      phoneNumber={code.phone}
      otpProps={{ variant: 'under' }}
      // Rials can be withdrawn without an authenticator: users who have none can't enter its code.
      withGA={twoFaStatus?.isGAuthEnable !== false}
      confirmButtonProps={{ size: 'lg' }}
      cancelSlot={
        withdrawId ? (
          <CancelWithdrawButton
            size="lg"
            withdrawId={withdrawId}
            onUnanswered={onUnanswered}
            onCancel={() => {
              onClose?.();
              onCancel?.();
            }}
          />
        ) : undefined
      }
      onSendCode={sendCode}
      onSubmit={onSubmitVerify}
      onClose={() => onClose?.()}
    />
  );
};

/** Prompts for the codes of a withdrawal. The `key` gives each withdrawal its own state. */
export const VerifyWithdrawModal = (props: VerifyWithdrawModalProps) => (
  <WithdrawCodes key={props.withdrawId} {...props} />
);
