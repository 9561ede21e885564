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
  /** `null` if the address is valid for every currency of its network type. */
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
  /** Restricts the address to one currency. */
  currencyId?: number;
  title: string;
  type: AddressTypeEnum;
}

export interface AddressCodes {
  addressId?: number;
  /** The code from the authenticator app. */
  gaCode?: number;
  /** The code that was sent by SMS. */
  code?: number;
}

export interface ServerVerificationStatus {
  cell_number: string;
  /** Seconds that the SMS code stays valid. */
  remained: number;
  verified: boolean;
}

/** If `sms_verification` is false, the request needs no codes and is complete. */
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

/** The withdrawal limit for 24 hours and the part already used, in rials. */
export interface WithdrawLimit {
  maxLimit: number;
  used: number;
}

export interface InternalWithdrawRequest {
  currencyId: number;
  amount: string;
  /** The kind of identifier in `info`, which names the receiving user. */
  infoType: 'phone' | 'email' | 'sId';
  info: string;
}
