/**
 * Holds the relative paths for withdrawal limits, the address whitelist and internal transfers.
 * Most whitelist paths extend `WHITELIST`, and the minimum extends `INTERNAL_WITHDRAW`, so
 * changing a base moves what is built on it.
 */
export const GET_WITHDRAW_LIMIT = 'users/me/funds/withdraws/limit';
export const SET_FIRST_CRYPTO_WITHDRAW = 'cool_down_first_withdraw';
export const WHITELIST = 'users/withdraws/addresses/white';
export const WHITE_LIST_STATE = `${WHITELIST}/user_state`;
export const VERIFY_ADDRESS = `${WHITELIST}/verify`;
export const RESEND_CODE = `${WHITELIST}/resend_sms`;
export const CONVERT_ADDRESS = (id: number): string => `${WHITELIST}/${id}/convert`;
export const DELETE_ADDRESS = (id: number): string => `${WHITELIST}/${id}`;
/**
 * Contains no address id, unlike `CONVERT_ADDRESS`; the id travels in the request body.
 */
export const VERIFY_CONVERT_ADDRESS = `${WHITELIST}/favorite/verify`;
export const GET_ADDRESS_HISTORY = `${WHITELIST}/history`;
export const WHITELIST_WITHDRAW = `${WHITELIST}/withdraw`;
export const INTERNAL_WITHDRAW = (currencyId: number): string =>
  `users/me/funds/transfers/currency/${currencyId}`;
export const INTERNAL_WITHDRAW_MINIMUM = (currencyId: number): string =>
  `${INTERNAL_WITHDRAW(currencyId)}/minimum`;
