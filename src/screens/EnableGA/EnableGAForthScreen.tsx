/*
 * Tells the user that the authenticator is enabled and ends the set-up at the sign-in screen. The
 * content is static; the work happens in `leave`, which runs when the button in the footer is
 * pressed.
 */
import { IMAGE_SRC } from '#/constants/images';
import { useUserLoad } from '#/data/person/session/useUserLoad';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { useSafeArea } from '#/data/ui/window';
import { SvButton2, SvImage, SvText, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';
import { StepPage } from './StepPage';

const EnableGAForthView = () => (
  <>
    <SvImage source={IMAGE_SRC.GA.LOCK} size={140} style={GlobalStyles.alignSelfCenter} />
    <SvText variant="body1-regular" textAlign="justify">
      <RichText
        ns="security"
        i18nKey="gaSection.enabledGA"
        components={[<SvText key="on" variant="body1-bold" color="success" />]}
      />
    </SvText>
  </>
);

/** The last step. It signs the user out, because signing in now requires an authenticator code. */
export const EnableGAForthScreen = () => {
  const text = useText();
  const { safeBottom } = useSafeArea();
  const { popToTop, replace } = useAppNavigation();
  const { removeUser } = useUserLoad();
  // The order matters: `popToTop` drops the set-up screens first, so `replace` swaps the one
  // screen that remains and going back cannot return to them. Navigation does not wait for
  // `removeUser` to finish.
  const leave = () => {
    void removeUser();
    popToTop();
    replace('LOGIN_SIGNUP');
  };
  // `paddingBottom` comes after `p4` and overrides its bottom value: a safe area of 34 gives 50,
  // and none gives 16.
  return (
    <StepPage
      footer={
        <SvView style={[GlobalStyles.p4, { paddingBottom: 16 + safeBottom }]}>
          <SvButton2 onPress={leave}>{text('buttons.confirm')}</SvButton2>
        </SvView>
      }
    >
      <EnableGAForthView />
    </StepPage>
  );
};
