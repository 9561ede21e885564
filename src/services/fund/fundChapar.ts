/*
 * Sends the user's balance, deposit, withdrawal, commission and bonus requests through `chapar`,
 * each with `setToken`. Most replies pass through a DTO function that turns them into records. A
 * withdrawal takes several calls: `requestWithdraw` returns a `withdrawId`, which the resend,
 * verify and cancel calls then take.
 */
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { chapar, setPaginationQueries } from '../chapar/chapar';
import type { PageArgs } from '../chapar/types';
import {
  CANCEL_WITHDRAW_EP,
  FUND_DETAILS_URL,
  GET_DEPOSITS_EP,
  GET_DESKTOP_SUMMERY_EP,
  GET_REFERRAL_BONUSES_EP,
  GET_SINGLE_FUND_EP,
  GET_SUMMERY_EP,
  GET_USER_COMMISSION_EP,
  GET_WITHDRAWS_EP,
  REQUEST_WITHDRAW_EP,
  RESEND_REQUEST_WITHDRAW_EP,
  VERIFY_REQUEST_WITHDRAW_EP,
} from './endpoints';
import {
  getAvailableFundDTO,
  getDepositsDTO,
  getFundsDTO,
  getReferralBonusesDTO,
  getSingleFundDTO,
  getUserCommissionDTO,
  getWithdrawsDTO,
  requestWithdrawDTO,
  resendRequestWithdrawDTO,
} from './transformers';
import type { FundHistoryFilter, ServerFund } from './types';

/**
 * Shared by the withdrawal request and the resend call, so that both send the same client type.
 */
const NATIVE_CLIENT = { sorvena_client_type: 'native' };

export const FundChapar = {
  // Both URLs share one DTO, so their replies must have the same row shape. The default argument
  // allows a call without parameters.
  getFunds: ({ complete }: { complete?: boolean } = {}) =>
    chapar.sendChapar(complete ? GET_DESKTOP_SUMMERY_EP : GET_SUMMERY_EP, {
      method: 'get',
      setToken: true,
      dto: getFundsDTO,
    }),

  // Loads the whole desktop summary and picks one currency from it, so it costs as much as
  // `getFunds` with `complete`. Use `getAvailableFund` if the available amount is enough.
  getSingleFund: ({ currencyId }: { currencyId: number }) =>
    chapar.sendChapar(GET_DESKTOP_SUMMERY_EP, {
      method: 'get',
      setToken: true,
      dto: (payload: ServerFund[] | undefined) => getSingleFundDTO(payload, currencyId),
    }),

  getAvailableFund: ({ currencyId }: { currencyId: number }) =>
    chapar.sendChapar(GET_SINGLE_FUND_EP(currencyId, FUND_DETAILS_URL.available), {
      method: 'get',
      setToken: true,
      // The reply is a bare number that does not name its currency, so the id is passed on from
      // the arguments.
      dto: (payload: number) => getAvailableFundDTO(payload, currencyId),
    }),

  // Reads with a POST: the currency type goes into the query, while the page and currency go into
  // the body. The single id is wrapped in a list, and an id of 0 counts as no filter.
  getDeposits: ({ currencyType, currencyId, ...page }: FundHistoryFilter = {}) =>
    chapar.sendChapar(
      { url: GET_DEPOSITS_EP, queries: { currency_type: currencyType } },
      {
        method: 'post',
        readsOnly: true,
        setToken: true,
        body: {
          ...setPaginationQueries(page),
          currencies: currencyId ? [currencyId] : undefined,
        },
        dto: getDepositsDTO,
      },
    ),

  // Unlike `getDeposits`, puts the whole filter into the query of a GET. With "rial", the rial id
  // replaces any `currencyId` given; with "cryptocurrency", `exclude_rial` is 1 and `currencyId`
  // still applies; without a type, `currencyId` alone decides.
  getWithdraws: ({ currencyType, currencyId, ...page }: FundHistoryFilter = {}) =>
    chapar.sendChapar(
      {
        url: GET_WITHDRAWS_EP,
        queries: {
          ...setPaginationQueries(page),
          currency_id: currencyType === 'rial' ? RIAL_CURRENCY_ID : currencyId,
          exclude_rial: currencyType === 'cryptocurrency' ? 1 : undefined,
        },
      },
      { method: 'get', setToken: true, dto: getWithdrawsDTO },
    ),

  // `no_tag` is derived from `tag`, so a missing tag and an empty one both send true. The currency
  // id goes into the URL as well as the body.
  requestWithdraw: ({
    address,
    amount,
    currencyId,
    networkId,
    tag,
  }: {
    address: string;
    amount: number | string;
    currencyId: number;
    networkId?: number;
    tag?: string;
  }) =>
    chapar.sendChapar(REQUEST_WITHDRAW_EP(currencyId), {
      method: 'post',
      baseUrlType: 'API_MAIN_API_URL_V1',
      setToken: true,
      body: {
        address,
        amount,
        currency_id: currencyId,
        network_id: networkId,
        no_tag: !tag,
        tag,
        ...NATIVE_CLIENT,
      },
      callOnFail: true,
      dto: requestWithdrawDTO,
    }),

  resendRequestWithdraw: ({ withdrawId }: { withdrawId: number }) =>
    chapar.sendChapar(RESEND_REQUEST_WITHDRAW_EP(withdrawId), {
      method: 'post',
      readsOnly: true,
      setToken: true,
      body: NATIVE_CLIENT,
      callOnFail: true,
      dto: resendRequestWithdrawDTO,
    }),

  // Both codes are optional in the type, so the compiler does not object to a call with neither.
  // `smsCode` is sent under the name `code`.
  verifyWithdraw: ({
    withdrawId,
    smsCode,
    gaCode,
  }: {
    withdrawId: number;
    smsCode?: string;
    gaCode?: string;
  }) =>
    chapar.sendChapar(VERIFY_REQUEST_WITHDRAW_EP(withdrawId), {
      method: 'post',
      setToken: true,
      body: { code: smsCode, gaCode },
      callOnFail: true,
    }),

  cancelWithdraw: ({ withdrawId }: { withdrawId: number }) =>
    chapar.sendChapar(CANCEL_WITHDRAW_EP(withdrawId), {
      method: 'post',
      setToken: true,
      callOnFail: true,
    }),

  getUserCommission: () =>
    chapar.sendChapar(GET_USER_COMMISSION_EP, {
      method: 'get',
      setToken: true,
      dto: getUserCommissionDTO,
    }),

  getReferralBonuses: (page?: PageArgs) =>
    chapar.sendChapar(GET_REFERRAL_BONUSES_EP, {
      method: 'post',
      readsOnly: true,
      setToken: true,
      body: setPaginationQueries(page),
      dto: getReferralBonusesDTO,
    }),
};
