import { AccountType } from '#/constants/enums';

/**
 * The height of a single side, in points. It equals that of both sides together: all their rows of
 * 22 points, and a border of 1.
 */
export const panelHeight = (accountType: AccountType, isCreditEnable: boolean): number => {
  if (accountType !== AccountType.CROSS_MARGIN) return 309;
  return isCreditEnable ? 441 : 353;
};
