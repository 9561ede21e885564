import { COINS, GOLD, QUORREL, RIAL, SILVER, TESSALY } from './coins';
import { currencyById } from './dictionary';

/** A currency on one of its blockchains. */
export type Network = {
  id: number;
  /** Id of the blockchain, shared by all currencies on it. */
  typeId: number;
  currencyId: number;
  name: string;
  withdrawMin: number;
  /** Largest amount covered by one `withdrawFee`; `null` if the fee covers any amount. */
  withdrawMax: number | null;
  depositMin: number;
  withdrawFee: number;
  hasTag: boolean;
  contract: string | null;
  deposit: boolean;
  withdraw: boolean;
  depositSuspended: boolean;
  withdrawSuspended: boolean;
  /** Addresses on this blockchain start with this text. */
  prefix: string;
};

type Chain = { typeId: number; name: string; prefix: string; hasTag?: boolean; fee: number };

/** Fees are in tether. */
const ETHEREUM: Chain = { typeId: 2, name: 'ERC20', prefix: '0x', fee: 3.2 };
const TRON: Chain = { typeId: 3, name: 'TRC20', prefix: 'T', fee: 1 };
const BSC: Chain = { typeId: 4, name: 'BEP20', prefix: '0x', fee: 0.3 };

const OWN_CHAINS: Record<string, Chain> = {
  BTC: { typeId: 1, name: 'Bitcoin', prefix: 'bc1q', fee: 6 },
  ETH: ETHEREUM,
  TRX: TRON,
  BNB: BSC,
  SOL: { typeId: 5, name: 'Solana', prefix: '', fee: 0.2 },
  XRP: { typeId: 6, name: 'Ripple', prefix: 'r', hasTag: true, fee: 0.5 },
  XLM: { typeId: 7, name: 'Stellar', prefix: 'G', hasTag: true, fee: 0.1 },
  TON: { typeId: 8, name: 'TON', prefix: 'UQ', hasTag: true, fee: 0.2 },
  LTC: { typeId: 9, name: 'Litecoin', prefix: 'ltc1q', fee: 0.2 },
  DOGE: { typeId: 10, name: 'Dogecoin', prefix: 'D', fee: 1.5 },
  BCH: { typeId: 11, name: 'Bitcoin Cash', prefix: 'q', fee: 0.4 },
  ADA: { typeId: 12, name: 'Cardano', prefix: 'addr1', fee: 0.8 },
  DOT: { typeId: 13, name: 'Polkadot', prefix: '1', fee: 0.6 },
  ATOM: { typeId: 14, name: 'Cosmos', prefix: 'cosmos1', hasTag: true, fee: 0.2 },
  ALGO: { typeId: 15, name: 'Algorand', prefix: '', fee: 0.1 },
};

const ALSO_ON: Record<string, Chain[]> = { USDT: [TRON, BSC, ETHEREUM], ETH: [BSC] };

/** For testing: deposits and withdrawals are suspended on one network and closed on the other. */
const SUSPENDED = { symbol: 'GALA', id: 3602 };
const CLOSED = { symbol: 'ONE', id: 5802 };

const tidy = (value: number): number => Number(value.toPrecision(2));

const onChain = (currencyId: number, chain: Chain): Network => {
  const { symbol, price } = currencyById(currencyId);
  const id = currencyId * 100 + chain.typeId;
  const isOpen = id !== CLOSED.id;
  return {
    id,
    typeId: chain.typeId,
    currencyId,
    name: chain.name,
    withdrawMin: tidy((chain.fee * 3) / price),
    withdrawMax: null,
    depositMin: tidy(1 / price),
    withdrawFee: tidy(chain.fee / price),
    hasTag: Boolean(chain.hasTag),
    contract:
      OWN_CHAINS[symbol] === chain
        ? null
        : `${chain.prefix}${String(id * 7_919_993)
            .repeat(5)
            .slice(0, 38 - chain.prefix.length)}`,
    deposit: isOpen,
    withdraw: isOpen,
    depositSuspended: id === SUSPENDED.id,
    withdrawSuspended: id === SUSPENDED.id,
    prefix: chain.prefix,
  };
};

/** Not a blockchain: rials go to bank accounts, bullion is collected in person. */
const inPerson = (
  id: number,
  currencyId: number,
  name: string,
  figures: Pick<Network, 'withdrawMin' | 'withdrawMax' | 'withdrawFee'>,
): Network => ({
  id,
  typeId: currencyId === RIAL ? 18 : 19,
  currencyId,
  name,
  depositMin: currencyId === RIAL ? 100_000 : 0,
  hasTag: false,
  contract: null,
  deposit: currencyId === RIAL,
  withdraw: true,
  depositSuspended: false,
  withdrawSuspended: false,
  prefix: '',
  ...figures,
});

const NOT_ON_CHAINS = [GOLD, SILVER, TESSALY, QUORREL];

export const NETWORKS: Network[] = [
  inPerson(18, RIAL, 'Paya', {
    withdrawMin: 500_000,
    withdrawMax: 1_000_000_000,
    withdrawFee: 40_000,
  }),
  // The delivery of bullion is paid in cash, so there is no withdrawal fee.
  inPerson(624, GOLD, 'Bullion', { withdrawMin: 10_000, withdrawMax: null, withdrawFee: 0 }),
  inPerson(642, SILVER, 'Bullion', { withdrawMin: 1000, withdrawMax: null, withdrawFee: 0 }),
  ...COINS.filter(([id]) => !NOT_ON_CHAINS.includes(id)).flatMap(([id, symbol]) => {
    const own = OWN_CHAINS[symbol];
    const chains = [...(own ? [own] : []), ...(ALSO_ON[symbol] ?? (own ? [] : [ETHEREUM, BSC]))];
    return chains.map((chain) => onChain(id, chain));
  }),
];

export const networkById = (id: number): Network | undefined =>
  NETWORKS.find((network) => network.id === id);
