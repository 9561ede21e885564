/*
 * Collects the notices below the withdrawal form: no networks, a failed network list, too little
 * balance and the minimum amount. The first two come from the shared context, and the balance
 * error from the validation state of the amount field. The minimum is shown whenever a network is
 * selected and is only marked as an error when the amount breaks it.
 */
import { useFormState } from 'react-hook-form';
import { DepositWithdrawMinAmountHint, RetryHint } from '#/components';
import { WITHDRAW_ERRORS } from '#/constants/withdraw';
import { useText } from '#/data/ui/useText';
import { SvHint, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { useWithdrawContext } from './WithdrawProvider';

const TEXT_PROPS = { variant: 'body2-regular' } as const;

/** Errors that prevent the withdrawal, and the minimum amount. */
export const FormHints = () => {
  const text = useText({ namespace: 'withdraw' });
  const { control, currency, networksIsEmpty, onRetryNetworks, selectedNetwork } =
    useWithdrawContext();
  // Subscribes to the form state here, so a new error redraws the hints.
  const { errors } = useFormState({ control });
  const amountError = errors.amount?.type;
  const isShort = amountError === WITHDRAW_ERRORS.NOT_ENOUGH_FUND;
  // This list must name the condition of each block below. A new hint missing from it would not
  // appear on its own, and without the check an empty view would remain.
  if (!currency || !(networksIsEmpty || onRetryNetworks || isShort || selectedNetwork)) return null;
  return (
    <SvView style={GlobalStyles.gp3}>
      {networksIsEmpty ? (
        <SvHint variant="error" textProps={TEXT_PROPS}>
          {text('inactive.empty')}
        </SvHint>
      ) : null}
      {onRetryNetworks ? (
        <RetryHint
          message={text('messages.listNotLoaded', { isCommon: true })}
          onRetry={onRetryNetworks}
        />
      ) : null}
      {isShort ? (
        <SvHint variant="error" textProps={TEXT_PROPS}>
          {text('notEnoughFunds', { ns: 'errors' })}
        </SvHint>
      ) : null}
      {selectedNetwork ? (
        <DepositWithdrawMinAmountHint
          type="withdraw"
          currency={currency}
          network={selectedNetwork.name}
          minAmount={selectedNetwork.withdrawMinStr(currency.precision)}
          error={amountError === WITHDRAW_ERRORS.MINIMUM_WITHDRAW_AMOUNT}
        />
      ) : null}
    </SvView>
  );
};
