import { useQuery } from '@tanstack/react-query';
import { answered } from '#/data/requests/answered';
import type { UserNetworkAddress } from '#/services/user/cards';
import { UserChapar } from '#/services/user/userChapar';

const NO_NETWORK = 0;

const fetchAddress = async (networkId: number): Promise<UserNetworkAddress | null> => {
  const { data } = await answered(UserChapar.getUserNetworkAddress({ networkId }));
  const record = data?.userNetworkAddress;
  if (!record?.address) return null;
  if (Number(record.networkId) !== networkId) {
    // What is sent to an address of another network is lost.
    throw new Error('The exchange has answered with the address of another network');
  }
  return record;
};

/** The user's own address on a network; null when the exchange says that there is none yet. */
export const useGetUserNetworkAddressService = (networkId = NO_NETWORK, enabled = false) => {
  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: ['user-network-address', networkId],
    queryFn: () => fetchAddress(networkId),
    enabled,
  });
  // That there was none says nothing any more: one may have been made since.
  const isUnknown = isError && !data;
  return {
    networkAddressData: isUnknown ? undefined : data,
    networkAddressIsFetching: isFetching,
    networkAddressIsError: isUnknown && !isFetching,
    networkAddressRefetch: refetch,
  };
};
