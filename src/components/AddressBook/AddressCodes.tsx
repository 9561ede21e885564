import { TwoFaConfirmation } from '#/components/TwoFaConfirmation/TwoFaConfirmation';
import { useOpenCount } from '#/data/ui/useOpenClose';
import { toEnNumber } from '#/utils/numberUtils';

type AddressCodesProps = {
  open: boolean;
  title?: string;
  withSMS?: boolean;
  /** The phone number that the SMS code was sent to. */
  sentTo?: string | null;
  /** Seconds that the sent code stays valid. */
  remained?: number | null;
  /** Resolves to false if no code was sent. */
  onSendCode: () => Promise<boolean>;
  /** The codes as the address endpoints expect them: 0 for a code that isn't required. */
  onSubmit: (codes: { code: number; gaCode: number }) => void;
  onClose: () => void;
};

/** Prompts for the codes that confirm a change to the address book. Each opening starts empty. */
export const AddressCodes = ({
  open,
  sentTo,
  remained = 0,
  onSubmit,
  ...sheet
}: AddressCodesProps) => {
  const opening = useOpenCount(open);
  return (
    <TwoFaConfirmation
      key={opening}
      open={open}
      withCancel={false}
      otpProps={{ variant: 'under' }}
      // Removes the close button and ignores Back and taps outside the sheet, which can still be
      // dragged down.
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
