import { TwoFaConfirmation } from '#/components';
import { useOpening } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';

type CodeSheetProps = {
  open: boolean;
  /** Seconds that the code which was just sent stays valid. */
  expireTime?: number;
  /** The phone number or e-mail address that it went to. */
  sentTo?: string;
  /** False when no code was sent. */
  onSendCode: () => Promise<boolean>;
  onSubmit: (code: string) => void;
  onClose: () => void;
};

/** Asks for a one-time code; each opening follows a new one, so its field starts empty. */
export const CodeSheet = ({ open, expireTime = 0, sentTo, ...actions }: CodeSheetProps) => {
  const text = useText({ namespace: 'security' });
  const opening = useOpening(open);
  return (
    <TwoFaConfirmation
      key={opening}
      open={open}
      title={text('twoFA')}
      withGA={false}
      withCancel={false}
      otpProps={{ variant: 'under' }}
      initialTimer={expireTime}
      phoneNumber={sentTo || '--'}
      {...actions}
    />
  );
};
