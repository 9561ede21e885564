/*
 * Loads the networks of a currency and the tips for a transfer through React Query. A response
 * without success is turned into a rejection, so that it appears as the query's error and not as
 * an empty list. The cache keeps the raw response, and `select` builds the models from it for the
 * components.
 */
import { useQuery } from '@tanstack/react-query';
import { Network } from '#/models/network';
import { TextLang } from '#/models/textLang';
import type { ChaparResult } from '#/services/chapar/types';
import { TransactionChapar } from '#/services/transaction/transactionChapar';
import type {
  NetworkFilter,
  Network as NetworkRecord,
  NetworkTip as NetworkTipRecord,
} from '#/services/transaction/types';
import { rejectIfFailed } from '../requests/rejectIfFailed';

/**
 * Being defined outside the hook, this keeps its identity between renders, so React Query runs it
 * again only when the response changes.
 */
const toNetworks = ({ data }: ChaparResult<{ networks: NetworkRecord[] }>): Network[] =>
  data?.networks.map((network) => new Network(network)) ?? [];

interface NetworksOptions extends NetworkFilter {
  /** 0 returns the networks of all currencies. */
  currencyId: number;
  /**
   * Nothing is requested by itself while this is false, which is the default; `networksRefetch`
   * still sends a request.
   */
  isEnabled?: boolean;
}

export const useNetworksService = ({
  currencyId,
  isWithdraw = true,
  isEnabled = false,
  unique,
  typeId,
}: NetworksOptions) => {
  // Each argument that changes the response is part of the key; one left out would let two
  // different requests share a cache entry.
  const { data, isLoading, isError, refetch } = useQuery({
    queryKey: ['networks', currencyId, isWithdraw ? 'withdraw' : 'deposit', typeId, unique],
    queryFn: () =>
      rejectIfFailed(TransactionChapar.getNetworks({ currencyId, isWithdraw, unique, typeId })),
    enabled: isEnabled,
    // Fees change and networks are suspended while the app is in the background.
    refetchOnWindowFocus: true,
    select: toNetworks,
  });
  return {
    networksData: data,
    networksLoading: isLoading,
    networksIsError: isError,
    networksRefetch: refetch,
  };
};

/** A note that is shown before a transfer on a network. */
export interface NetworkTip {
  description: TextLang;
}

const toTips = ({ data }: ChaparResult<{ tips: NetworkTipRecord[] }>): NetworkTip[] =>
  data?.tips.map(({ description }) => ({ description: new TextLang(description) })) ?? [];

export const useNetworkTipsService = (
  currencyId?: number,
  networkId?: number,
  transactionType: 'deposit' | 'withdraw' = 'withdraw',
  enabled = false,
) => {
  // Both ids may be undefined and are passed on as they are, so a caller that needs them sets
  // `enabled` once they are known.
  const { data, isLoading, isRefetching, refetch } = useQuery({
    queryKey: ['networks-tips', networkId, currencyId, transactionType],
    queryFn: () =>
      rejectIfFailed(TransactionChapar.getNetworkTips({ networkId, currencyId, transactionType })),
    enabled,
    select: toTips,
  });
  return {
    networkTipsData: data,
    networkTipsLoading: isLoading,
    networkTipsIsRefetching: isRefetching,
    networkTipsRefetch: refetch,
  };
};
