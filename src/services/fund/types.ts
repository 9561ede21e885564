/*
 * Types for the user's balances, deposits, withdrawals, bonuses and trade fees, in the server's
 * spelling and in that of the app. The functions in the transformers module map the first to the
 * second, and the filter at the end is the input of the two history requests. Optional server
 * fields matter, because the transformers choose fallbacks for several of them.
 */
import type { BilingualText } from '../chapar/types';

export interface ServerFund {
  currency_id: number;
  total_nr: number;
  /**
   * Null and missing differ: `fundTransformer` turns null into 0 but a missing field into NaN.
   */
  in_order_nr?: number | null;
}

export interface ServerDeposit {
  id: number;
  address: string;
  amount_nr: number;
  created_at_ms: number;
  currency_id: number;
  link: string | null;
  network: string;
  txid: string | null;
  confirm: string | number;
}

export interface DepositRecord {
  type: 'deposit';
  id: number;
  address: string;
  amount: number;
  /**
   * Spelled with a capital "MS" here and in `WithdrawRecord`, but `createdAtMs` in
   * `ReferralBonusRecord`, so code that sorts these records together needs both names.
   */
  createdAtMS: number;
  currencyId: number;
  link: string | null;
  network: string;
  txid: string | null;
  confirm: string | number;
  tag: null;
}

/**
 * Used by both the withdrawal list and the reply to a new request. Each field may be absent: the
 * list passes undefined on, while `requestWithdrawDTO` fills in defaults.
 */
export interface ServerVerificationStatus {
  cell_number?: string;
  /** Seconds that the sent code stays valid. */
  remained?: number;
  verified?: boolean;
}

export interface ServerWithdraw {
  id: number;
  can_be_canceled: boolean;
  created_at: string;
  created_at_ms: number;
  has_tag: boolean;
  is_created: boolean;
  network_id: number;
  network_name: string;
  /**
   * `en_name` may be absent, in which case the record shows `fa_name` for both languages.
   */
  status: { en_name?: string; fa_name: string };
  status_id: number;
  verifiable: boolean;
  verification_status?: ServerVerificationStatus;
  address: string;
  amount_nr: number;
  currency_id: number;
  link: string | null;
  txid: string | null;
}

export interface WithdrawRecord {
  type: 'withdraw';
  id: number;
  canBeCanceled: boolean;
  createdAt: string;
  createdAtMS: number;
  hasTag: boolean;
  isCreated: boolean;
  networkId: number;
  networkName: string;
  status: BilingualText;
  statusId: number;
  verifiable: boolean;
  /**
   * The object is present in each record, but its members are undefined if the server sent no
   * verification status.
   */
  verificationStatus: { cellNumber?: string; remained?: number; verified?: boolean };
  address: string;
  amount: number;
  currencyId: number;
  link: string | null;
  txid: string | null;
}

export interface ServerReferralBonus {
  id: number;
  amount: number;
  currency_id: number;
  created_at_ms: number;
}

export interface ReferralBonusRecord {
  id: number;
  amount: number;
  currencyId: number;
  createdAtMs: number;
}

export interface ServerWithdrawRequestResult {
  withdraw_id: number;
  sms_verification: boolean;
  verification_status?: ServerVerificationStatus;
}

export interface WithdrawRequestResult {
  withdrawId: number;
  /** True if the withdrawal has to be confirmed with a code. */
  smsVerification: boolean;
  verificationStatus: { phone: string; verified: boolean };
  otp: { expireTime: number };
}

/** A level of the trade fee table; `maker` and `taker` are in percent. */
export interface CommissionLevel {
  name: BilingualText;
  maker: number;
  taker: number;
}

/** The user's current and next level in the trade fee table. */
export interface UserCommission {
  /**
   * Can be null, so check it before reading the fees of the next level.
   */
  next: CommissionLevel | null;
  current: CommissionLevel;
  isLastLevel: boolean;
}

export type FundHistoryType = 'rial' | 'cryptocurrency';

/**
 * The two currency fields interact: for withdrawals, a type of "rial" overrides `currencyId`.
 * Leaving both out applies no currency filter.
 */
export interface FundHistoryFilter {
  currencyType?: FundHistoryType;
  currencyId?: number;
  /** Page index, from 0. */
  offset?: number;
  limit?: number;
}
