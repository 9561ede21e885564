/*
 * Puts a text and a small info button in one row. `title` and `description` go to the sheet that
 * the button opens, while the remaining props style and fill the visible text.
 */
import { SvText, SvView } from '#/kit';
import { InfoBottomSheet, type InfoBottomSheetProps } from '#/kit/InfoSheet';
import type { SvTextProps } from '#/kit/SvText';
import { GlobalStyles } from '#/theme/globalStyles';

type InfoModalTextProps = SvTextProps &
  Pick<InfoBottomSheetProps, 'title' | 'description' | 'withNoticeButton' | 'iconColor'> & {
    /**
     * With `false` the text stands alone and the sheet's props have no effect.
     */
    withInfo?: boolean;
  };

/** A text with an icon that opens its explanation. */
export const InfoModalText = ({
  title,
  description,
  withNoticeButton,
  iconColor = 'secondary',
  withInfo = true,
  ...textProps
}: InfoModalTextProps) => (
  <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
    <SvText variant="subtitle2-regular" {...textProps} />
    {withInfo && (
      <InfoBottomSheet
        size={14}
        iconColor={iconColor}
        title={title}
        description={description}
        withNoticeButton={withNoticeButton}
      />
    )}
  </SvView>
);
