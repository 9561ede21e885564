import { AccountType } from '#/constants/enums';

/**
 * The height of the list if only one side of the order book is shown, in points. It equals that of
 * both lists together: 22 for each row, and 1 for a border.
 */
export const panelHeight = (accountType: AccountType, isCreditEnable: boolean): number => {
  if (accountType !== AccountType.CROSS_MARGIN) return 309;
  return isCreditEnable ? 441 : 353;
};
