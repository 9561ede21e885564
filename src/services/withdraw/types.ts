import type { CodeValidity } from '#/services/chapar/types';

export enum AddressTypeEnum {
  WHITELIST,
  FAVORITE,
}

export interface ServerAddress {
  address: string;
  currency_id: number | null;
  id: number;
  network_type_id: number;
  tag?: number | string | null;
  title?: string | null;
  network_name: string;
  type: AddressTypeEnum;
}

export interface AddressRecord {
  address: string;
  /** null: serves every currency of its network type. */
  currencyId: number | null;
  id: number;
  networkTypeId: number;
  tag?: string | null;
  title?: string | null;
  networkName: string;
  type: AddressTypeEnum;
}

export interface NewAddress {
  address: string;
  networkTypeId: number;
  tag?: string;
  /** Ties the address to one currency. */
  currencyId?: number;
  title: string;
  type: AddressTypeEnum;
}

export interface AddressCodes {
  addressId?: number;
  /** The authenticator's code. */
  gaCode?: number;
  /** The code that came by SMS. */
  code?: number;
}

export interface ServerVerificationStatus {
  cell_number: string;
  /** Seconds that the SMS code stays valid. */
  remained: number;
  verified: boolean;
}

/** `sms_verification` false: the request waits for no codes and is complete. */
export interface ServerVerification {
  verification_status: ServerVerificationStatus;
  sms_verification: boolean;
}

export interface VerificationStatus {
  cellNumber: string;
  remained: number;
  verified: boolean;
}

export interface WhitelistToggle {
  verificationStatus: VerificationStatus;
  smsVerification: boolean;
}

export interface CreatedAddress extends WhitelistToggle {
  whiteAddressId: number;
}

export interface ConvertedAddress {
  phoneNumber: string;
  remained: number;
  verified: boolean;
  smsVerification: boolean;
}

export interface WhitelistWithdraw {
  withdrawId: number;
  verificationStatus?: ServerVerificationStatus;
  smsVerification: boolean;
}

export interface InternalWithdraw {
  withdrawId: number;
  smsVerification: boolean;
  verificationStatus: { phone: string; verified: boolean; otp: CodeValidity };
}

export interface WhitelistStatus {
  whiteListUsed: boolean;
  whitelistActivationState: 'active' | 'deactive';
}

/** What may go out within 24 hours, and what has, in rial. */
export interface WithdrawLimit {
  maxLimit: number;
  used: number;
}

export interface InternalWithdrawRequest {
  currencyId: number;
  amount: string;
  /** Which of the receiving user's marks `info` is. */
  infoType: 'phone' | 'email' | 'sId';
  info: string;
}
