import { useQuery } from '@tanstack/react-query';
import { ADDRESS_LIST_QUERY_KEY, WHITE_LIST_STATUS_QUERY_KEY } from '#/constants/keys';
import { type AddressRecord, AddressTypeEnum } from '#/services/withdraw/types';
import { WithdrawChapar } from '#/services/withdraw/withdrawChapar';
import { QueryFunctions, queryClient } from '#/state/queryClient';
import { rejectIfFailed } from '../requests/rejectIfFailed';

/** The lists of the address book, by the names of their tabs. */
export type AddressListType = 'all' | 'whitelist' | 'favorite';

/** Whether the user's whitelist of withdrawal addresses is switched on. */
export const useWhitelistStatus = (enabled = true) => {
  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: [WHITE_LIST_STATUS_QUERY_KEY],
    queryFn: () => rejectIfFailed(WithdrawChapar.getWhitelistStatus()),
    enabled,
  });
  return { status: data?.data, isFetching, isError, refetch };
};

const requestOf = (type: AddressListType, isWhitelistOn: boolean) => {
  const kind = type === 'whitelist' ? AddressTypeEnum.WHITELIST : AddressTypeEnum.FAVORITE;
  return type === 'all' && isWhitelistOn ? {} : { type: String(kind) };
};

/** The user's saved addresses. The key contains the whitelist's status, which changes the lists. */
export const useAddressList = (type: AddressListType, enabled = true) => {
  const whitelist = useWhitelistStatus(enabled);
  const { status } = whitelist;
  const isWhitelistOn = status?.whitelistActivationState === 'active';
  const list = useQuery({
    queryKey: [ADDRESS_LIST_QUERY_KEY, type, status, isWhitelistOn],
    queryFn: () => rejectIfFailed(WithdrawChapar.getAddressList(requestOf(type, isWhitelistOn))),
    enabled: enabled && status !== undefined,
    // After a switch of the whitelist the old rows stay until the new ones are loaded.
    placeholderData: (previous, query) => (query?.queryKey[1] === type ? previous : undefined),
  });
  const addresses = list.data?.data;
  const isLoading = !addresses && (whitelist.isFetching || list.isFetching);
  return {
    addresses,
    isWhitelistOn,
    isLoading,
    isError: enabled && !addresses && !isLoading && (whitelist.isError || list.isError),
    refetch: () => void (status ? list.refetch() : whitelist.refetch()),
  };
};

/** After a change: refetches the displayed lists and removes the others from the cache. */
export const refreshAddressLists = () => {
  const queryKey = [ADDRESS_LIST_QUERY_KEY];
  queryClient.removeQueries({ queryKey, type: 'inactive' });
  return QueryFunctions.fetchQueries(queryKey);
};

export type AddressFilter = {
  currencyId?: number;
  /** The network types that the currency can use. */
  networkTypeIdList?: readonly number[];
  /** The chosen network type: all its addresses match, whatever their currency. */
  networkTypeId?: number;
};

export const filterAddresses = (
  addresses: readonly AddressRecord[],
  { currencyId, networkTypeIdList = [], networkTypeId }: AddressFilter,
): AddressRecord[] =>
  addresses.filter((address) => {
    if (networkTypeId) return address.networkTypeId === networkTypeId;
    if (!currencyId || address.currencyId === currencyId) return true;
    return address.currencyId === null && networkTypeIdList.includes(address.networkTypeId);
  });
