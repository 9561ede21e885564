/*
 * Works out the one step that stands between the user and the withdrawal, and renders a single
 * button for it. submitState turns the withdrawal type, the KYC status and the two-factor status
 * into a state, and that state selects both the label and the action. Only in the 'withdraw' state
 * does a press call onSubmit; the other states navigate to the screen where the requirement can be
 * met.
 */
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { useKYC } from '#/data/person/useKYC';
import { useAppNavigation } from '#/data/ui/navigation';
import { useLang, useText } from '#/data/ui/useText';
import { SvButton2 } from '#/kit';
import type { KYCStatus } from '#/models/kycStatus';
import type { TwoFaStatus } from '#/models/twoFaStatus';
import type { WithdrawType } from './withdrawForm';

/** The next step that the user has to take for this type of withdrawal. */
const submitState = (
  type: WithdrawType,
  kyc: KYCStatus | null,
  twoFa: TwoFaStatus | null,
): 'auth' | '2fa' | 'withdraw' | 'upgradePro' => {
  // The order matters for coins: identity comes before two-factor, so a user who lacks both is
  // sent to authentication first. A null kyc passes both of these checks.
  if (type === 'rial' && kyc?.isNotAuthenticated()) return 'auth';
  if (type === 'crypto' && kyc?.isBaseAuthenticated()) return 'auth';
  // A null twoFa counts as not enabled, so coins never reach 'withdraw' while it is unknown.
  if (type === 'crypto' && !twoFa?.isGAuthEnable) return '2fa';
  // Only gold needs the pro level. With a null kyc, gold gives 'upgradePro' and rial gives
  // 'withdraw'.
  return type !== 'gold' || kyc?.isProAuthenticated() ? 'withdraw' : 'upgradePro';
};

type SubmitButtonProps = {
  currencyId: number;
  cryptoWithdrawType: WithdrawType;
  networkIsAvailable: boolean;
  networksLoading: boolean;
  withdrawSuspended?: boolean;
  onSubmit: () => void;
};

export const SubmitButton = ({
  currencyId,
  cryptoWithdrawType,
  networkIsAvailable,
  networksLoading,
  withdrawSuspended = false,
  onSubmit,
}: SubmitButtonProps) => {
  const text = useText({ namespace: 'withdraw' });
  const { isEn } = useLang();
  const { navigate } = useAppNavigation();
  const { kycStatus, twoFa } = useKYC();
  const state = submitState(cryptoWithdrawType, kycStatus, twoFa);

  const openAuthentication = () => navigate('AUTHENTICATION', {});
  const { label, press } = {
    auth: { label: text('title.authentication'), press: openAuthentication },
    upgradePro: { label: text('upgradePro'), press: openAuthentication },
    '2fa': { label: text('enableGA'), press: () => navigate('SECURITY') },
    withdraw: { label: text('requestWithdrawal'), press: onSubmit },
  }[state];

  // For rial, a null kycStatus closes the button: submitState returns 'withdraw', but
  // isAuthenticated() can't be called, so isClosed becomes true.
  const isRial = currencyId === RIAL_CURRENCY_ID;
  // If the network of the rial could not be loaded, pressing the button requests it again.
  const isClosed =
    withdrawSuspended || (isRial ? !kycStatus?.isAuthenticated() : !networkIsAvailable);

  // The key remounts the button when the step changes. Both disabled and loading require the
  // 'withdraw' state, so the steps that lead to another screen stay pressable whatever the
  // networks do.
  return (
    <SvButton2
      key={state}
      fullWidth
      size="lg"
      endIcon={state === 'upgradePro' ? (isEn ? 'arrow_forward' : 'arrow_back') : undefined}
      disabled={cryptoWithdrawType !== 'gold' && state === 'withdraw' && isClosed}
      // For coins the user selects the network, so the button is disabled until then.
      loading={cryptoWithdrawType !== 'crypto' && state === 'withdraw' && networksLoading}
      onPress={press}
    >
      {label}
    </SvButton2>
  );
};
