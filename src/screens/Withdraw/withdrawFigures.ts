import { WithdrawFunctions } from '#/components';
import { UNADDRESSABLE_NETWORKS } from '#/constants/withdraw';
import type { Network } from '#/models/network';
import { MathLib } from '#/utils/mathLib';
import { addComma, toEnNumber } from '#/utils/numberUtils';
import type { WithdrawType } from './withdrawForm';

/**
 * The largest bank transfer, in rial. Larger amounts are split into several transfers, each with
 * its own fee.
 */
const RIAL_TRANSFER = 1_000_095_000;
const RIAL_FEE_RATE = 0.001;
const LEAST_RIAL_FEE = 40_000;
const GREATEST_RIAL_FEE = 95_000;

export const calculateRialCommission = (amount: number): number => {
  const rest = MathLib.mul(amount % RIAL_TRANSFER, RIAL_FEE_RATE);
  const restFee = rest && Math.min(Math.max(rest, LEAST_RIAL_FEE), GREATEST_RIAL_FEE);
  return Math.floor(amount / RIAL_TRANSFER) * GREATEST_RIAL_FEE + restFee;
};

export const withdrawFee = (
  type: WithdrawType,
  typedAmount: string,
  network: Network | null,
): number => {
  const amount = toEnNumber(typedAmount);
  return type === 'rial'
    ? calculateRialCommission(Number(amount))
    : (network?.calculateFee(amount) ?? 0);
};

/** The amount minus the fee, formatted for display. */
export const receiveAmount = (typedAmount: string, fee: number, precision: number): string => {
  const amount = toEnNumber(typedAmount);
  return Number(amount) < fee ? '0' : addComma(MathLib.sub(amount, fee), { precision });
};

/** True if there are no networks or, for crypto, none that has addresses. */
export const hasNoUsableNetwork = (type: WithdrawType, networks: readonly Network[]): boolean =>
  WithdrawFunctions.filterNetworkByTypeIdFunc(networks).every(
    ({ networkId }) => type === 'crypto' && UNADDRESSABLE_NETWORKS.includes(networkId),
  );
