import { useQuery } from '@tanstack/react-query';
import {
  ADDRESS_LIST_QUERY_KEY,
  ADDRESS_SUGGESTIONS_QUERY_KEY,
  WITHDRAW_RIAL_LIMIT_QUERY_KEY,
} from '#/constants/keys';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import type { Currency } from '#/models/currency';
import type { Network } from '#/models/network';
import type { ChaparResult } from '#/services/chapar/types';
import { FundChapar } from '#/services/fund/fundChapar';
import type { AddressRecord } from '#/services/withdraw/types';
import { WithdrawChapar } from '#/services/withdraw/withdrawChapar';
import type { WithdrawOrder } from './withdrawOrder';

export const useGetRialWithdrawLimit = () => {
  const { data } = useQuery({
    queryKey: [WITHDRAW_RIAL_LIMIT_QUERY_KEY],
    queryFn: () => rejectIfFailed(WithdrawChapar.getWithdrawalLimit()),
    // Only withdrawals change the limit, and `refetchMoney` marks it as outdated after them.
    staleTime: Number.POSITIVE_INFINITY,
    refetchOnReconnect: 'always',
  });
  return { rialWithdrawLimit: data?.data ?? null };
};

const NO_ADDRESSES: AddressRecord[] = [];

/** Addresses of earlier withdrawals, for the selected network and currency. */
export const useGetAddressSuggestions = (
  network: Network | null,
  currency: Currency | null,
  enabled: boolean,
) => {
  const filter = { networkTypeId: network?.typeId, currencyId: currency?.currencyId };
  const { data } = useQuery({
    queryKey: [ADDRESS_SUGGESTIONS_QUERY_KEY, filter],
    queryFn: () => rejectIfFailed(WithdrawChapar.getAddressHistory(filter)),
    enabled,
  });
  return { suggestionList: (enabled && data?.data) || NO_ADDRESSES };
};

/** The whole address book, including safe addresses, even while the whitelist is off. */
export const WHOLE_ADDRESS_BOOK = {
  queryKey: [ADDRESS_LIST_QUERY_KEY],
  queryFn: () => rejectIfFailed(WithdrawChapar.getAddressList()),
};

/** The response to an accepted withdrawal. */
export type WithdrawRequestAnswer = {
  withdrawId: number;
  /** True if the withdrawal waits for codes, false if it needs none. */
  smsVerification: boolean;
  phone: string;
  /** Seconds for which the sent code stays valid. */
  expireTime: number;
};

export const requestWithdraw = async (
  order: WithdrawOrder,
): Promise<ChaparResult<WithdrawRequestAnswer>> => {
  const { currency, network, amount, address, memo, savedAddress } = order;
  const { currencyId } = currency;
  if (savedAddress) {
    const { data, ...result } = await WithdrawChapar.requestWhitelistWithdraw({
      addressId: savedAddress.id,
      currencyId,
      amount,
    });
    const status = data?.verificationStatus;
    return {
      ...result,
      data: data && {
        ...data,
        phone: status?.cell_number ?? '',
        expireTime: status?.remained ?? 0,
      },
    };
  }
  const { data, ...result } = await FundChapar.requestWithdraw({
    networkId: network.networkId,
    currencyId,
    amount,
    address,
    tag: memo,
  });
  return {
    ...result,
    data: data && {
      ...data,
      phone: data.verificationStatus.phone,
      expireTime: data.otp.expireTime,
    },
  };
};

/**
 * The outcome counts as unknown unless the response is clear: either `smsVerification` is false, or
 * it is true and there is the id that the codes need.
 */
export const readRequestAnswer = (
  result: ChaparResult<WithdrawRequestAnswer>,
): ChaparResult<WithdrawRequestAnswer> => {
  if (!result.success) return result;
  const { withdrawId, smsVerification } = result.data ?? {};
  const isWaiting = smsVerification === true && Boolean(withdrawId);
  return isWaiting || smsVerification === false
    ? result
    : { success: false, noReply: 'unreadable', mayBeDone: true };
};
