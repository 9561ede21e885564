import { useRef } from 'react';
import { useText } from '#/data/ui/useText';
import { SvModal, SvText } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { RichText } from '#/locales/RichText';
import { addComma } from '#/utils/numberUtils';
import { openPaymentLink } from '#/utils/serverLink';

export type Payment = {
  /** In rial, before the fee is deducted: the amount that the bank charges. */
  amount: number | string;
  paymentLink: string;
};

type ConfirmationModalProps = { payment: Payment | null; onClose: () => void };

/** The last step before the bank's page. It stays open for users who return without having paid. */
export const ConfirmationModal = ({ payment, onClose }: ConfirmationModalProps) => {
  const text = useText({ namespace: 'deposit' });
  // Keeps the amount during the sheet's closing animation.
  const last = useRef(payment);
  last.current = payment ?? last.current;
  return (
    <SvModal
      open={payment !== null}
      title={text('depositConfirmTitle')}
      enableDynamicSizing
      onClose={onClose}
    >
      <ConfirmModalLayout
        enableDynamicSizing
        closeOnConfirm={false}
        confirmText={text('continueRialDeposit')}
        onConfirm={() => void openPaymentLink(payment?.paymentLink)}
      >
        <SvText variant="body2-regular">
          <RichText
            ns="deposit"
            i18nKey="depositConfirmText"
            values={{ amount: addComma(last.current?.amount) }}
            components={[<SvText key="amount" variant="body1-regular" />]}
          />
        </SvText>
      </ConfirmModalLayout>
    </SvModal>
  );
};
