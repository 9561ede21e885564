import { type RouteProp, useRoute } from '@react-navigation/native';
import { createContext, type PropsWithChildren, use, useMemo } from 'react';
import type { RootStackParamList, SpotTransactionsParams } from '#/constants/routes';

const TransactionsSpotContext = createContext<Omit<SpotTransactionsParams, 'addressInfo'> | null>(
  null,
);

export const useTransactionsSpotContext = () => {
  const value = use(TransactionsSpotContext);
  if (!value) {
    throw new Error('useTransactionsSpotContext must be used within TransactionsSpotContext');
  }
  return { ...value };
};

export const TransactionsSpotProvider = ({ children }: PropsWithChildren) => {
  const { params } = useRoute<RouteProp<RootStackParamList, 'TRANSACTIONS_SPOT'>>();
  const { tab, currencyId, currencyVariant } = params ?? {};
  const value = useMemo(
    () => ({ tab, currencyId, currencyVariant }),
    [tab, currencyId, currencyVariant],
  );
  return <TransactionsSpotContext value={value}>{children}</TransactionsSpotContext>;
};
