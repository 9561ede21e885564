import { useQuery } from '@tanstack/react-query';
import { useLeveragePairConfig } from '#/data/markets/pairs';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { IsolatedMarginChapar } from '#/services/isolatedMargin/isolatedMarginChapar';
import { ISOLATED_MARGIN_CONFIG_QUERY_KEY } from '../constants';

/** The exchange may refuse guests. */
export const useGetConfig = () =>
  useQuery({
    queryKey: [ISOLATED_MARGIN_CONFIG_QUERY_KEY],
    queryFn: () => rejectIfFailed(IsolatedMarginChapar.getIsolateMarginConfig()),
    enabled: useIsLoggedIn(),
  });

/** The limits of a market, from the config query or else from the data loaded at app start. */
export const usePositionLimits = (pairId: number) => {
  const { data: config } = useGetConfig();
  const known = useLeveragePairConfig(pairId);
  return config?.data?.leveragePairs[pairId] ?? known;
};

export const useOpenPosition = (onAccepted: () => unknown) =>
  usePostRequest({ service: IsolatedMarginChapar.openPosition, onAccepted });
