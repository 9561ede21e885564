/*
 * Looks up transfer networks and their tips, turning typed filters into query parameters and
 * handing each response to its own transformer.
 */
import { chapar } from '#/services/chapar/chapar';
import { GET_NETWORK_TIPS_EP, GET_NETWORKS_EP } from './endpoints';
import { getNetworksDTO, getNetworkTipsDTO } from './transformers';
import type { NetworkFilter, NetworkTipFilter } from './types';

const DEPOSIT_TIPS = 1;
const WITHDRAW_TIPS = 2;

/**
 * A missing isWithdraw means deposit. A false unique or a currencyId of 0 becomes undefined
 * instead of being passed on as a value.
 */
const networkQueries = ({ isWithdraw, typeId, unique, currencyId }: NetworkFilter) => ({
  ...(isWithdraw ? { withdraw: 1 } : { deposit: 1 }),
  type_id: typeId,
  unique: unique ? 'true' : undefined,
  currency_id: currencyId || undefined,
});

export const TransactionChapar = {
  // Without a filter there are no queries at all, not even deposit=1.
  getNetworks: (filter?: NetworkFilter) =>
    chapar.sendChapar(
      { url: GET_NETWORKS_EP, queries: filter && networkQueries(filter) },
      {
        method: 'get',
        baseUrlType: 'API_MAIN_API_URL_V1',
        setToken: true,
        dto: getNetworksDTO,
      },
    ),

  // Any transactionType other than 'deposit' asks for withdrawal tips.
  getNetworkTips: ({ networkId, currencyId, transactionType }: NetworkTipFilter) =>
    chapar.sendChapar(
      {
        url: GET_NETWORK_TIPS_EP,
        queries: {
          network_id: networkId,
          currency_id: currencyId,
          type_id: transactionType === 'deposit' ? DEPOSIT_TIPS : WITHDRAW_TIPS,
        },
      },
      { method: 'get', baseUrlType: 'PUBLIC_API_URL', dto: getNetworkTipsDTO },
    ),
};
