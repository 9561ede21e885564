import { useQuery } from '@tanstack/react-query';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import type { UserNetworkAddress } from '#/services/user/cards';
import { UserChapar } from '#/services/user/userChapar';

const NO_NETWORK = 0;

const fetchAddress = async (networkId: number): Promise<UserNetworkAddress | null> => {
  const { data } = await rejectIfFailed(UserChapar.getUserNetworkAddress({ networkId }));
  const record = data?.userNetworkAddress;
  if (!record?.address) return null;
  if (Number(record.networkId) !== networkId) {
    // Coins that are sent to an address of another network are lost.
    throw new Error('The exchange has answered with the address of another network');
  }
  return record;
};

/** The user's deposit address on a network; null if none has been created yet. */
export const useGetUserNetworkAddressService = (networkId = NO_NETWORK, enabled = false) => {
  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: ['user-network-address', networkId],
    queryFn: () => fetchAddress(networkId),
    enabled,
    // The exchange may replace the address while the app is in the background. Without an address,
    // a refetch would only disable the button that creates one.
    refetchOnWindowFocus: ({ state }) => Boolean(state.data),
  });
  // After a failed refetch, an earlier null is unreliable: an address may have been created since.
  const isUnknown = isError && !data;
  return {
    networkAddressData: isUnknown ? undefined : data,
    networkAddressIsFetching: isFetching,
    networkAddressIsError: isUnknown && !isFetching,
    networkAddressRefetch: refetch,
  };
};
