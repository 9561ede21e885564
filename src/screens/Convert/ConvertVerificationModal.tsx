/*
 * Reports a completed conversion with the received amount and the rates. It displays the quote
 * from the context, so the quote must not be reset before this modal is closed. The parent decides
 * when it opens and what closing and navigating do.
 */
import { KeyValue, SuccessIcon } from '#/components';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvCard, SvModal, SvText, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/kit/ConfirmModalLayout';
import { DashLine } from '#/kit/DashLine';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { ConversionRateWrapper } from './ConversionRateWrapper';
import { useConvertContext } from './ConvertProvider';

type ConvertVerificationModalProps = {
  open: boolean;
  /**
   * Called both when the modal is dismissed and when the user confirms, so the cleanup of the
   * parent runs either way.
   */
  onClose: () => void;
  onNavigate: () => void;
};

export const ConvertVerificationModal = ({
  open,
  onClose,
  onNavigate,
}: ConvertVerificationModalProps) => {
  const text = useText({ namespace: 'convert' });
  const { colors } = useAppTheme();
  const { convertType, quoted, conversionRate, conversionRateBaseOnAmount } = useConvertContext();
  // The side and currencies of the quote, since the form may already hold other values while this
  // modal is open.
  const { base, quote, orderSide } = quoted;
  // The same element is used twice below, under the message and in the last row, so both show the
  // same amount.
  const received = (
    <SvView ltr style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
      <SvText ltr variant="subtitle1-bold">
        {addComma(conversionRateBaseOnAmount.quote)}
      </SvText>
      <SvText variant="subtitle1-regular" uppercase>
        {quote.symbol}
      </SvText>
    </SvView>
  );

  return (
    <SvModal
      enableDynamicSizing
      open={open}
      title={text(`${convertType}.create.title`)}
      onClose={onClose}
    >
      <ConfirmModalLayout
        enableDynamicSizing
        enableVerticalActions
        closeOnConfirm={false}
        confirmText={text('convert.understood')}
        cancelText={text('convert.goToWallet')}
        onConfirm={onClose}
        onCancel={onNavigate}
      >
        <SvCard variant="outlined" style={[GlobalStyles.gp6, GlobalStyles.alignItemsCenter]}>
          <SuccessIcon />
          <SvText variant="body2-bold" textAlign="center">
            {text(`${convertType}.create.message.success`, {
              type: text(orderSide === 'BUY' ? 'buy' : 'sell', { isCommon: true }),
            })}
          </SvText>
          {received}
          <DashLine dashColor={colors.border} style={GlobalStyles.w100} />
          <ConversionRateWrapper base={base} quote={quote} conversionRate={conversionRate} />
          <KeyValue label={`${text('convert.receivedAmount')}:`} valueComponent={received} />
        </SvCard>
      </ConfirmModalLayout>
    </SvModal>
  );
};
