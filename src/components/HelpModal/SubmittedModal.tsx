/*
 * Shows the thanks after feedback in one of two versions, chosen by `fiveStar` alone. Five stars
 * bring their own picture and text and two buttons, one to cancel and one that opens the store
 * page. Any other rating gets a plain text and a single close button. The component has no state,
 * so the parent decides when it opens and closes.
 */
import { CAFE_BAZAAR_ROUTE } from '#/constants/env';
import { IMAGE_SRC } from '#/constants/images';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvImage, SvModal, SvText, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';

/**
 * `fiveStar` has to keep its value until the closing animation has ended, as a change swaps
 * picture, text and buttons at once.
 */
type SubmittedModalProps = { open: boolean; fiveStar: boolean; onClose: () => void };

const PICTURE_SIZE = 150;
const BOLD = [<SvText key="bold" variant="body2-bold" />];

/** Thanks the user for the feedback. After a five-star rating it also links to the app store. */
export const SubmittedModal = ({ open, fiveStar, onClose }: SubmittedModalProps) => {
  const text = useText();
  // Opening the store page does not call `onClose`, so the sheet is still there when the user
  // comes back to the app.
  return (
    <SvModal
      open={open}
      onClose={onClose}
      enableDynamicSizing
      containerStyle={[GlobalStyles.px4, GlobalStyles.gp4, GlobalStyles.alignItemsCenter]}
    >
      <SvImage
        source={fiveStar ? IMAGE_SRC.FIVE_STAR_RATING : IMAGE_SRC.RATING}
        size={PICTURE_SIZE}
      />
      <SvText variant="body2-regular" textAlign="center">
        {text('userFeedback.submitted')}
      </SvText>
      <SvText variant="body2-regular" color="textSecondary" textAlign="center">
        {fiveStar ? (
          <RichText ns="common" i18nKey="userFeedback.fiveStarSubmitted" components={BOLD} />
        ) : (
          text('userFeedback.submittedText')
        )}
      </SvText>
      {fiveStar ? (
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp4, GlobalStyles.w100]}>
          <SvButton2
            variant="outlined"
            color="secondary"
            style={GlobalStyles.flex}
            onPress={onClose}
          >
            {text('buttons.cancel1')}
          </SvButton2>
          <SvButton2
            style={GlobalStyles.w50}
            onPress={() => void DeviceFunction.openLink(CAFE_BAZAAR_ROUTE)}
          >
            {text('userFeedback.modalTitle')}
          </SvButton2>
        </SvView>
      ) : (
        <SvButton2 fullWidth onPress={onClose}>
          {text('userFeedback.closeButton')}
        </SvButton2>
      )}
    </SvModal>
  );
};
