/*
 * Adds a rating row to the help sheet and runs the feedback from form to thanks. The user picks
 * stars, which reveals the comment field, and can submit once both are filled in. After a
 * successful request the form is emptied and closed and the thanks sheet opens; after a failure
 * the form stays open with its content.
 */
import { useEffect, useRef, useState } from 'react';
import { ModalTextInput } from '#/components/ModalTextInput/ModalTextInput';
import { HELP_URL } from '#/constants/env';
import { useUser } from '#/data/person/user';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvListItem, SvModal, SvText } from '#/kit';
import { RichText } from '#/locales/RichText';
import { CoreChapar } from '#/services/core/coreChapar';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';
import { feedbackRow } from './feedbackRow';
import { StarRating } from './StarRating';
import { SubmittedModal } from './SubmittedModal';

const COMMENT_HEIGHT = 100;
/** Milliseconds after which the closing animation of the sheet has ended. */
const SLIDE_MS = 500;

export const HelpModalRating = () => {
  const text = useText();
  const { user } = useUser();
  const form = useOpenClose();
  const thanks = useOpenClose();
  const [starRating, setStarRating] = useState(0);
  const [comment, setComment] = useState('');
  const [loading, setLoading] = useState(false);
  // Kept apart from `starRating`, because `closeForm` sets that to 0 while the thanks sheet still
  // has to know which version to show.
  const [fiveStar, setFiveStar] = useState(false);
  const { onSendPostRequest } = usePostRequest({ service: CoreChapar.sendFeedback });

  // The timer started by `closeThanks`. It lives in a ref so that `submit` and the unmount can
  // cancel it, and changing it causes no render.
  const forgetting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(forgetting.current), []);

  // Serves both for dismissing the form and for closing it after a success, so a draft is dropped
  // in either case.
  const closeForm = () => {
    form.onClose();
    setComment('');
    setStarRating(0);
  };

  const closeThanks = () => {
    thanks.onClose();
    // Resetting this at once would swap the picture and the buttons while the sheet is still
    // sliding away.
    forgetting.current = setTimeout(() => setFiveStar(false), SLIDE_MS);
  };

  const submit = async () => {
    setLoading(true);
    try {
      const row = feedbackRow({ rating: starRating, comment, sId: user?.sId });
      const { success } = await onSendPostRequest(row);
      // A refused request leaves the form as it is, so the user can try again. `finally` still
      // runs after this return and ends the loading state.
      if (!success) return;
      // If the last thanks sheet was closed less than `SLIDE_MS` ago, its timer is still pending
      // and would turn off the five-star version of the one about to open.
      clearTimeout(forgetting.current);
      // A rating of 5 gives true, 4 or less gives false.
      setFiveStar(starRating === 5);
      closeForm();
      thanks.onOpen();
    } catch {
      // The form keeps its content.
    } finally {
      setLoading(false);
    }
  };

  return (
    <>
      <SvListItem title={text('help.rating')} leftIcon="comment" onPress={form.onOpen} />
      <SvModal
        open={form.open}
        onClose={closeForm}
        title={text('userFeedback.modalTitle')}
        enableDynamicSizing
        containerStyle={[GlobalStyles.px4, GlobalStyles.gp4]}
      >
        <SvText variant="body2-bold" color="textSecondary">
          {text('userFeedback.yourOpinion')}
        </SvText>
        <SvText variant="caption-bold">
          <RichText
            ns="common"
            i18nKey="userFeedback.customerService"
            components={[
              <SvText
                key="support"
                role="link"
                variant="caption-bold"
                color="textMain"
                onPress={() => void DeviceFunction.openLink(HELP_URL)}
              />,
            ]}
          />
        </SvText>
        <StarRating onRatePress={setStarRating} />
        {starRating > 0 ? (
          <ModalTextInput
            multiline
            numberOfLines={2}
            value={comment}
            onChangeText={setComment}
            aria-label={text('userFeedback.yourOpinion')}
            placeholder={text('userFeedback.commentBoxPlaceholder')}
            style={{ height: COMMENT_HEIGHT }}
          />
        ) : null}
        <SvButton2
          loading={loading}
          disabled={starRating === 0 || !comment}
          onPress={() => void submit()}
        >
          {text('buttons.submit')}
        </SvButton2>
      </SvModal>
      <SubmittedModal open={thanks.open} fiveStar={fiveStar} onClose={closeThanks} />
    </>
  );
};
