/*
 * Takes the video for a GA deactivation and sends it together with the identity carried in the
 * route's params. The button stays disabled until a recording exists. A successful request opens a
 * sheet, and closing that sheet runs `leave`, which signs the user out if the params ask for it
 * and ends on the login screen.
 */
import { type RouteProp, StackActions, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { AuthVideoRules, DashLine } from '#/components';
import type { RootStackParamList } from '#/constants/routes';
import { useUserLoad } from '#/data/person/session/useUserLoad';
import { useService } from '#/data/requests/useService';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useLang, useText } from '#/data/ui/useText';
import { SvButton2, SvIcon, SvModal, SvText, SvVideoRecorder, SvView } from '#/kit';
import { FormLayout, ScreenWrapper } from '#/layouts';
import { RichText } from '#/locales/RichText';
import type { PickedFile } from '#/platform/pickers';
import { AuthChapar } from '#/services/auth/authChapar';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Diameter of the round badge in the success sheet: 80 gives a corner radius of 40, which makes
 * the square a circle, and an icon of 40 inside it.
 */
const DISC = 80;
/**
 * Elements for the marked parts of the translated text. React wants a key on elements in an array,
 * and building the array once keeps it the same object between renders.
 */
const BOLD = [<SvText key="bold" variant="body1-bold" />];

/**
 * The button and the modal's own dismissal both end in `onClose`, so the caller has one place for
 * what happens next but must cope with being called twice.
 */
const SuccessSheet = ({ open, onClose }: { open: boolean; onClose: () => void }) => {
  const text = useText({ namespace: 'auth' });
  const { isEn } = useLang();
  const { colors } = useAppTheme();
  return (
    <SvModal open={open} onClose={onClose} enableDynamicSizing>
      <SvView style={[GlobalStyles.px4, GlobalStyles.gp4, GlobalStyles.alignItemsCenter]}>
        <SvView
          style={[
            GlobalStyles.flexRowCenter,
            {
              width: DISC,
              height: DISC,
              borderRadius: DISC / 2,
              backgroundColor: colors.success50,
            },
          ]}
        >
          <SvIcon name="check_circle_Fill" size={DISC / 2} color={colors.success} />
        </SvView>
        <SvText role="heading" variant="subtitle1-bold" color="textTitle" textAlign="center">
          {text('gaDeactivationVideo.title')}
        </SvText>
        <DashLine dashThickness={1} style={GlobalStyles.w100} />
        <SvText variant="body1-regular" textAlign="center">
          <RichText ns="auth" i18nKey="gaDeactivationVideo.content" components={BOLD} />
        </SvText>
        <SvButton2
          fullWidth
          endIcon={isEn ? 'arrow_forward' : 'arrow_back'}
          onPress={() => onClose()}
        >
          {text('gaDeactivationVideo.action')}
        </SvButton2>
      </SvView>
    </SvModal>
  );
};

export const GADeactivationVideoScreen = () => {
  const text = useText({ namespace: 'auth' });
  const navigation = useAppNavigation();
  const { removeUser } = useUserLoad();
  const { params } = useRoute<RouteProp<RootStackParamList, 'GA_DEACTIVATION_VIDEO'>>();
  // `signsOut` only steers what `leave` does, so it is split off here and isn't posted; all the
  // other params go into the request.
  const { signsOut, ...identity } = params;
  const [video, setVideo] = useState<PickedFile>();
  const success = useOpenClose();
  const { request } = useService({
    serviceFn: AuthChapar.authenticateGADeactivationVideo,
    onSuccessCb: success.onOpen,
  });

  // A ref changes at once, whereas state would still hold the old value if a second call came
  // before the next render. If the button runs `leave` and the closing modal then reports its
  // dismissal, that second call returns early, so sign-out and navigation happen once.
  const hasLeft = useRef(false);
  const leave = () => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    success.onClose();
    if (signsOut) void removeUser();
    // Popping leaves the stack's first screen, and the replace below swaps that one for the login
    // screen, so no step of this flow remains to go back to. With nothing to go back to, the
    // replace acts on the current screen directly.
    if (navigation.canGoBack()) navigation.popToTop();
    navigation.dispatch(StackActions.replace('LOGIN_SIGNUP'));
  };

  return (
    <ScreenWrapper fullScreen withBottomSafeView bgColor="surface">
      <FormLayout
        style={GlobalStyles.p4}
        buttonTitle={text('confirmContinue')}
        buttonProps={{ disabled: !video }}
        onSubmit={() => {
          // The button is already disabled without a video; the check also narrows the type for
          // the request.
          if (video) void request({ ...identity, video });
        }}
      >
        <SvVideoRecorder value={video} onChange={setVideo} />
        <AuthVideoRules />
      </FormLayout>
      <SuccessSheet open={success.open} onClose={leave} />
    </ScreenWrapper>
  );
};
