import type { AccountType } from '#/constants/enums';

export const accountLabelKey = (accountType: `${AccountType}`) =>
  `walletTypes.${accountType.toLowerCase() as Lowercase<`${AccountType}`>}` as const;
