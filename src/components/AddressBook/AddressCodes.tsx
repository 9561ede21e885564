import { TwoFaConfirmation } from '#/components/TwoFaConfirmation/TwoFaConfirmation';
import { useOpening } from '#/data/ui/useOpenClose';
import { toEnNumber } from '#/utils/numberUtils';

type AddressCodesProps = {
  open: boolean;
  title?: string;
  withSMS?: boolean;
  /** The phone number that the code went to. */
  sentTo?: string | null;
  /** Seconds that the sent code stays valid. */
  remained?: number | null;
  /** False when no code was sent. */
  onSendCode: () => Promise<boolean>;
  /** As the address book takes them; 0 for one that is not asked for. */
  onSubmit: (codes: { code: number; gaCode: number }) => void;
  onClose: () => void;
};

/** Asks for the codes of one step of the address book; each opening starts with empty fields. */
export const AddressCodes = ({
  open,
  sentTo,
  remained = 0,
  onSubmit,
  ...sheet
}: AddressCodesProps) => {
  const opening = useOpening(open);
  return (
    <TwoFaConfirmation
      key={opening}
      open={open}
      withCancel={false}
      otpProps={{ variant: 'under' }}
      // It can still be dragged away.
      modalProps={{ dismissible: false }}
      phoneNumber={sentTo ?? ''}
      initialTimer={remained}
      onSubmit={(smsCode, googleCode) =>
        onSubmit({ code: Number(toEnNumber(smsCode)), gaCode: Number(toEnNumber(googleCode)) })
      }
      {...sheet}
    />
  );
};
