/*
 * Shows a modal about a new version of the app, in a mandatory or an optional form.
 * `isForceUpdate` picks the form from the response, and both forms open the download link from
 * that same response. The optional form adds a deadline and a way to postpone. The modal is not
 * dismissible and its pan gestures are off, so the user's choice goes through the buttons of the
 * content.
 */
import { IMAGE_SRC } from '#/constants/images';
import { persianDate } from '#/data/app/update/persianDate';
import { useCodePush } from '#/data/app/update/useCodePush';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvIcon, SvImage, SvModal, SvText, SvView } from '#/kit';
import { afterNextFrame } from '#/platform/scheduler';
import type { CodePushResponse } from '#/services/codePush/types';
import { CacheSelectors } from '#/state/cache';
import { useAppSelector } from '#/state/hooks';
import { GlobalStyles } from '#/theme/globalStyles';

const { NATIVE_FORCE_UPDATE, NATIVE_UPDATE } = IMAGE_SRC.CODE_PUSH;

/**
 * Both buttons of the optional form call `onRemindLater`, so the callback must not assume that the
 * user declined the update. The forced form never calls it.
 */
type ContentProps = { codePushResponse: CodePushResponse; onRemindLater: () => void };

/**
 * Has a single button and no way to postpone. Pressing it opens the link but does not ask the
 * parent to close the modal.
 */
const ForcedUpdate = ({ codePushResponse }: Pick<ContentProps, 'codePushResponse'>) => {
  const text = useText({ namespace: 'codePush' });
  const { openDownloadLink } = useCodePush();
  return (
    <>
      <SvText variant="h6-medium" color="textTitle" textAlign="center">
        {text('nativeForce')}
      </SvText>
      <SvImage source={NATIVE_FORCE_UPDATE} height={68} width="100%" />
      <SvButton2 onPress={() => void openDownloadLink(codePushResponse)}>
        {text('update')}
      </SvButton2>
    </>
  );
};

const OptionalUpdate = ({ codePushResponse, onRemindLater }: ContentProps) => {
  const text = useText({ namespace: 'codePush' });
  const { openDownloadLink, updateDeadline, updateModalIsInWarningMode } = useCodePush();
  const firstSeen = useAppSelector(CacheSelectors.cacheNativeUpdateFirstSeenSelector);
  // `firstSeen` can be missing, in which case the deadline is computed without a date. The row
  // with the hourglass appears only if a deadline comes back.
  const deadline = updateDeadline(codePushResponse, firstSeen?.date);
  return (
    <>
      <SvImage source={NATIVE_UPDATE} height={127} width="100%" />
      <SvText
        variant="h6-medium"
        color={updateModalIsInWarningMode() ? 'textError' : 'textTitle'}
        textAlign="center"
      >
        {text('nativeUpdate')}
      </SvText>
      {deadline ? (
        <SvView style={[GlobalStyles.flexRowCenter, GlobalStyles.gp2]}>
          <SvIcon name="hourglass" size={20} iconColor="main" />
          <SvText>{text('updateDeadline', { date: persianDate(deadline) })}</SvText>
        </SvView>
      ) : null}
      <SvView style={GlobalStyles.gp3}>
        <SvButton2
          onPress={() => {
            // The parent is told first, and the link opens only after the next frame. This gives
            // the parent's update a chance to be drawn before the app hands over to the download.
            onRemindLater();
            afterNextFrame(() => void openDownloadLink(codePushResponse));
          }}
        >
          {text('update')}
        </SvButton2>
        <SvButton2 variant="outlined" textColor="textMain" onPress={onRemindLater}>
          {text('remindLater')}
        </SvButton2>
      </SvView>
    </>
  );
};

/** Offers a new version of the installed app. The user can postpone it, unless it is mandatory. */
export const CodePushUpdateBottomSheet = ({
  open,
  onClose,
  ...content
}: ContentProps & { open: boolean; onClose: () => void }) => {
  // Evaluated on each render, so a changed response can swap the form while the modal is open.
  const { isForceUpdate } = useCodePush();
  return (
    <SvModal
      open={open}
      onClose={onClose}
      enableDynamicSizing
      noHeader
      dismissible={false}
      disableCloseCallbackOnDismiss
      enableHandlePanningGesture={false}
      enableContentPanningGesture={false}
    >
      <SvView style={[GlobalStyles.px4, GlobalStyles.pt6, GlobalStyles.pb4, GlobalStyles.gp6]}>
        {isForceUpdate(content.codePushResponse) ? (
          <ForcedUpdate {...content} />
        ) : (
          <OptionalUpdate {...content} />
        )}
      </SvView>
    </SvModal>
  );
};
