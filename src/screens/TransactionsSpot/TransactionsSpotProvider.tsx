/*
 * Offers the route's parameters to the spot history as context, without addressInfo, which the
 * view reads from the route itself.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, useMemo } from 'react';
import type { RootStackParamList, SpotTransactionsParams } from '#/constants/routes';
import { createScreenContext } from '#/data/ui/screenContext';

const [TransactionsSpotContext, useTransactionsSpotContext] =
  createScreenContext<Omit<SpotTransactionsParams, 'addressInfo'>>('TransactionsSpot');

export { useTransactionsSpotContext };

export const TransactionsSpotProvider = ({ children }: PropsWithChildren) => {
  const { params } = useRoute<RouteProp<RootStackParamList, 'TRANSACTIONS_SPOT'>>();
  // The route may be opened without parameters; all four fields are then undefined.
  const { tab, currencyId, currencyVariant, soughtWithdraws } = params ?? {};
  // Depends on the fields and not on params, so a new object with the same values causes no update
  // in the consumers.
  const value = useMemo(
    () => ({ tab, currencyId, currencyVariant, soughtWithdraws }),
    [tab, currencyId, currencyVariant, soughtWithdraws],
  );
  return <TransactionsSpotContext value={value}>{children}</TransactionsSpotContext>;
};
