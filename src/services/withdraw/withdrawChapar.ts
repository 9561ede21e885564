/*
 * Sends the requests for the address whitelist, withdrawals and their limits. Some actions take
 * two steps: `createAddress` or `toggleWhitelistActivation` is followed by `verifyAddress`, and
 * `convertAddress` by `verifyConvertAddress`. The first answer's `smsVerification` tells whether
 * codes are needed. Nothing is remembered between the steps, so the caller keeps `whiteAddressId`
 * from the first answer and passes it on as `addressId`.
 */
import { chapar } from '#/services/chapar/chapar';
import {
  CONVERT_ADDRESS,
  DELETE_ADDRESS,
  GET_ADDRESS_HISTORY,
  GET_WITHDRAW_LIMIT,
  INTERNAL_WITHDRAW,
  INTERNAL_WITHDRAW_MINIMUM,
  RESEND_CODE,
  SET_FIRST_CRYPTO_WITHDRAW,
  VERIFY_ADDRESS,
  VERIFY_CONVERT_ADDRESS,
  WHITE_LIST_STATE,
  WHITELIST,
  WHITELIST_WITHDRAW,
} from './endpoints';
import {
  convertAddressDTO,
  createAddressDTO,
  getAddressListDTO,
  getWhitelistStatusDTO,
  getWithdrawLimitDTO,
  toggleWhitelistActivationDTO,
  whitelistWithdrawDTO,
  withdrawDTO,
} from './transformers';
import type { AddressCodes, InternalWithdrawRequest, NewAddress } from './types';

/**
 * `as const` keeps `method` as the literal `'get'` instead of widening it to `string`. The object
 * is shared by many calls, so spread it to add options rather than changing it.
 */
const GET = { method: 'get', setToken: true } as const;
const POST = { method: 'post', setToken: true } as const;

/**
 * Maps each `infoType` to the body field that carries the receiver's identifier.
 */
const RECEIVER_KEYS = { phone: 'cell_number', email: 'email', sId: 'sid' } as const;

/**
 * `||` turns an `addressId` of 0 into `undefined` as well, and JSON leaves out undefined fields.
 * Confirming the whitelist mode can therefore omit the address. `gaCode` keeps its camelCase name
 * in the body, unlike `address_id`.
 */
const codesBody = ({ addressId, gaCode, code }: AddressCodes) => ({
  address_id: addressId || undefined,
  gaCode,
  code,
});

export const WithdrawChapar = {
  getWhitelistStatus: () =>
    chapar.sendChapar(WHITE_LIST_STATE, { ...GET, dto: getWhitelistStatusDTO }),

  // Sends no wanted state, and the answer holds only verification data; `getWhitelistStatus` is
  // the call that reads the current state.
  toggleWhitelistActivation: () =>
    chapar.sendChapar(WHITELIST, {
      method: 'put',
      setToken: true,
      dto: toggleWhitelistActivationDTO,
    }),

  /** `type` is an `AddressTypeEnum` value as text; without it, both types are returned. */
  getAddressList: ({ type }: { type?: string } = {}) =>
    chapar.sendChapar(
      { url: WHITELIST, queries: { type: type || undefined } },
      { ...GET, dto: getAddressListDTO },
    ),

  // Without a filter, both queries are `undefined`. Entries without an address are dropped, as in
  // `getAddressList`.
  getAddressHistory: (filter?: { networkTypeId?: number; currencyId?: number }) =>
    chapar.sendChapar(
      {
        url: GET_ADDRESS_HISTORY,
        queries: { network_type_id: filter?.networkTypeId, currency_id: filter?.currencyId },
      },
      { ...GET, dto: getAddressListDTO },
    ),

  createAddress: ({ address, networkTypeId, tag, currencyId, title, type }: NewAddress) =>
    chapar.sendChapar(WHITELIST, {
      ...POST,
      body: {
        address,
        network_type_id: networkTypeId,
        tag,
        currency_id: currencyId,
        title,
        type,
      },
      dto: createAddressDTO,
    }),

  /** Confirms a new address or, with `toggle`, the activation of the whitelist mode. */
  verifyAddress: ({ toggle, ...codes }: AddressCodes & { toggle?: boolean }) =>
    chapar.sendChapar(VERIFY_ADDRESS, {
      ...POST,
      body: { ...codesBody(codes), toggle: toggle || undefined },
    }),

  // Read with the same transformer as `createAddress`, so the caller finds the new `remained` in
  // the same place.
  resendAddressVerificationCode: ({ addressId }: { addressId: number }) =>
    chapar.sendChapar(RESEND_CODE, {
      ...POST,
      readsOnly: true,
      body: { address_id: addressId },
      dto: createAddressDTO,
    }),

  /**
   * Converts a favourite address to a whitelist address once `verifyConvertAddress` confirms it.
   */
  convertAddress: ({ addressId }: { addressId: number }) =>
    chapar.sendChapar(CONVERT_ADDRESS(addressId), { ...POST, dto: convertAddressDTO }),

  verifyConvertAddress: (codes: AddressCodes) =>
    chapar.sendChapar(VERIFY_CONVERT_ADDRESS, { ...POST, body: codesBody(codes) }),

  // The id goes into both the path and the body, so keep the two equal.
  deleteAddress: ({ addressId }: { addressId: number }) =>
    chapar.sendChapar(DELETE_ADDRESS(addressId), {
      method: 'delete',
      setToken: true,
      body: { address_id: addressId },
    }),

  requestWhitelistWithdraw: ({
    addressId,
    currencyId,
    amount,
  }: {
    addressId: number;
    currencyId: number;
    /**
     * A number here, whereas `requestInternalWithdraw` takes its amount as text and sends it
     * unchanged.
     */
    amount: number;
  }) =>
    chapar.sendChapar(WHITELIST_WITHDRAW, {
      ...POST,
      body: { address_id: addressId, currency_id: currencyId, amount },
      dto: whitelistWithdrawDTO,
    }),

  getWithdrawalLimit: () =>
    chapar.sendChapar(GET_WITHDRAW_LIMIT, { ...GET, dto: getWithdrawLimitDTO }),

  setFirstCryptoWithdraw: () => chapar.sendChapar(SET_FIRST_CRYPTO_WITHDRAW, POST),

  // Reads the minimum for an internal transfer, despite its name. There is no `dto`; the type
  // argument only describes the answer and converts nothing at runtime.
  getMinimumIntervalAmount: ({ currencyId }: { currencyId: number }) =>
    chapar.sendChapar<{ amount: number }>(INTERNAL_WITHDRAW_MINIMUM(currencyId), GET),

  /** Sends an amount to another user of the exchange. */
  requestInternalWithdraw: ({ currencyId, amount, infoType, info }: InternalWithdrawRequest) => {
    // With `infoType` `'sId'` and `info` `'123'`, the body becomes `{ amount, sid: '123' }`. A
    // kind outside the table gives `undefined`, whose spread adds nothing, so the body then holds
    // the amount alone.
    const receiverKey = RECEIVER_KEYS[infoType];
    return chapar.sendChapar(INTERNAL_WITHDRAW(currencyId), {
      ...POST,
      body: { amount, ...(receiverKey && { [receiverKey]: info }) },
      dto: withdrawDTO,
    });
  },
};
