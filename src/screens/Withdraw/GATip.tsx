/*
 * Guards a transfer form: it draws the children if nothing is missing and a warning in their place
 * otherwise. The verdict comes from transactionDisallow in useKYC, and the type selects which of
 * its flags counts.
 */
import type { ReactNode } from 'react';
import { useKYC } from '#/data/person/useKYC';
import { useText } from '#/data/ui/useText';
import { SvHint } from '#/kit';

type GATipProps = {
  type: 'WITHDRAW_RIAL' | 'WITHDRAW_CRYPTO' | 'WITHDRAW_GOLD' | 'DEPOSIT_RIAL';
  currencyName?: string;
  children?: ReactNode;
};

/** Replaces its children with the missing requirement if the user can't make such a transfer. */
export const GATip = ({ type, currencyName, children }: GATipProps) => {
  const text = useText({ namespace: ['withdraw', 'deposit'] });
  const { kycStatus, twoFa, transactionDisallow } = useKYC();
  const { deposit, withdraw } = transactionDisallow;

  const cryptoMessage = () => {
    // The two reasons below matter only once crypto withdrawal is disallowed.
    if (!withdraw.crypto) return undefined;
    // The same order as in `submitState` of the submit button.
    if (kycStatus?.isBaseAuthenticated()) return text('cryptoWithdrawKyc');
    return twoFa?.isGAuthEnable ? undefined : text('cryptoGA');
  };
  // Holds functions, so only the message for the given type is worked out. WITHDRAW_GOLD is the
  // one that uses currencyName.
  const messages = {
    WITHDRAW_RIAL: () => (withdraw.rial ? text('rialWithdrawKyc') : undefined),
    WITHDRAW_CRYPTO: cryptoMessage,
    WITHDRAW_GOLD: () =>
      withdraw.gold ? text('commodityWithdrawKyc', { name: currencyName }) : undefined,
    DEPOSIT_RIAL: () => (deposit.rial ? text('rialDepositKyc') : undefined),
  };
  // Undefined means that there is nothing to warn about.
  const message = messages[type]();
  return message ? (
    <SvHint variant="warning" textProps={{ variant: 'body2-regular' }}>
      {message}
    </SvHint>
  ) : (
    children
  );
};
