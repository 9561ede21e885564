import { useUserLoad } from '#/data/person/session/useUserLoad';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvModal, SvText, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';

const STRIP_HEIGHT = 36;

/**
 * For a forgotten pin: signs out all accounts on the device. The lock protects them, so it is only
 * removed if all of them could be removed.
 */
export const ForgotPassCode = () => {
  const text = useText({ namespace: 'security' });
  const { removeUser } = useUserLoad();
  const { open, onOpen, onClose } = useOpenClose();

  return (
    <SvView style={{ height: STRIP_HEIGHT }}>
      <SvButton2 variant="text" onPress={onOpen}>
        {text('forgotPin')}
      </SvButton2>
      <SvModal open={open} onClose={onClose} enableDynamicSizing title={text('pinCodeForgotTitle')}>
        <ConfirmModalLayout
          enableDynamicSizing
          onCancel={onClose}
          onConfirm={() => removeUser(true)}
        >
          <SvText variant="body2-regular">{text('pinCodeForgot')}</SvText>
        </ConfirmModalLayout>
      </SvModal>
    </SvView>
  );
};
