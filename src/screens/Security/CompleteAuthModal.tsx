/*
 * Explains in a modal that the user has to be verified first and offers a button to the
 * authentication page. Whether it is open is decided by the parent.
 */
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvModal, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

type CompleteAuthModalProps = { open: boolean; onClose: () => void };

/** Shown to unverified users, who can't switch the codes by SMS or e-mail on or off. */
export const CompleteAuthModal = ({ open, onClose }: CompleteAuthModalProps) => {
  const text = useText({ namespace: 'security' });
  const { navigate } = useAppNavigation();
  return (
    <SvModal open={open} title={text('twoFA')} enableDynamicSizing onClose={onClose}>
      <SvView style={[GlobalStyles.px4, GlobalStyles.gp6]}>
        <SvText variant="body1-regular">{text('twoFASection.noNumber')}</SvText>
        <SvButton2
          onPress={() => {
            // Closed before navigating, so that the modal isn't still open when the user returns
            // to this screen.
            onClose();
            navigate('AUTHENTICATION');
          }}
        >
          {text('twoFASection.authentication')}
        </SvButton2>
      </SvView>
    </SvModal>
  );
};
