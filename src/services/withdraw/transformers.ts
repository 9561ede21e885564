/*
 * Converts answers about withdrawal addresses, limits and verification into the app's records.
 * Answers that may call for an SMS code keep `smsVerification` beside the verification state. The
 * form of that state depends on the request: nested for whitelist changes, flat for conversions,
 * still in server field names for whitelist withdrawals, and with `phone` for internal ones. Code
 * that reads one form therefore can't read another unchanged.
 */
import { memoDTO, otpDTO } from '#/services/chapar/mappings';
import { readRows } from '../chapar/readRows';
import type {
  AddressRecord,
  AddressTypeEnum,
  ConvertedAddress,
  CreatedAddress,
  InternalWithdraw,
  ServerAddress,
  ServerVerification,
  ServerVerificationStatus,
  VerificationStatus,
  WhitelistStatus,
  WhitelistToggle,
  WhitelistWithdraw,
  WithdrawLimit,
} from './types';

/**
 * Holds one address, despite its name. Fields are copied one by one, so a field added to
 * `AddressRecord` has to be added here too; `implements` makes the compiler demand required fields
 * but not optional ones.
 */
export class AddressList implements AddressRecord {
  address: string;
  currencyId: number | null;
  id: number;
  networkName: string;
  networkTypeId: number;
  tag?: string | null;
  title?: string | null;
  type: AddressTypeEnum;

  constructor(record: AddressRecord) {
    this.address = record.address;
    this.currencyId = record.currencyId;
    this.id = record.id;
    this.networkName = record.networkName;
    this.networkTypeId = record.networkTypeId;
    this.tag = record.tag;
    this.title = record.title;
    this.type = record.type;
  }
}

export const addressListTransformer = (address: ServerAddress): AddressRecord => ({
  address: address.address,
  currencyId: address.currency_id,
  id: address.id,
  networkTypeId: address.network_type_id,
  tag: memoDTO(address.tag),
  title: address.title,
  networkName: address.network_name,
  type: address.type,
});

/**
 * Serves both the address list and the history. The filter runs before the mapping and drops
 * `null` and empty addresses, so the result can be shorter than the answer.
 */
export const getAddressListDTO = (addresses: ServerAddress[]): AddressRecord[] =>
  // Entries without an address can't be used for withdrawals.
  readRows(
    addresses.filter(({ address }) => address),
    addressListTransformer,
  );

export const getWithdrawLimitDTO = (limit: {
  withdraw_limit: number;
  used: number;
}): WithdrawLimit => ({ maxLimit: limit.withdraw_limit, used: limit.used });

export const getWhitelistStatusDTO = (state: {
  used_white_address_state: boolean;
  white_address_activation_state: 'active' | 'deactive';
}): WhitelistStatus => ({
  whiteListUsed: state.used_white_address_state,
  whitelistActivationState: state.white_address_activation_state,
});

const verificationStatus = (status: ServerVerificationStatus): VerificationStatus => ({
  cellNumber: status.cell_number,
  remained: status.remained,
  verified: status.verified,
});

export const toggleWhitelistActivationDTO = (answer: ServerVerification): WhitelistToggle => ({
  verificationStatus: verificationStatus(answer.verification_status),
  smsVerification: answer.sms_verification,
});

/**
 * Also reads the answer to a resent code, so that answer needs `white_address_id` as well.
 */
export const createAddressDTO = (
  answer: ServerVerification & { white_address_id: number },
): CreatedAddress => ({
  whiteAddressId: answer.white_address_id,
  ...toggleWhitelistActivationDTO(answer),
});

/**
 * Reads `verification_status` without a fallback, so an answer lacking it throws here.
 */
export const convertAddressDTO = (answer: ServerVerification): ConvertedAddress => ({
  phoneNumber: answer.verification_status.cell_number,
  remained: answer.verification_status.remained,
  verified: answer.verification_status.verified,
  smsVerification: answer.sms_verification,
});

/**
 * Passes the server's status object on unmapped: readers find `cell_number` here, not
 * `cellNumber`, and `undefined` if it was not sent.
 */
export const whitelistWithdrawDTO = (
  answer: Partial<ServerVerification> & { withdraw_id: number; sms_verification: boolean },
): WhitelistWithdraw => ({
  withdrawId: answer.withdraw_id,
  verificationStatus: answer.verification_status,
  smsVerification: answer.sms_verification,
});

/**
 * A missing status is filled with an empty phone, `verified: false` and 0 seconds. An answer of `{
 * withdraw_id: 5, sms_verification: false }` thus shows `verified: false` although no code is
 * needed, so check `smsVerification` first.
 */
export const withdrawDTO = (
  answer: Partial<ServerVerification> & { withdraw_id: number; sms_verification: boolean },
): InternalWithdraw => ({
  withdrawId: answer.withdraw_id,
  smsVerification: answer.sms_verification,
  verificationStatus: {
    phone: answer.verification_status?.cell_number ?? '',
    verified: answer.verification_status?.verified ?? false,
    ...otpDTO(answer.verification_status?.remained ?? 0),
  },
});
