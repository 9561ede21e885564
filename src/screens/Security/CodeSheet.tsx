import { TwoFaConfirmation } from '#/components';
import { useOpenCount } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';

type CodeSheetProps = {
  open: boolean;
  /** Seconds for which the code that was just sent stays valid. */
  expireTime?: number;
  /** The phone number or e-mail address that the code was sent to. */
  sentTo?: string;
  /** Resolves to false if no code was sent. */
  onSendCode: () => Promise<boolean>;
  onSubmit: (code: string) => void;
  onClose: () => void;
};

/** Prompts for a one-time code. The field starts empty each time, because a new code was sent. */
export const CodeSheet = ({ open, expireTime = 0, sentTo, ...actions }: CodeSheetProps) => {
  const text = useText({ namespace: 'security' });
  const opening = useOpenCount(open);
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
