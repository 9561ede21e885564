import { AccountType } from '#/constants/enums';

/** One side alone takes the room of both: their rows of 22 points and a line. */
export const panelHeight = (accountType: AccountType, isCreditEnable: boolean): number => {
  if (accountType !== AccountType.CROSS_MARGIN) return 309;
  return isCreditEnable ? 441 : 353;
};
