import { MathLib } from './mathLib';

/** Fills in the whole balance. An unknown balance is not zero, so the field stays as it is. */
export const fillInBalance = (
  balance: number | null | undefined,
  precision: number | undefined,
  fillIn: (amount: string) => void,
): void => {
  if (balance === null || balance === undefined || Number.isNaN(balance)) return;
  fillIn(MathLib.applyPrecision(balance, precision));
};
