import { useRef } from 'react';
import { useText } from '#/data/ui/useText';
import { SvModal, SvText } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { RichText } from '#/locales/RichText';
import { addComma } from '#/utils/numberUtils';
import { openPaymentLink } from '#/utils/serverLink';

export type Payment = {
  /** Before the fee: this is what the bank asks for. */
  amount: number | string;
  paymentLink: string;
};

type ConfirmationModalProps = { payment: Payment | null; onClose: () => void };

/** The last word before the bank's page; it stays, for those who come back without having paid. */
export const ConfirmationModal = ({ payment, onClose }: ConfirmationModalProps) => {
  const text = useText({ namespace: 'deposit' });
  // The sheet keeps its amount while it slides away.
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
