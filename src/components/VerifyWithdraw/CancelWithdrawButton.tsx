import { endUnfinished } from '#/data/money/unfinishedWithdraws';
import { useService } from '#/data/requests/useService';
import { useText } from '#/data/ui/useText';
import { SvButton2 } from '#/kit';
import type { ButtonSize } from '#/kit/SvButton2';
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
    const { success, mayBeDone } = await request({ withdrawId });
    if (success) {
      endUnfinished((one) => one.withdrawId === withdrawId);
      onCancel?.();
    } else if (mayBeDone) onUnanswered?.();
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
