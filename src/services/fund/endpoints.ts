/**
 * Builds the relative URLs for balances, deposits, withdrawals, commission level and bonuses, most
 * of them under this common prefix.
 */
const FUNDS = 'users/me/funds';

/** URL segments for the amounts of a single currency. */
export const FUND_DETAILS_URL = { available: 'available', inOrder: 'in_orders' } as const;

export const GET_DESKTOP_SUMMERY_EP = `${FUNDS}/summaryDesktop`;
export const GET_SUMMERY_EP = `${FUNDS}/summary/`;
/**
 * Accepts just the segments listed in `FUND_DETAILS_URL`: currency 2 with `available` gives
 * "users/me/funds/available/currency/2".
 */
export const GET_SINGLE_FUND_EP = (
  currencyId: number,
  detail: (typeof FUND_DETAILS_URL)[keyof typeof FUND_DETAILS_URL],
) => `${FUNDS}/${detail}/currency/${currencyId}`;
export const GET_DEPOSITS_EP = `${FUNDS}/deposits`;
export const GET_WITHDRAWS_EP = `${FUNDS}/withdraws`;
/**
 * The query string is already part of this URL, so a further parameter has to be joined with "&",
 * not "?".
 */
export const REQUEST_WITHDRAW_EP = (currencyId: number) =>
  `${FUNDS}/withdraws/currency/${currencyId}?send-sms=true`;
/**
 * Does not start with the `FUNDS` prefix, unlike the other withdrawal URLs.
 */
export const RESEND_REQUEST_WITHDRAW_EP = (withdrawId: number) =>
  `users/me/send_withdraw_confirmation_code/${withdrawId}`;
export const VERIFY_REQUEST_WITHDRAW_EP = (withdrawId: number) =>
  `${FUNDS}/withdraws/${withdrawId}/verify`;
export const CANCEL_WITHDRAW_EP = (withdrawId: number) => `${FUNDS}/withdraws/${withdrawId}/cancel`;
export const GET_USER_COMMISSION_EP = `${FUNDS}/commissions/level/`;
export const GET_REFERRAL_BONUSES_EP = `${FUNDS}/bonuses`;
