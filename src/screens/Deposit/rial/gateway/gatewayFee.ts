import { MathLib } from '#/utils/mathLib';

/** All amounts are in rial. */
const MIN_FEE = 1200;
const MAX_FEE = 40_000;
const LOWER_LIMIT = 6_000_000;
const UPPER_LIMIT = 200_000_000;
const FEE_RATE = 0.0002;

/** The bank's fee for a payment. */
export const calculateRialDepositCommission = (amount: number): number => {
  if (!amount) return 0;
  if (amount <= LOWER_LIMIT) return MIN_FEE;
  if (amount >= UPPER_LIMIT) return MAX_FEE;
  return MathLib.min(MathLib.max(MathLib.mul(amount, FEE_RATE), MIN_FEE), MAX_FEE);
};

/** The amount that is credited to the wallet; 0 for a payment below the minimum. */
export const receivedAmount = (amount: number, minimum = 0): number =>
  amount && !(amount < minimum)
    ? MathLib.max(MathLib.sub(amount, calculateRialDepositCommission(amount)), 0)
    : 0;
