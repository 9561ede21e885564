/*
 * Turns off the authenticator app in two modals. The parent controls the first, a notice; its
 * button closes it and opens the second, whose state is held here and which asks for a six-digit
 * code. Confirming sends the code, refreshes the stored two-factor status and closes both. Users
 * who can't supply a code can follow a link to a separate deactivation page instead.
 */
import { useState } from 'react';
import { ModalTextInput } from '#/components';
import { IMAGE_SRC } from '#/constants/images';
import { toggleUnlessChanged } from '#/data/requests/toggleUnlessChanged';
import { useService } from '#/data/requests/useService';
import { useAppNavigation } from '#/data/ui/navigation';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvImage, SvModal, SvText, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { RichText } from '#/locales/RichText';
import { AuthChapar } from '#/services/auth/authChapar';
import { UserChapar } from '#/services/user/userChapar';
import { useAppDispatch } from '#/state/hooks';
import { UserActions } from '#/state/userActions';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';
import { DeviceFunction } from '#/utils/deviceFunction';
import { Logger } from '#/utils/logger';
import { toEnNumber } from '#/utils/numberUtils';

const CODE_LENGTH = 6;
/**
 * Used for pasted text only. \d matches just the digits 0 to 9, so other numerals have to be
 * converted before the test.
 */
const CODE = /^\d{6}$/;

type DeactivateGAProps = { open: boolean; onClose: () => void };

/** Disables the authenticator: first a notice, then a prompt for one of its codes. */
export const DeactivateGA = ({ open, onClose }: DeactivateGAProps) => {
  const text = useText({ namespace: 'security' });
  const dispatch = useAppDispatch();
  const { navigate } = useAppNavigation();
  const codeSheet = useOpenClose();
  const [secret, setSecret] = useState('');
  // The toggle call takes a code but no target state, so on its own it can't tell "off" from "on".
  // The helper is therefore given the state the user saw, enabled, along with a way to read the
  // present state and the call that flips it.
  const { request } = useService({
    serviceFn: (code: string) =>
      toggleUnlessChanged({
        shownAtPress: true,
        read: () => AuthChapar.twoFaStatus(),
        standing: ({ twoFaStatus }) => twoFaStatus.isGAuthEnable,
        flip: () => UserChapar.toggleGA({ secret: code }),
      }),
  });

  // Closes both modals, whichever of them is open; the success path and the link to the
  // deactivation page rely on this.
  const closeAll = () => {
    onClose();
    codeSheet.onClose();
  };

  // Accepts the clipboard only if the whole converted text is a code: "123456" fills the field,
  // while "12345" or "code 123456" leaves it as it was.
  const paste = async () => {
    const copied = toEnNumber(await DeviceFunction.fetchCopiedText());
    if (CODE.test(copied)) setSecret(copied);
  };

  // Since closeOnConfirm is false, the prompt stays open until closeAll runs. After a failure the
  // user can therefore correct the code and confirm again.
  const remove = async () => {
    // Checks the length only; an incomplete code is ignored without a message.
    if (secret.length !== CODE_LENGTH) return;
    try {
      const { success, mayBeDone, message } = await request(toEnNumber(secret));
      // The stored status is also refreshed when the request failed but may have taken effect;
      // otherwise the app could go on showing the old state. The refresh isn't awaited, so it
      // doesn't delay closing.
      if (success || mayBeDone) void dispatch(UserActions.getTwoFaStatusAction.afterChange());
      if (!success) return;
      if (message) AppUtils.showSnackbar({ variant: 'success', message });
      closeAll();
    } catch (error) {
      Logger.log({ fileName: 'DeactivateGA', type: 'ERROR', log: error });
    }
  };

  return (
    <>
      <SvModal open={open} enableDynamicSizing onClose={onClose}>
        <SvView style={[GlobalStyles.px4, GlobalStyles.gp6, GlobalStyles.alignItemsCenter]}>
          <SvImage source={IMAGE_SRC.GA.LOCK} size={140} />
          <SvText variant="body1-regular" textAlign="center">
            {text('gaSection.gaIsEnabled')}
          </SvText>
          <SvButton2
            fullWidth
            onPress={() => {
              // The notice closes before the prompt opens, so the two modals aren't stacked.
              onClose();
              codeSheet.onOpen();
            }}
          >
            {text('gaSection.disable')}
          </SvButton2>
        </SvView>
      </SvModal>
      <SvModal
        open={codeSheet.open}
        title={text('gaSection.disableTitle')}
        enableDynamicSizing
        onClose={codeSheet.onClose}
      >
        <ConfirmModalLayout
          enableDynamicSizing
          contentStyle={GlobalStyles.gp4}
          closeOnConfirm={false}
          onConfirm={remove}
        >
          <SvText>{text('gaSection.disableText')}</SvText>
          <ModalTextInput
            aria-label={text('google')}
            keyboardType="numeric"
            autoComplete="one-time-code"
            maxLength={CODE_LENGTH}
            ltr
            endTextButton={text('buttons.paste', { isCommon: true })}
            endButtonProps={{ variant: 'text', size: 'sm' }}
            onEndTextButtonClick={paste}
            value={secret}
            onChange={setSecret}
          />
          <SvText>
            <RichText
              ns="security"
              i18nKey="gaSection.disbaleWithoutAccess"
              components={[
                <SvText
                  key="removal"
                  role="link"
                  color="textMain"
                  onPress={() => {
                    // Both modals are closed first, so that neither stays open over the page that
                    // follows.
                    closeAll();
                    navigate('GA_DEACTIVATION', { signsOut: true });
                  }}
                />,
              ]}
            />
          </SvText>
        </ConfirmModalLayout>
      </SvModal>
    </>
  );
};
