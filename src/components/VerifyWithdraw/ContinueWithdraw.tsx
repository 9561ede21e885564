import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2 } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { VerifyWithdrawModal } from './VerifyWithdrawModal';

type ContinueWithdrawProps = {
  withdrawId: number;
  /** Refetches the withdrawal that the caller displays. */
  refetch?: () => void;
};

/** Opens the code sheet of a withdrawal that still waits for its codes. */
export const ContinueWithdraw = ({ withdrawId, refetch }: ContinueWithdrawProps) => {
  const text = useText({ namespace: 'withdraw' });
  const { open, onOpen, onClose } = useOpenClose();
  const finish = () => {
    onClose();
    refetch?.();
  };
  return (
    <>
      <SvButton2 variant="outlined" style={GlobalStyles.flex1} onPress={onOpen}>
        {text('confirmWithdrawal')}
      </SvButton2>
      <VerifyWithdrawModal
        open={open}
        withdrawId={withdrawId}
        onVerify={finish}
        onUnanswered={finish}
        onClose={onClose}
      />
    </>
  );
};
