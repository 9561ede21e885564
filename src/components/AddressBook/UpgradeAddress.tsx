/*
 * Upgrades an address in two requests with a sheet for each. The parent controls the first sheet,
 * and confirming it asks the server to start the conversion. The answer is kept in `sent`, which
 * opens the second sheet, and the codes entered there go out with the same `addressId` to finish
 * the conversion.
 */
import { useState } from 'react';
import { refreshAddressLists } from '#/data/money/addresses';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useText } from '#/data/ui/useText';
import { SvModal, SvText } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { RichText } from '#/locales/RichText';
import { WithdrawChapar } from '#/services/withdraw/withdrawChapar';
import { AddressCodes } from './AddressCodes';

type UpgradeAddressProps = {
  addressId: number;
  /** Opens the confirmation sheet. The sheet for the codes follows it. */
  open: boolean;
  onClose: () => void;
  onUpgraded: () => void;
};

type SentCode = { phoneNumber: string; remained: number | null };

/** Turns a favourite address into a safe one. Withdrawals to safe addresses need no codes. */
export const UpgradeAddress = ({ addressId, open, onClose, onUpgraded }: UpgradeAddressProps) => {
  const text = useText({ namespace: ['addresses', 'withdraw'] });
  // Serves as both the data and the open flag of the second sheet: null means closed.
  const [sent, setSent] = useState<SentCode | null>(null);
  const starting = usePostRequest({
    service: WithdrawChapar.convertAddress,
    onAccepted: (code) => {
      // An accepted answer without data leaves the second sheet closed, as there would be no phone
      // number to show.
      if (code) setSent(code);
    },
  });
  const resending = usePostRequest({ service: WithdrawChapar.resendAddressVerificationCode });
  const confirming = usePostRequest({
    service: WithdrawChapar.verifyConvertAddress,
    onAccepted: () => {
      // The codes sheet closes and the parent is told before the lists are reloaded, so neither
      // waits for the reload.
      setSent(null);
      onUpgraded();
      return refreshAddressLists();
    },
  });

  const resend = async () => {
    const { data } = await resending.onSendPostRequest({ addressId });
    if (data) {
      const { remained } = data.verificationStatus;
      // The sheet may have been closed while the request was running. Then `code` is null and
      // stays null, so a late answer does not open it again. Otherwise only `remained` changes and
      // the phone number of the first answer is kept.
      setSent((code) => code && { ...code, remained: remained ?? null });
    }
    // Tells the codes sheet whether the server answered with data.
    return Boolean(data);
  };

  return (
    <>
      <SvModal
        open={open}
        title={text('addresses.convertToWhiteAddress')}
        enableDynamicSizing
        onClose={onClose}
      >
        <ConfirmModalLayout
          enableDynamicSizing
          confirmText={text('addresses.convertToWhiteAddressButton')}
          onConfirm={() => void starting.onSendPostRequest({ addressId })}
          onCancel={onClose}
        >
          <SvText>
            <RichText
              ns="addresses"
              i18nKey="addresses.convertToWhiteAddressText"
              components={[<SvText key="codes" variant="body1-bold" />]}
            />
          </SvText>
        </ConfirmModalLayout>
      </SvModal>
      <AddressCodes
        open={sent !== null}
        title={text('GAConfirm')}
        sentTo={sent?.phoneNumber}
        remained={sent?.remained}
        onSendCode={resend}
        onSubmit={(codes) => void confirming.onSendPostRequest({ addressId, ...codes })}
        onClose={() => setSent(null)}
      />
    </>
  );
};
