import { useQuery } from '@tanstack/react-query';
import { useIsLoggedIn } from '#/data/device/device';
import { answered } from '#/data/lists/answered';
import { usePostRequest } from '#/data/lists/requests';
import { useLeveragePairConfig } from '#/data/markets/pairs';
import { IsolatedMarginChapar } from '#/services/isolatedMargin/isolatedMarginChapar';
import { ISOLATED_MARGIN_CONFIG_QUERY_KEY } from '../constants';

/** Guests are not told. */
export const useGetConfig = () =>
  useQuery({
    queryKey: [ISOLATED_MARGIN_CONFIG_QUERY_KEY],
    queryFn: () => answered(IsolatedMarginChapar.getIsolateMarginConfig()),
    enabled: useIsLoggedIn(),
  });

/** A market's limits: as asked for now, or else as known from the app's start. */
export const usePositionLimits = (pairId: number) => {
  const { data: config } = useGetConfig();
  const known = useLeveragePairConfig(pairId);
  return config?.data?.leveragePairs[pairId] ?? known;
};

export const useOpenPosition = (onAccepted: () => unknown) =>
  usePostRequest({ service: IsolatedMarginChapar.openPosition, onAccepted });
