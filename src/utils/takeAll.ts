import { MathLib } from './mathLib';

/** Fills in a whole balance. One that is not known is not zero: then the amount stays as it is. */
export const takeAll = (
  balance: number | null | undefined,
  precision: number | undefined,
  fillIn: (amount: string) => void,
): void => {
  if (balance === null || balance === undefined || Number.isNaN(balance)) return;
  fillIn(MathLib.applyPrecision(balance, precision));
};
