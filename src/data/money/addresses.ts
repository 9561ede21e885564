import { useQuery } from '@tanstack/react-query';
import { ADDRESS_LIST_QUERY_KEY, WHITE_LIST_STATUS_QUERY_KEY } from '#/constants/keys';
import { type AddressRecord, AddressTypeEnum } from '#/services/withdraw/types';
import { WithdrawChapar } from '#/services/withdraw/withdrawChapar';
import { queryClient } from '#/state/queryClient';
import { answered } from '../requests/answered';

/** The lists of the address book, by the names of their tabs. */
export type AddressListType = 'all' | 'whitelist' | 'favorite';

/** Whether withdrawals to the user's safe addresses are open at all. */
export const useWhitelistStatus = (enabled = true) => {
  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: [WHITE_LIST_STATUS_QUERY_KEY],
    queryFn: () => answered(WithdrawChapar.getWhitelistStatus()),
    enabled,
  });
  return { status: data?.data, isFetching, isError, refetch };
};

const requestOf = (type: AddressListType, isWhitelistOn: boolean) => {
  const kind = type === 'whitelist' ? AddressTypeEnum.WHITELIST : AddressTypeEnum.FAVORITE;
  return type === 'all' && isWhitelistOn ? {} : { type: String(kind) };
};

/** The user's saved addresses; each state of the whitelist has lists of its own. */
export const useAddressList = (type: AddressListType, enabled = true) => {
  const whitelist = useWhitelistStatus(enabled);
  const { status } = whitelist;
  const isWhitelistOn = status?.whitelistActivationState === 'active';
  const list = useQuery({
    queryKey: [ADDRESS_LIST_QUERY_KEY, type, status],
    queryFn: () => answered(WithdrawChapar.getAddressList(requestOf(type, isWhitelistOn))),
    enabled: enabled && status !== undefined,
    // A switch of the whitelist changes the rows in their place.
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

/** After a change: the lists on the screen are asked for again, the others forgotten. */
export const refreshAddressLists = () => {
  const queryKey = [ADDRESS_LIST_QUERY_KEY];
  queryClient.removeQueries({ queryKey, type: 'inactive' });
  return queryClient.invalidateQueries({ queryKey });
};

export type AddressFilter = {
  currencyId?: number;
  /** The chains of that currency. */
  networkTypeIdList?: readonly number[];
  /** The chosen chain; every address on it can be used, whatever its currency. */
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
