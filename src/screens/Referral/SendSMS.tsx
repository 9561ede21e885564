/*
 * Sends an SMS invitation to a phone number typed into a modal. The button opens the modal, the
 * input fills the phone state, and confirming validates the number, sends the request and, on
 * success, shows a message and resets everything.
 */
import { useState } from 'react';
import { ModalTextInput } from '#/components';
import { useService } from '#/data/requests/useService';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvModal, SvText } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { UserChapar } from '#/services/user/userChapar';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';
import { toEnNumber } from '#/utils/numberUtils';
import { isPhoneNumberValid } from '#/utils/validationUtils';
import { LinkActionButton } from './LinkActionButton';
import { SMSIcon } from './SMSIcon';

/**
 * Serves as the upper limit while typing and as the minimum for confirming, so confirm is enabled
 * only at exactly 11 characters.
 */
const PHONE_LENGTH = 11;

export const SendSMS = () => {
  const text = useText({ namespace: 'referrals' });
  const { open, onOpen, onClose } = useOpenClose();
  const [phone, setPhone] = useState('');
  const { request } = useService({ serviceFn: UserChapar.sendInviteSMS });

  // Clears the number as well, so the next opening starts with an empty field. Dismissing the
  // modal and a successful send both go through here.
  const close = () => {
    onClose();
    setPhone('');
  };

  // Validation comes first, so an invalid number never reaches the service. A failed request
  // returns before the success message and before the typed number is cleared.
  const send = async () => {
    // Only a strict true passes; any other result of the validator, even a truthy one, counts as
    // invalid.
    if (isPhoneNumberValid(phone) !== true) {
      AppUtils.showSnackbar({
        messageKey: 'defaultSection.notValid',
        nsKey: 'REFERRALS',
        variant: 'error',
      });
      return;
    }
    // The state keeps the digits as typed; they are converted only for the request.
    const { success } = await request({ phone: toEnNumber(phone) });
    if (!success) return;
    AppUtils.showSnackbar({ messageKey: 'successSMS', nsKey: 'REFERRALS', variant: 'success' });
    close();
  };

  return (
    <>
      <LinkActionButton title={text('linksSection.sendSMSButton')} onPress={onOpen}>
        <SMSIcon />
      </LinkActionButton>
      <SvModal
        open={open}
        title={text('defaultSection.sendSMS')}
        enableDynamicSizing
        onClose={close}
      >
        <ConfirmModalLayout
          enableDynamicSizing
          contentStyle={GlobalStyles.gp4}
          confirmDisable={phone.length < PHONE_LENGTH}
          onConfirm={send}
        >
          <SvText variant="body1-regular">{text('defaultSection.friendsNumber')}</SvText>
          <ModalTextInput
            ltr
            aria-label={text('defaultSection.friendsNumber')}
            keyboardType="phone-pad"
            placeholder="0901***4452"
            value={phone}
            onChange={(typed) => {
              // Ignores input that is too long: cut off, it could be another person's number.
              if (typed.length <= PHONE_LENGTH) setPhone(typed);
            }}
          />
        </ConfirmModalLayout>
      </SvModal>
    </>
  );
};
