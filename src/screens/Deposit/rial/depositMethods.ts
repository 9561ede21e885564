import type { BetaServices } from '#/services/core/types';

export type DepositMethod = 'gateway' | 'card-to-card' | 'id' | 'account-to-account';

/** The deposit methods available to a user, in the order of their tabs. */
export const depositMethodsOf = (services: BetaServices | null): DepositMethod[] => [
  ...(services?.ipgDeposit ? (['gateway'] as const) : []),
  ...(services?.cardToCardDeposit ? (['card-to-card'] as const) : []),
  'id',
  ...(services?.accountToAccountDeposit ? (['account-to-account'] as const) : []),
];
