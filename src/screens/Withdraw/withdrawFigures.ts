import { WithdrawFunctions } from '#/components/NetworkSelect/withdrawFunctions';
import { UNADDRESSABLE_NETWORKS } from '#/constants/commodity';
import type { Network } from '#/models/network';
import { MathLib } from '#/utils/mathLib';
import { addComma, toEnNumber } from '#/utils/numberUtils';
import type { WithdrawType } from './withdrawForm';

/** The most that banks carry in one transfer; each transfer has a fee of its own. */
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

/** What arrives, as it is shown. */
export const receiveAmount = (typedAmount: string, fee: number, precision: number): string => {
  const amount = toEnNumber(typedAmount);
  return Number(amount) < fee ? '0' : addComma(MathLib.sub(amount, fee), { precision });
};

/** Whether a currency's networks leave nowhere to send it; only coins need an address. */
export const hasNoUsableNetwork = (type: WithdrawType, networks: readonly Network[]): boolean =>
  WithdrawFunctions.filterNetworkByTypeIdFunc(networks).every(
    ({ networkId }) => type === 'crypto' && UNADDRESSABLE_NETWORKS.includes(networkId),
  );
