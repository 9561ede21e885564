/*
 * Takes a gateway payment from the validated form to the confirmation. A press runs the form's
 * rules, then the request, and an accepted answer is stored as the payment. The modal is open
 * exactly as long as a payment is stored, so closing it means clearing that state.
 */
import { useState } from 'react';
import { useKYC } from '#/data/person/useKYC';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2 } from '#/kit';
import { UserChapar } from '#/services/user/userChapar';
import { AccountSelectors } from '#/state/account';
import { useAppSelector } from '#/state/hooks';
import { useDepositRialContext } from '../DepositRialProvider';
import type { RialGatewayDepositForm } from '../RialGatewayDepositFormProvider';
import { ConfirmationModal, type Payment } from './ConfirmationModal';

/** Treats a successful response without a payment link as an error: the user couldn't pay. */
const createPayment = async (
  request: Parameters<typeof UserChapar.createGatewayDepositPayment>[0],
) => {
  // An answer that has already failed is returned unchanged, with whatever details it carries.
  const answer = await UserChapar.createGatewayDepositPayment(request);
  return answer.success && !answer.data?.paymentLink ? { success: false } : answer;
};

/** Starts the payment. Unverified users get a link to the verification instead. */
export const SubmitButton = () => {
  const text = useText({ namespace: 'deposit' });
  const { navigate } = useAppNavigation();
  const { kycStatus } = useKYC();
  // Follows the store, unlike the provider's list of methods. If the gateway is switched off while
  // the screen is open, its tab stays but the button is disabled.
  const services = useAppSelector(AccountSelectors.betaService);
  const { selectedNetwork, handleSubmit } = useDepositRialContext();
  const [payment, setPayment] = useState<Payment | null>(null);
  const { onSendPostRequest, isLoading } = usePostRequest({
    service: createPayment,
    // Takes the amount from the request, since the field may have been edited while the answer was
    // awaited.
    onAccepted: (data, { amount }) => {
      if (data?.paymentLink) setPayment({ amount, paymentLink: data.paymentLink });
    },
  });

  // Either level is enough. A status that isn't loaded counts as unverified. The early return has
  // to stay below the hooks, which React needs in the same order on each render.
  if (!kycStatus?.isBaseAuthenticated() && !kycStatus?.isProAuthenticated()) {
    return (
      <SvButton2 key="auth" fullWidth onPress={() => navigate('AUTHENTICATION')}>
        {text('title.authentication', { isCommon: true })}
      </SvButton2>
    );
  }

  const pay = ({ amount, card }: RialGatewayDepositForm) => {
    // The form holds the amount as text, while the request takes a number. The check also narrows
    // the optional card.
    if (amount && card) void onSendPostRequest({ amount: Number(amount), cardId: card.cardId });
  };
  return (
    <>
      <SvButton2
        key="pay"
        fullWidth
        loading={isLoading}
        disabled={selectedNetwork?.depositSuspended || !services?.ipgDeposit}
        onPress={handleSubmit(pay)}
      >
        {text('pay')}
      </SvButton2>
      <ConfirmationModal payment={payment} onClose={() => setPayment(null)} />
    </>
  );
};
