/*
 * Shows a consent sheet for a product and a second sheet with its terms. `useDisclaimer` holds the
 * state of both and decides when the first one opens; the sheets only display that state and call
 * its handlers. The link in the consent text opens the terms, and closing them leads back to the
 * consent.
 */
import { ScreenFocus } from '#/components/ScreenFocus/ScreenFocus';
import { IMAGE_SRC } from '#/constants/images';
import { useText } from '#/data/ui/useText';
import { SvCheckbox, SvImage, SvModal, SvText, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';
import { ProductTerms } from './ProductTerms';
import { type DisclaimerProps, useDisclaimer } from './useDisclaimer';

/**
 * The wider type allows a lookup with any product. One without a picture gives `undefined`, and
 * the sheet then leaves the image out.
 */
const PICTURES: Partial<Record<string, string>> = IMAGE_SRC.DISCLAIMER;

type SheetProps = ReturnType<typeof useDisclaimer>;

/**
 * The confirm button stays disabled until the box is ticked. After confirming, the sheet is no
 * longer dismissible, which matches the check in the hook's `onClose`. The checkbox label uses the
 * same translation as the visible sentence with the numbered tags removed, so `<0>terms</0>` is
 * read as `terms`.
 */
const DisclaimerSheet = (props: SheetProps) => {
  const { product, open, checked, isConfirmed, onClose, onConfirm, onOpenTerms } = props;
  const text = useText();
  const nameKey: string = `products.${product}`;
  const values = { product: text(nameKey) };
  const picture = PICTURES[product];
  return (
    <SvModal
      open={open}
      onClose={onClose}
      title={text('disclaimer.title')}
      enableDynamicSizing
      disableCloseIcon
      dismissible={!isConfirmed}
    >
      <ConfirmModalLayout
        enableDynamicSizing
        confirmText={text('disclaimer.confirm')}
        confirmDisable={!checked}
        onConfirm={() => void onConfirm()}
        contentStyle={GlobalStyles.gp4}
      >
        <SvText>{text('disclaimer.text', values)}</SvText>
        {picture ? <SvImage source={picture} width="100%" height={140} /> : null}
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp2]}>
          <SvCheckbox
            aria-label={text('disclaimer.term', values).replace(/<\/?\d+>/g, '')}
            value={checked}
            onChange={props.onToggleChecked}
          />
          <SvText style={GlobalStyles.flexShrink}>
            <RichText
              ns="common"
              i18nKey="disclaimer.term"
              values={values}
              components={[
                <SvText key="terms" role="link" color="textMain" onPress={onOpenTerms} />,
              ]}
            />
          </SvText>
        </SvView>
      </ConfirmModalLayout>
    </SvModal>
  );
};

/**
 * Its button and its close action share one handler: reading the terms neither accepts nor
 * declines anything, and the tick in the other sheet stays as it was.
 */
const TermsSheet = ({ product, openTerms, onCloseTerms }: SheetProps) => {
  const text = useText();
  return (
    <SvModal
      open={openTerms}
      onClose={onCloseTerms}
      title={text('rulesAndDisclaimer')}
      enableDynamicSizing
    >
      <ConfirmModalLayout
        enableDynamicSizing
        confirmText={text('buttons.gotIt')}
        onConfirm={onCloseTerms}
      >
        <ProductTerms product={product} />
      </ConfirmModalLayout>
    </SvModal>
  );
};

/** Asks the user to accept the risks of a product before its first use. */
export const Disclaimer = (props: DisclaimerProps) => {
  // The hook must run once for both sheets. With a call in each, the link in the first sheet would
  // change a state that the second never sees.
  const sheets = useDisclaimer(props);
  return (
    <ScreenFocus>
      <DisclaimerSheet {...sheets} />
      <TermsSheet {...sheets} />
    </ScreenFocus>
  );
};
