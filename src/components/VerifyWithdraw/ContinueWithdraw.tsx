import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2 } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { VerifyWithdrawModal } from './VerifyWithdrawModal';

type ContinueWithdrawProps = {
  withdrawId: number;
  /** Asks again for what its owner shows of the withdrawal. */
  refetch?: () => void;
};

/** Opens the codes of a withdrawal that was left waiting for them. */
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
