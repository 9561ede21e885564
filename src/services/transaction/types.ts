export interface ServerNetwork {
  id: number;
  type_id: number | string;
  currency_id: number;
  deposit: boolean | number;
  withdraw: boolean | number;
  show_name: string;
  withdraw_min: number;
  withdraw_max?: number | string | null;
  deposit_min: number;
  withdraw_fee: number;
  has_tag: boolean | number;
  contract_address?: string | null;
  withdraw_temporarily_suspended: boolean | number;
  deposit_temporarily_suspended: boolean | number;
  withdraw_time?: string | null;
  deposit_time?: string | null;
}

/** A currency on a blockchain network. */
export interface Network {
  networkId: number;
  /** Id of the blockchain, shared by all its currencies. Saved addresses belong to a blockchain. */
  typeId: number;
  currencyId: number;
  deposit: boolean;
  withdraw: boolean;
  name: string;
  withdrawMin: number;
  /** Largest amount that one `withdrawFee` covers; 0 or empty if the fee covers any amount. */
  withdrawMax?: number | string | null;
  depositMin: number;
  withdrawFee: number;
  hasTag: boolean;
  contract?: string | null;
  withdrawSuspended: boolean;
  depositSuspended: boolean;
  withdrawTime?: string | null;
  depositTime?: string | null;
}

export interface NetworkFilter {
  isWithdraw?: boolean;
  typeId?: number;
  unique?: boolean;
  /** Only networks of this currency; 0 or undefined does not filter. */
  currencyId?: number;
}

export interface ServerNetworkTip {
  description: string;
}

export interface NetworkTip {
  description: { en: string; fa: string };
}

export interface NetworkTipFilter {
  networkId?: number;
  currencyId?: number;
  transactionType?: 'deposit' | 'withdraw';
}
