import { initialRouteName } from '#/data/person/session/initialRouteName';
import { useUserLoad } from '#/data/person/session/useUserLoad';
import { useAppNavigation } from '#/data/ui/navigation';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvModal, SvText, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';

const STRIP_HEIGHT = 36;

/** The way past a forgotten pin: everybody on the device is signed out. */
export const ForgotPassCode = () => {
  const text = useText({ namespace: 'security' });
  const { replace } = useAppNavigation();
  const { removeUser } = useUserLoad();
  const { open, onOpen, onClose } = useOpenClose();

  const resetPassCode = async () => {
    // The lock goes with the accounts that it guards: where they could not be removed, it stays.
    await removeUser(true);
    replace(initialRouteName());
  };

  return (
    <SvView style={{ height: STRIP_HEIGHT }}>
      <SvButton2 variant="text" onPress={onOpen}>
        {text('forgotPin')}
      </SvButton2>
      <SvModal open={open} onClose={onClose} enableDynamicSizing title={text('pinCodeForgotTitle')}>
        <ConfirmModalLayout enableDynamicSizing onCancel={onClose} onConfirm={resetPassCode}>
          <SvText variant="body2-regular">{text('pinCodeForgot')}</SvText>
        </ConfirmModalLayout>
      </SvModal>
    </SvView>
  );
};
