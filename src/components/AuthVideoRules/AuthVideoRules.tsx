/*
 * Shows a picture and a list of rules in a modal that manages its own open state. Closing the
 * modal and pressing the confirm button both run the same `onClose`, and the parent isn't told
 * about either.
 */
import { useState } from 'react';
import { IMAGE_SRC } from '#/constants/images';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { numericKeys, useText } from '#/data/ui/useText';
import { SvImage, SvListItem, SvModal, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';

const PICTURE_SIZE = 160;
const DOT_SIZE = 8;

/** The rules for the verification video, in a sheet that is open on mount. */
export const AuthVideoRules = () => {
  const text = useText({ namespace: 'kyc' });
  const { open, onClose } = useOpenClose(true);
  // Reads the whole `guidance.items` object to find its keys, so the number of rules follows the
  // translations. The initializer runs once per mount, while the titles are translated at each
  // render.
  const [numbers] = useState(() =>
    numericKeys(text('guidance.items', { ns: 'kyc', returnObjects: true })),
  );
  return (
    <SvModal open={open} onClose={onClose} title={text('guidance.title')} enableDynamicSizing>
      <ConfirmModalLayout
        enableDynamicSizing
        confirmText={text('guidance.confirm')}
        onConfirm={onClose}
        contentStyle={GlobalStyles.gp4}
      >
        <SvImage
          source={IMAGE_SRC.AUTHENTICATION.VIDEO_RULES}
          size={PICTURE_SIZE}
          style={GlobalStyles.alignSelfCenter}
        />
        <SvView>
          {numbers.map((number) => (
            <SvListItem
              key={number}
              variant="simple"
              iconSize={DOT_SIZE}
              title={text(`guidance.items.${number}`)}
            />
          ))}
        </SvView>
      </ConfirmModalLayout>
    </SvModal>
  );
};
