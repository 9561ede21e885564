import { refetchWithdraw } from '#/data/money/spotTransactions';
import { endUnfinished } from '#/data/money/unfinishedWithdraws';
import { refetchMoney } from '#/data/requests/invalidate';
import { useService } from '#/data/requests/useService';
import { useText } from '#/data/ui/useText';
import { SvButton2 } from '#/kit';
import type { ButtonSize } from '#/kit/SvButton2';
import { silently } from '#/services/chapar/silently';
import { FundChapar } from '#/services/fund/fundChapar';
import { GlobalStyles } from '#/theme/globalStyles';

type CancelWithdrawButtonProps = {
  withdrawId: number;
  size?: ButtonSize;
  /** Called when the withdrawal is canceled. */
  onCancel?: () => void;
  /** Called when the response was lost: the withdrawal may be canceled or not. */
  onUnanswered?: () => void;
};

/** Cancels a withdrawal that still waits for its codes. The server returns the money. */
export const CancelWithdrawButton = ({
  withdrawId,
  size = 'md',
  onCancel,
  onUnanswered,
}: CancelWithdrawButtonProps) => {
  const text = useText({ namespace: 'withdraw' });
  const { request } = useService({ serviceFn: FundChapar.cancelWithdraw });

  const cancel = async () => {
    const { success, mayBeDone, noReply } = await request({ withdrawId });
    if (success) {
      endUnfinished((one) => one.withdrawId === withdrawId);
      void refetchMoney();
      onCancel?.();
    } else if (mayBeDone) onUnanswered?.();
    // The withdrawal may have been confirmed or canceled on another device. Silent, because the reason
    // of the refusal must stay visible.
    else if (!noReply) silently(() => [refetchMoney(), refetchWithdraw(withdrawId)]);
  };

  return (
    <SvButton2
      color="error"
      bgColor="error"
      size={size}
      style={GlobalStyles.flex1}
      onPress={cancel}
    >
      {text('cancelWithdraw')}
    </SvButton2>
  );
};
