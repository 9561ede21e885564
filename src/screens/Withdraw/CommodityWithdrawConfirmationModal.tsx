/*
 * Tells the user in a sheet that a bullion withdrawal was accepted and how delivery goes on. It
 * keeps no state: the parent owns the open flag and the currency, and every way of closing calls
 * the parent's onClose.
 */
import { SuccessIcon } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvModal, SvText, SvView } from '#/kit';
import { DashLine } from '#/kit/DashLine';
import { ConfirmModalLayout } from '#/layouts';
import { RichText } from '#/locales/RichText';
import type { Currency } from '#/models/currency';
import { GlobalStyles } from '#/theme/globalStyles';

type CommodityWithdrawConfirmationModalProps = {
  currency: Currency;
  /**
   * The sheet follows this flag alone, so the parent has to set it to false when onClose is
   * called.
   */
  open: boolean;
  /**
   * Serves the sheet and its confirm button alike. The layout's own closing is turned off, so the
   * button relies on this call.
   */
  onClose: () => void;
};

/** Shown after a withdrawal of bullion: explains how the delivery is arranged. */
export const CommodityWithdrawConfirmationModal = ({
  currency,
  open,
  onClose,
}: CommodityWithdrawConfirmationModalProps) => {
  const text = useText({ namespace: 'withdraw' });
  // Used in the headline and in the explanation, so both name the same metal.
  const name = currency.nameText();
  return (
    <SvModal
      open={open}
      title={text('withdrawConfirmedTitle')}
      enableDynamicSizing
      onClose={onClose}
    >
      <ConfirmModalLayout
        enableDynamicSizing
        closeOnConfirm={false}
        confirmText={text('withdrawConfirmedButton')}
        onConfirm={onClose}
      >
        <SvView style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp4]}>
          <SuccessIcon />
          <SvText variant="body1-bold" textAlign="center">
            {text('withdrawConfirmedSuccess', { name })}
          </SvText>
          <DashLine style={GlobalStyles.w100} />
          <SvText variant="body2-regular" textAlign="center">
            <RichText
              ns="withdraw"
              i18nKey="withdrawConfirmedText"
              values={{ name }}
              components={[<SvText key="when" variant="body2-bold" />]}
            />
          </SvText>
        </SvView>
      </ConfirmModalLayout>
    </SvModal>
  );
};
